import { StyleSheet, Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/framework/components/Picture';

/** What stands in a list without rows. */
export const EmptyList = ({ picture, children }: { picture: PictureSource; children: string }) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={picture} />
    </View>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 20, paddingBottom: 24 },
  picture: { width: 211, height: 166 },
  text: { marginTop: 8, color: '#808080', fontSize: 14 },
});
