import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Failure } from '#/framework/runtime/layout/Failure';
import { Skeleton } from '#/framework/runtime/layout/Skeleton';
import { Words } from '#/framework/runtime/layout/Words';

interface Props {
  /** What went wrong; without it the page is still on its way. */
  failure?: string;
  retry?: () => void;
  /** The app will have this page one day. */
  isPlanned?: boolean;
  /** Nothing of the page is there yet, not even its bar. */
  isWhole?: boolean;
}

/** Stands in for a page: as a skeleton while the page is on its way, with "try again" when it does not come. */
export const PagePlaceholder = ({ failure, retry, isPlanned, isWhole }: Props) => (
  <View style={styles.place}>
    {isPlanned ? <Planned /> : failure ? <Failure text={failure} retry={retry} /> : <Skeleton hasBar={isWhole} />}
  </View>
);

/** Covers a page whose record has not come. The bar stays free, for the way back. */
export function MissingRecord({ retry }: { retry: () => void }) {
  const top = useSafeAreaInsets().top + 44;
  return (
    <View style={[StyleSheet.absoluteFill, { top, backgroundColor: DefaultTheme.pageBackgroundColor }]}>
      <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />
    </View>
  );
}

const Planned = () => (
  <>
    <View style={styles.disc}>
      <Icon5 type="ii" name="leaf-outline" size={36} />
    </View>
    <Words quiet style={styles.text}>
      {t('Page_comingSoon')}
    </Words>
  </>
);

const styles = StyleSheet.create({
  // Within a page it takes little room, by itself the whole screen.
  place: { flexGrow: 1, minHeight: 110, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center' },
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
