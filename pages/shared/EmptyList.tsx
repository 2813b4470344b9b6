/*
 * Centres a picture above a line of text, both chosen by the list that has nothing to show.
 */
import { StyleSheet, View } from 'react-native';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { Words } from '#/pages/shared/Words';

/** What stands in a list without rows. */
export const EmptyList = ({ picture, children }: { picture: PictureSource; children: string }) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={picture} />
    </View>
    <Words color="#808080" style={styles.text}>
      {children}
    </Words>
  </View>
);

/**
 * The picture is given no size where it is used, so the box around it fixes the room at 211 by
 * 166.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 20, paddingBottom: 24 },
  picture: { width: 211, height: 166 },
  text: { marginTop: 8 },
});
