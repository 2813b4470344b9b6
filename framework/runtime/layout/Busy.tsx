import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

/** Turns while something is on its way. */
export const Busy = ({ color = DefaultTheme.themeColor, ...rest }: Pick<ActivityIndicatorProps, 'color' | 'size' | 'style'>) => (
  <ActivityIndicator accessibilityLabel={t('common_loading')} color={color} {...rest} />
);
