import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { MbBanner } from '#/framework/components/picture/MbBanner';

/** Pictures and films, one at a time, over dots that stand out on any ground. A tap opens the whole picture. */
export const Gallery = ({ style, ...rest }: ComponentProps<typeof MbBanner>) => (
  <MbBanner
    bannerImage="Fimg"
    showImageViewer
    indicatorSize={8}
    activeColor={accentColor}
    normalColor="white"
    indicatorStyle={styles.dot}
    {...rest}
    style={[styles.frame, style]}
  />
);

const styles = StyleSheet.create({
  frame: { height: 'auto', aspectRatio: 4 / 3 },
  dot: { boxShadow: `0 0 3px ${quietColor}` },
});
