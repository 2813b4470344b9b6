import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

/** Turns while something is on its way. */
export const Busy = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ActivityIndicator size="small" color={DefaultTheme.themeColor} style={style} />
);
