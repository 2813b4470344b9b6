import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/runtime/layout/Words';

/** Stands in for the content of a page that has none yet. */
export const MbEmptyView = () => (
  <View style={styles.page}>
    <Words size="large" quiet>
      Empty page!
    </Words>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
