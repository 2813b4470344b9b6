import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

/** As wide as a page leaves room between its edges: one of several that are swiped through. */
export const PageWide = ({ children }: { children: ReactNode }) => (
  <View style={{ width: useWindowDimensions().width - 24 }}>{children}</View>
);
