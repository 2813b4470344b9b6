import type { ViewStyle } from 'react-native';
import type * as phone from './bottomUp';

/** A browser knows such views. The list holds what is being read by itself: done twice, it would be moved. */
const view = { flexDirection: 'column-reverse', overflowAnchor: 'none' } as ViewStyle;

export const bottomUp: typeof phone.bottomUp = { view, content: undefined, line: undefined, direction: -1 };
