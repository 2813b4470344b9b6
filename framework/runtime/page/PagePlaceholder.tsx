import { StyleSheet, Text, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';

interface Props {
  /** What went wrong; without it the page is still on its way. */
  failure?: string;
  retry?: () => void;
  /** The app will have this page one day. */
  isPlanned?: boolean;
}

/** Stands where a page will be: quiet while it comes, with a way on when it does not. */
export function PagePlaceholder({ failure, retry, isPlanned }: Props) {
  return <View style={styles.place}>{isPlanned ? <Planned /> : failure ? <Failure {...{ failure, retry }} /> : <Busy />}</View>;
}

const Failure = ({ failure, retry }: Props) => (
  <>
    <Text style={styles.text}>{failure}</Text>
    <Text accessibilityRole="button" onPress={retry} style={[styles.retry, { color: DefaultTheme.themeColor }]}>
      {t('common_refresh')}
    </Text>
  </>
);

const Planned = () => (
  <>
    <View style={styles.disc}>
      <Icon5 type="ii" name="leaf-outline" size={36} />
    </View>
    <Text style={styles.text}>{t('Page_comingSoon')}</Text>
  </>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { color: '#666', fontSize: 16, lineHeight: 24, textAlign: 'center' },
  retry: { fontSize: 16, paddingHorizontal: 24, paddingVertical: 16 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 88,
    marginBottom: 20,
    borderRadius: 44,
    backgroundColor: '#f6effb',
  },
});
