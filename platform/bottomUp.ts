import type { StyleProp, ViewStyle } from 'react-native';

interface Standing {
  /** The scroll view, and what is in it: content, lines. */
  view: StyleProp<ViewStyle>;
  content: StyleProp<ViewStyle>;
  line: StyleProp<ViewStyle>;
  /** Which way the view counts how far it is from its lower end. */
  direction: 1 | -1;
}

const turned: ViewStyle = { transform: [{ rotate: '180deg' }] };

/**
 * A scroll view that begins at its lower end, and stays there whatever its length becomes. A phone turns it upside down
 * and each of its lines back again.
 */
export const bottomUp: Standing = { view: turned, content: { flexDirection: 'column-reverse' }, line: turned, direction: 1 };
