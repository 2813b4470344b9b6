import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

interface MaskProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Covers what lies beneath. A tap that the content does not take itself counts as one beside it. */
export const Mask = ({ onPress, style, children }: MaskProps) => (
  <Pressable accessible={false} focusable={false} onPress={onPress} style={[styles.mask, style]}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  // With the focus here, a browser would draw a frame around the whole screen.
  mask: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, cursor: 'auto', outlineStyle: 'none' } as object,
});
