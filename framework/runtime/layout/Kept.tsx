import type { ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';

interface KeptProps {
  hidden: boolean;
  /** The neighbour of what is shown. A finger may pull it in at any moment, so phones draw it already. */
  isNear?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A box whose content lives on while it is hidden, and stays laid out: lists in it keep their size and their place. */
export const Kept = ({ hidden, isNear, style, children }: KeptProps) => (
  <View aria-hidden={hidden} style={[style, hidden && unseen, isNear && drawn]}>
    {children}
  </View>
);

const unseen = {
  pointerEvents: 'none',
  // In browsers only `visibility` keeps the tab key out; phones do not know that property.
  ...(Platform.OS === 'web' ? { visibility: 'hidden' } : { opacity: 0 }),
} as ViewStyle;
const drawn = { opacity: 1 };
