/*
 * Shows the comment, like, favourite and share actions of one article to a signed-in member, and
 * nothing to anybody else. Comments and sharing open pages through push nodes of the surrounding
 * page; like and favourite go through `Mark`, which gets the count, the present state and the
 * function that changes it. The bar loads nothing itself: numbers and states come from its props.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { lineColor } from '#/app/colors';
import { Touchable } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { changeFavourite, changeLike } from '#/pages/shared/marks/changeMark';
import { Mark, Sign } from '#/pages/shared/marks/Mark';
import { useSignedIn } from '#/pages/shared/member/member';
import type { Told as ToldComments } from '../../func/JianKangZiXun_PingLun';
import type { Told as ToldShared } from '../../func/WenZhangFenXiangZuJian';

type Count = number | null;

export interface ActionBarProps {
  /** The article's number, and its author's id. */
  Fid: string;
  /**
   * Goes to the comments page together with the article's number, as SYS_FOPERATOR.
   */
  Fauthor: string;
  /**
   * A missing or null count of comments reads as 0, in the sign and in its spoken label alike. The
   * other two counts go to `Mark` as they are.
   */
  FcommentCount?: Count;
  FlikesCount?: Count;
  FcollectCount?: Count;
  /** Whether the member likes the article, and has it among his favourites. */
  FisLikes?: boolean;
  FisCollect?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The bar for what members do with an article. The page around it has the push nodes `articleWays`. */
export function ActionBar({ Fid, Fauthor, FcommentCount, FlikesCount, FcollectCount, FisLikes, FisCollect, style }: ActionBarProps) {
  // The push nodes are read from the page at the press, not while the bar is drawn.
  const page = usePage();
  // Both hooks stand before this return. A hook added below it would run in some renders only,
  // which React does not allow.
  if (!useSignedIn()) return null;
  const comment = () => page.MbPushData_mDZoWtJc.push<ToldComments>({ FNUMBER: Fid, SYS_FOPERATOR: Fauthor });
  const share = () => page.MbPushData_bQw7jcAt.push<ToldShared>({ Fid });
  return (
    <View style={[styles.bar, style]}>
      <Touchable accessibilityLabel={`评论 ${FcommentCount ?? 0}`} onPress={comment} style={styles.action}>
        <Sign icon="icon-xiaoxi">{FcommentCount ?? 0}</Sign>
      </Touchable>
      <Mark
        title="点赞"
        icons={['icon-dianzan', 'icon-dianzan']}
        count={FlikesCount}
        isSet={FisLikes}
        change={(isLiked) => changeLike(Fid, '文章', isLiked)}
        style={styles.action}
      />
      <Mark
        title="收藏"
        icons={['icon-shoucang', 'icon-shoucangxuanzhong']}
        count={FcollectCount}
        isSet={FisCollect}
        change={(isFavourite) => changeFavourite({ Fid, type: '文章' }, isFavourite)}
        style={styles.action}
      />
      <Touchable onPress={share} style={[styles.action, styles.last]}>
        <Sign icon="icon-fenxiang1">分享</Sign>
      </Touchable>
    </View>
  );
}

/**
 * The automatic margin of `last` pushes sharing to the far end of its line. When large letters
 * need more room than the line has, the actions wrap.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: lineColor },
  action: { flexDirection: 'row', alignItems: 'center', gap: 5, minWidth: 64, minHeight: 44 },
  last: { justifyContent: 'flex-end', marginLeft: 'auto' },
});
