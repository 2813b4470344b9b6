import type { ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';

interface KeptProps {
  hidden: boolean;
  /** A finger may pull it in at once: a phone draws it, though nobody can touch it or have it read out yet. */
  isNear?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Hidden, its content lives on and stays laid out: lists in it keep their size and their place. */
export const Kept = ({ hidden, isNear, style, children }: KeptProps) => (
  <View aria-hidden={hidden} style={[style, hidden && unseen, isNear && drawn]}>
    {children}
  </View>
);

const unseen = {
  pointerEvents: 'none',
  // Only this keeps a browser from stepping into it with the tab key; a phone does not know it.
  ...(Platform.OS === 'web' ? { visibility: 'hidden' } : { opacity: 0 }),
} as ViewStyle;
const drawn = { opacity: 1 };
