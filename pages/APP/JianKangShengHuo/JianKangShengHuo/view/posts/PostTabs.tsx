/*
 * Shows two fixed tabs and one for each row of the `categories` dataset in one pager, padded down
 * by the top safe-area inset. The recommended tab and the category tabs open the same page, and
 * only the latter hand it a `category`. Selecting the favourites tab also runs the sign-in check.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor } from '#/app/colors';
import { MbPagerView } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { showTab } from '#/framework/runtime/navigation/tabs';
import { usePage } from '#/framework/runtime/page/holder';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { PostCategories } from '../../dataset/JianKangShengHuo_LieBiao';

/**
 * Order and titles matter: `showRecommended` takes the first entry, and `onPageSelected`
 * recognises favourites by the title 收藏.
 */
const tabs = [
  { id: 'MbCo_JJIPudTL', title: '推荐', page: 'JianKangShengHuo_ZhanShi' },
  { id: 'MbCo_V1vVAVnDiMi8T0HO', title: '收藏', page: 'JianKangShengHuo_ShouCang' },
];

/**
 * The name alone makes the tab: "养生" gives id "MbCo_养生", title "养生" and category "养生", so ids
 * differ only while names do.
 */
const categoryTab = ({ Fname }: RowOf<typeof PostCategories, 'Fname'>) => ({
  id: `MbCo_${Fname}`, title: Fname, page: 'JianKangShengHuo_ZhanShi', props: { category: Fname },
});

export const showRecommended = () => showTab(tabs[0].id);

/** The posts that the mall recommends, the member's favourites, and those of each category. */
export function PostTabs({ categories }: { categories?: string }) {
  // Read while rendering, since a hook cannot be called inside the `onPageSelected` callback.
  const page = usePage();
  return (
    <View style={[styles.tabs, { paddingTop: useSafeAreaInsets().top }]}>
      <MbPagerView
        dataset={categories}
        tabs={tabs}
        rowTab={categoryTab}
        tintColor={accentColor}
        tabStyle={styles.tab}
        onPageSelected={(_position, label) => label === '收藏' && whenSignedIn(page, () => {})}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, backgroundColor: 'white' },
  tab: { minWidth: 72 },
});
