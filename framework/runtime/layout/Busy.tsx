import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

/** Turns while something is on its way. */
export const Busy = ({ color = DefaultTheme.themeColor, style }: Pick<ActivityIndicatorProps, 'color' | 'style'>) => (
  <ActivityIndicator accessibilityLabel={t('common_loading')} size="small" color={color} style={style} />
);
