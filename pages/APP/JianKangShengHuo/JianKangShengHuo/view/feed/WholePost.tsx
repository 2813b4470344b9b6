/*
 * Draws one post in two layers: the film and pictures at the back, the words and buttons in front.
 * The buttons hand the post to the functions in onePost, which change the model or open the layers
 * of the page. `Media` follows the page's `onScreen` store, so a swipe starts one post and stops
 * another without either knowing of the other. `Action` draws a button with its count.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentGround, faintWhite, headGround, quietWhite, signGround, starColor, wordsGround } from '#/app/colors';
import { Icon5, MbBanner, MbFlexibleText, Touchable, Words } from '#/framework/components';
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { Model } from '#/framework/data/Model';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import { useStore } from '#/framework/runtime/overlays/store';
import { usePage } from '#/framework/runtime/page/holder';
import { share, showComments, showGoods, turnStar, type Post, type PostPage } from '../../func/onePost';

/** A post over the whole screen: its film and pictures, and over them its words and what can be done about it. */
export function WholePost({ post: record, index }: { post: Model; index: number }) {
  const page = usePage<PostPage>();
  const { top, bottom } = useSafeAreaInsets();
  // The model and its data are both needed: `turnStar` merges into the model, while sharing,
  // comments and goods just read fields.
  const post = record.data as Post;
  const { Ftitle, FcontentHtml, SYS_FWRITETIME, FgoodsId, Fname_UJ, isCollected_XI, sum_all_XI, comment_all_XI } = post;
  // The first post waits for the page's patience and later ones start at once: with a patience of
  // 1000, index 0 gives 1000 and index 1 gives 0. The foot grows with the safe area: an inset of
  // 34 makes 66 + 34 = 100 under a post with a film, and 24 + 34 = 58 under one without.
  return (
    <View style={[styles.post, headGround]}>
      {!!(post.Fvideo || post.sql_img) && <Media post={post} patience={index ? 0 : page.patience} inset={bottom} />}
      <View style={[styles.over, { paddingTop: top + 44, paddingBottom: footOf(post) + bottom }]}>
        <View style={styles.actions}>
          <Action
            label={isCollected_XI ? '取消收藏' : '收藏'}
            icon={isCollected_XI ? 'icon-shoucangxuanzhong' : 'icon-shoucang'}
            color={isCollected_XI ? starColor : 'white'}
            count={sum_all_XI}
            onPress={() => turnStar(page, record)}
          />
          <Action label="评论" icon="icon-liaotian-04" count={comment_all_XI} onPress={() => showComments(page, post)} />
          <Action label="分享" icon="icon-fenxiang1" onPress={() => share(post)} />
        </View>
        <View style={[styles.words, wordsGround]}>
          {!!FgoodsId && (
            <Touchable onPress={() => showGoods(page, post)} style={styles.goods}>
              <View style={[styles.badge, accentGround]}>
                <Icon5 type="iconfont_dreva" name="icon-shangpin1" size={12} color="white" />
              </View>
              <Words color="white">同款</Words>
              <View style={styles.divider} />
              <Words color="white" numberOfLines={1} style={styles.name}>
                {Fname_UJ}
              </Words>
            </Touchable>
          )}
          <ScrollView nestedScrollEnabled style={styles.text} contentContainerStyle={styles.texts}>
            <Words size="medium" strong color="white">
              {Ftitle}
            </Words>
            <MbFlexibleText
              value={FcontentHtml}
              numberOfLines={2}
              selectable
              buttonConfig={{ stretchName: '展开', shrinkName: '收起' }}
              textStyle={styles.white}
              buttonStyle={styles.white}
            />
          </ScrollView>
          <Words size="small" color={quietWhite}>
            {DateFunc.minuteOf(SYS_FWRITETIME)}
          </Words>
        </View>
      </View>
    </View>
  );
}

