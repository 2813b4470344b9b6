import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

/** Turns while something is on its way. */
export const Busy = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ActivityIndicator accessibilityLabel={t('common_loading')} size="small" color={DefaultTheme.themeColor} style={style} />
);
