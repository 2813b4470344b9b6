import { Pressable, StyleSheet, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface FailureProps {
  /** What went wrong, in a friendly sentence. */
  text?: string;
  /** Tries again. Without it there is no button. */
  retry?: () => void;
  /** For places with room for little more than a line. */
  small?: boolean;
}

/** Stands where something could not be had, and asks for it again. */
export function Failure({ text = t('Page_dataQueryError'), retry, small }: FailureProps) {
  return (
    <View style={styles.place}>
      {!small && <Icon5 type="ii" name="cloud-offline-outline" size={44} color="#B9A3C9" />}
      <Words quiet size={small ? 'small' : 'normal'} style={styles.text}>
        {text}
      </Words>
      {retry && (
        <Pressable accessibilityRole="button" onPress={retry} style={[styles.retry, small && styles.smallRetry]}>
          <Words size={small ? 'small' : 'normal'} color={DefaultTheme.themeColor}>
            {t('common_refresh')}
          </Words>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 8, textAlign: 'center' },
  retry: { minWidth: 96, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  smallRetry: { marginTop: -4 },
});
