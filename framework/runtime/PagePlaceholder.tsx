import { ActivityIndicator, Text, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

interface Props {
  /** What went wrong; without it the page is still on its way. */
  failure?: string;
  retry?: () => void;
}

/** Stands where a page will be: quiet while it comes, with a way on when it does not. */
export function PagePlaceholder({ failure, retry }: Props) {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 }}>
      {failure ? (
        <>
          <Text style={{ color: '#666', fontSize: 16, lineHeight: 24, textAlign: 'center' }}>{failure}</Text>
          <Text
            accessibilityRole="button"
            onPress={retry}
            style={{ color: DefaultTheme.themeColor, fontSize: 16, paddingHorizontal: 24, paddingVertical: 16 }}
          >
            {t('common_refresh')}
          </Text>
        </>
      ) : (
        <ActivityIndicator size="small" color={DefaultTheme.themeColor} />
      )}
    </View>
  );
}
