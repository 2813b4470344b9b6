import { StyleSheet, Text, View } from 'react-native';

/** The body of a page that has none yet. */
export const MbEmptyView = () => (
  <View style={styles.page}>
    <Text style={styles.text}>Empty page!</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  text: { color: '#999', fontSize: 20 },
});
