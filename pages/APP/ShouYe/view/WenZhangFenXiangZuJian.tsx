/*
 * Draws a sheet at the foot of a dimmed page, with three ways to share an article. The pushed
 * `Fid` is matched against the record's `FNUMBER`. While the record is awaited, the same row of
 * ways stands there faded and disabled, so the sheet does not jump when it arrives. A press then
 * hands the page and the article to the chosen function.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor, dimColor, paleGround, quietColor, wechatColor } from '#/app/colors';
import { Icon5, PressArea, Touchable, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { PlainArticles } from '../dataset/ZiXunFenXiang';
import { copyLink, sendToFriend, sendToWeChat, type SharedArticle, type Told } from '../func/WenZhangFenXiangZuJian';

/** Ways to share an article, over the page that shows it. */
export default page<PageWith<{ told: Told }>>({
  look: { pageBackgroundColor: dimColor, useSafeArea: false },
  datasets: { MbDataSet_iJViF6Pv: { model: PlainArticles, given: { FNUMBER: 'Fid' } } },

  // The press area takes all the room above the sheet, so a tap beside the sheet closes it just as
  // 取消 does.
  render() {
    const close = () => this.goBack();
    return (
      <>
        <PressArea accessibilityLabel="关闭" onPress={close} style={styles.around} />
        <View style={styles.sheet}>
          <Words size="medium" strong style={styles.title}>
            分享至
          </Words>
          <OwnRecord dataset="MbDataSet_iJViF6Pv" awaited={<Ways />} missing="文章不存在或已被删除">
            {(article: SharedArticle) => <Ways article={article} />}
          </OwnRecord>
          <Cancel onPress={close} />
        </View>
      </>
    );
  },
});

/**
 * A new way needs only an entry here, with a `share` that takes the page and the article. The
 * title is also the React key, so it must be unique.
 */
const ways = [
  { title: '私信好友', icon: 'people', color: accentColor, share: sendToFriend },
  { title: '微信好友', icon: 'logo-wechat', color: wechatColor, share: sendToWeChat },
  { title: '复制链接', icon: 'link', color: quietColor, share: copyLink },
];

/** The ways to share. They cannot be pressed until the article has loaded. */
function Ways({ article }: { article?: SharedArticle }) {
  // A plain component has no page as `this`, so it takes the page from `usePage`. `article!` holds
  // because the button is disabled without an article.
  const around = usePage();
  return (
    <View style={[styles.ways, !article && styles.waiting]}>
      {ways.map(({ title, icon, color, share }) => (
        <Touchable key={title} disabled={!article} onPress={() => share(around, article!)} style={styles.way}>
          <View style={[styles.disc, { backgroundColor: color }]}>
            <Icon5 type="ii" name={icon} size={24} color="white" />
          </View>
          <Words size="small">{title}</Words>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The page turns its safe area off, so the button adds the bottom inset itself: its white ground
 * reaches the screen's edge while the word stays above the inset.
 */
const Cancel = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={[styles.cancel, { paddingBottom: useSafeAreaInsets().bottom }]}>
    <Words size="medium" color={accentColor} style={styles.title}>
      取消
    </Words>
  </Touchable>
);

/**
 * `overflow` clips the children to the sheet's round upper corners.
 */
const styles = StyleSheet.create({
  around: { flex: 1 },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden', backgroundColor: paleGround },
  title: { paddingVertical: 14, textAlign: 'center' },
  ways: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 20 },
  waiting: { opacity: 0.4 },
  way: { flex: 1, alignItems: 'center', gap: 8 },
  disc: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  cancel: { backgroundColor: 'white' },
});
