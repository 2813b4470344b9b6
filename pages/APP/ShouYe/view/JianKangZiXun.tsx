/*
 * Frames the health news: a header over a background picture, a pager of article lists and a
 * floating button for writing. The pager joins two fixed tabs with one tab for each category row,
 * and every tab names the page that fills it. Publishing goes through whenSignedIn first, while
 * searching is open from the header directly.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor, accentGround } from '#/app/colors';
import { Icon5, MbPagerView, Touchable } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { BackArrow, SearchEntry } from '#/pages/shared/layout/SearchHead';
import { whenSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';
import { ArticleCategories } from '../dataset/ZiXunFenLei';
import handlers, { type NewsPage } from '../func/JianKangZiXun';

/**
 * The order matters: counted from 0, 热门 is entry 1, which is also the initialIndex when the caller
 * names none.
 */
const tabs = [
  { id: 'MbCo_QSIBJGY2', title: '关注', page: 'JianKangZiXun_GuanZhu' },
  { id: 'MbCo_cUAnJs3A', title: '热门', page: 'JianKangZiXun_TuiJian' },
];

/**
 * Turns a category row into a tab. A row named 养生 gets the id MbCo_养生 and hands 养生 to its page as
 * the category. Since the id is built from the name alone, names have to be unique among the rows.
 */
const categoryTab = ({ Fname }: RowOf<typeof ArticleCategories, 'Fname'>) => ({
  id: `MbCo_${Fname}`,
  title: Fname,
  page: 'JianKangZiXun_JianKang_YangSheng',
  props: { category: Fname },
});

/** The health news: what members write, by category. */
export default page<NewsPage>({
  handlers,
  datasets: { MbDataSet_JloJh3R8: { model: ArticleCategories, action: 'autoAction' } },
  pushes: {
    MbPushData_qsn5JuVG: open('JianKangZiXun_SouSuo'),
    MbPushData_U7blBRcb: open('TouTiao_FaBuWenZhang'),
  },

  // The background comes first so that the later siblings are drawn over it. For the starting tab,
  // push data goes before params, and ?? keeps a tabIndex of 0 where || would turn it into 1.
  render() {
    return (
      <>
        <View style={styles.ground}>
          <Picture source={require('#/app/resource/header_bg.png')} />
        </View>
        <Head />
        <MbPagerView
          id="MbPagerView_U1bK269e"
          dataset="MbDataSet_JloJh3R8"
          tabs={tabs}
          rowTab={categoryTab}
          initialIndex={this.getPushCustomData()?.tabIndex ?? this.getParams()?.tabIndex ?? 1}
          tintColor={accentColor}
          tabBarStyle={styles.tabs}
        />
        <Touchable
          accessibilityLabel="发布文章"
          onPress={() => whenSignedIn(this, () => this.MbPushData_U7blBRcb.push())}
          style={styles.publish}
        >
          <Icon5 type="ii" name="create-outline" size={24} color="white" />
        </Touchable>
      </>
    );
  },
});

/**
 * A component of its own because useSafeAreaInsets is a hook, which needs a function component
 * around it. An inset of 44 gives a paddingTop of 50.
 */
const Head = () => (
  <View style={[styles.head, { paddingTop: useSafeAreaInsets().top + 6 }]}>
    <BackArrow />
    <View style={styles.logo}>
      <Picture source={require('#/app/resource/logo.png')} />
    </View>
    <SearchEntry push="MbPushData_qsn5JuVG" />
  </View>
);

/**
 * The ground takes its height from the width: 375 wide gives 205 high. The tab bar is transparent
 * so that the picture can show behind it.
 */
const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, right: 0, left: 0, aspectRatio: 375 / 205 },
  head: { flexDirection: 'row', alignItems: 'center', paddingRight: 12, paddingBottom: 6 },
  logo: { width: 30, height: 30, marginRight: 10 },
  tabs: { backgroundColor: 'transparent' },
  publish: {
    position: 'absolute',
    right: 20,
    bottom: 100,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    ...accentGround,
  },
});