/** The pictures and the film of a post. They turn and play while it is on screen, and then go back to their start. */
function Media({ post, patience, inset }: { post: Post; patience?: number; inset: number }) {
  const page = usePage<PostPage>();
  const isShown = useFocus(page.getTopPage().props.navigation);
  // Both must hold: the store names this post, and the top page has the focus. The store keeps its
  // value when another page covers this one, so without the focus the film would play on behind
  // it.
  const isOnScreen = useStore(page.onScreen) === post.FGUID && isShown;
  const banner = useRef<MbBanner>(null);
  /** Whether the film has begun. Before, it is about to begin by itself, and needs no button that starts it. */
  const [hasBegun, setBegun] = useState(false);
  // Runs when the post comes on screen or leaves it. Patience is not among the dependencies, so a
  // post whose index changes because another was added above it does not start over.
  useEffect(() => {
    if (!isOnScreen) return;
    // The timer is used even when the delay is 0 or undefined, so that starting takes one path and
    // can be cancelled.
    const start = setTimeout(() => {
      setBegun(true);
      banner.current?.playVideo();
    }, patience);
    // Undoes the start when the post leaves the screen or is removed. The timer has to go as well:
    // with a patience of 1000, a swipe after 400 milliseconds would otherwise start the film of a
    // post that is out of sight. The ref can be empty by the time a removed post is cleaned up,
    // hence the `?.`.
    return () => {
      clearTimeout(start);
      setBegun(false);
      banner.current?.stopVideo();
    };
  }, [isOnScreen]);
  // The banner gets the whole post and picks its fields by the names given here. Off screen it has
  // no interval for turning the pictures.
  return (
    <MbBanner
      ref={banner}
      sources={post}
      bannerImage="sql_img"
      videoConfig={{ bannerVideo: 'Fvideo', cover: 'Fimg1', muted: false, repeatPlay: true, showPausedView: hasBegun }}
      playInterval={isOnScreen ? 1500 : undefined}
      activeColor="white"
      normalColor={faintWhite}
      indicatorSize={6}
      indicatorStyle={styles.dot}
      ground="transparent"
      style={[styles.media, { paddingBottom: inset }]}
    />
  );
}

interface ActionProps {
  label: string;
  icon: string;
  color?: string;
  /**
   * Left out for an action that has no count, such as sharing.
   */
  count?: number | null;
  onPress: () => void;
}

function Action({ label, icon, color = 'white', count, onPress }: ActionProps) {
  // Null becomes 0 and undefined becomes NaN, and neither is above 0, so both give no text, as
  // does a count of 0. A count of 12 gives '12' and the spoken label '收藏 12'. Without a count,
  // `trim` drops the space that would be left at the end.
  const shown = Number(count) > 0 ? String(count) : '';
  return (
    <Touchable accessibilityLabel={`${label} ${shown}`.trim()} onPress={onPress} style={styles.action}>
      <Icon5 type="iconfont_dreva" name={icon} size={28} color={color} />
      {!!shown && (
        <Words size="small" color="white">
          {shown}
        </Words>
      )}
    </Touchable>
  );
}

/** The room below the words, for the dots of the pictures or the film's own controls. */
const footOf = ({ Fvideo }: Post) => (Fvideo ? 66 : 24);

/**
 * `over` lies on top of the media and covers the screen. Its `box-none` lets touches that miss the
 * buttons and words through to the film and pictures below.
 */
const styles = StyleSheet.create({
  post: { flex: 1 },
  media: { ...StyleSheet.absoluteFill, height: '100%', backgroundColor: 'black' },
  dot: { boxShadow: '0 0 3px #0008' },
  over: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  actions: {
    alignSelf: 'flex-end', gap: 4, marginRight: 12, paddingVertical: 4, borderRadius: 28, backgroundColor: signGround,
  },
  action: { minWidth: 56, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  words: { flexShrink: 1, gap: 6, paddingTop: 28, paddingHorizontal: 16, paddingBottom: 20 },
  goods: {
    flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: 8, minHeight: 44, maxWidth: '100%',
  },
  badge: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  divider: { width: 1, height: 12, backgroundColor: 'white' },
  name: { flexShrink: 1 },
  // The text scrolls beyond this height: however long it is, the buttons of the post stay in sight.
  text: { flexGrow: 0, maxHeight: 320 },
  texts: { gap: 6 },
  white: { color: 'white' },
});
