import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import type { Model } from '#/framework/data/Model';
import type { Store } from '#/framework/runtime/overlays/store';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { changeFavourite } from '#/pages/shared/marks/changeMark';
import { whenSignedIn } from '#/pages/shared/member/member';
import { Confirmed } from '#/pages/shared/server/Confirmed';
import { miniPage, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';
import type { WholePosts } from '../dataset/JianKangShengHuo_XiangQing';
import type { FeedWindow } from './FeedWindow';

export type Post = RowOf<typeof WholePosts, 'FGUID' | 'FNUMBER' | 'Ftitle'>;

/** A page on which one post fills the screen. */
export type PostPage<Told = {}> = PageWith<{
  told: Told;
  /** The post before the member's eyes. */
  onScreen: Store<string | undefined>;
  /** The list to which that post belongs. */
  posts?: FeedWindow<Post>;
  /** Milliseconds until the film of the first post begins. */
  patience?: number;
  /** Favourites that are on their way to the server, by the post's number. They outlive what is drawn of the post. */
  stars: Map<string, Confirmed<boolean>>;
  /** The pages with the comments and the goods, each in its layer. */
  comments: MbComponent;
  goods: MbComponent;
  state: {
    /** Which layers have been opened. The content of the others is not drawn yet. */
    hasComments?: boolean;
    hasGoods?: boolean;
  };
}>;

/** The star turns at once, with its count, and goes back when the server refuses. The list that led here hears of it. */
export function turnStar(page: PostPage, post: Model) {
  return whenSignedIn(page, async () => {
    const { FNUMBER: Fid, isCollected_XI } = post.data;
    const known = page.stars.get(Fid);
    if (known) return known.set(!known.shown);
    const star: Confirmed<boolean> = new Confirmed(
      !!isCollected_XI,
      async (isFavourite) => {
        await changeFavourite({ Fid, type: '健康生活' }, isFavourite);
        page.posts?.move(post.data as Post);
        page.pushDataCallback({ type: 'collect', key: Fid, value: isFavourite });
      },
      () => showStar(post, star.shown),
    );
    page.stars.set(Fid, star);
    await star.set(!star.shown);
    page.stars.delete(Fid);
  });
}

function showStar(post: Model, isFavourite: boolean) {
  const { isCollected_XI, sum_all_XI } = post.data;
  if (isFavourite === !!isCollected_XI) return;
  post.merge('isCollected_XI', isFavourite);
  post.merge('sum_all_XI', Math.max(Number(sum_all_XI ?? 0) + (isFavourite ? 1 : -1), 0));
}

export const showComments = (page: PostPage, { FNUMBER }: Post) =>
  page.setState({ hasComments: true }, () =>
    page.MbFloatLayout_r1MlMb3G.show(() => page.comments.callEventFunc('initData', FNUMBER)),
  );

export const showGoods = (page: PostPage, { FgoodsId }: Post) =>
  page.setState({ hasGoods: true }, () =>
    page.MbFloatLayout_Y5dNi92u.show(() => page.goods.callEventFunc('initPage', FgoodsId)),
  );

export const share = ({ FNUMBER, Ftitle, FcontentHtml, Fimg1 }: Post) =>
  shareToWeChat({
    title: Ftitle,
    description: FcontentHtml,
    path: miniPage('JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_XiangQing_FenXiangYong', { Fid: FNUMBER }),
    thumbImageUrl: pictureUrl(Fimg1),
  });

/** Counts a new comment on the post with this number. */
export function countComment(posts: readonly Model[], FNUMBER: string) {
  const post = posts.find(({ data }) => data.FNUMBER === FNUMBER);
  post?.merge('comment_all_XI', Number(post.data.comment_all_XI ?? 0) + 1);
}
