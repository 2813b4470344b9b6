import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';

interface GiftHeadProps {
  heading: string;
  /** What stands below the heading. */
  children: ReactNode;
}

/** Tells members and the friends whom they invite what awaits them, on the violet of the page's head. */
export const GiftHead = ({ heading, children }: GiftHeadProps) => (
  <View style={styles.head}>
    <View style={styles.words}>
      <Words size="large" color="white" strong>
        {heading}
      </Words>
      {children}
    </View>
    <View style={styles.gift}>
      <Picture source={require('#/app/resource/share_gift.png')} resizeMode="contain" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  words: { flexGrow: 1, flexShrink: 1 },
  // The gift shrinks before large words break: these are white, and the violet ends soon below them.
  gift: { flexShrink: 1000, width: 112, minWidth: 64, height: 88 },
});
