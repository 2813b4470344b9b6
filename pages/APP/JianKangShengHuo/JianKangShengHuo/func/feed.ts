import type { FuncReply } from '#/framework/core/request';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { Store } from '#/framework/runtime/overlays/store';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { isSignedIn } from '#/pages/shared/member/member';
import { FeedWindow, type Part } from './FeedWindow';
import { countComment, type Post, type PostPage } from './onePost';

interface Seen {
  index: number;
  item: { data: Post };
}

type Ask = (part: Part, page: FeedPage) => Promise<FuncReply>;

export interface Told {
  /** The post that was tapped, and its place in the list. */
  FGUID: string;
  index: number;
  /** The category of the list that led here. Favourites have none. */
  type?: string;
}

export type FeedPage = PostPage<Told> &
  PageWith<{
    ask: Ask;
    posts: FeedWindow<Post>;
    /** The place of the post on screen, in the list that led here. */
    currentIndex: number;
    state: {
      /** Whether the first posts are there. */
      standing?: 'here' | 'failed';
      /** Whether the posts that follow could not be loaded. */
      isCut?: boolean;
    };
  }>;

/** The handlers of pages where posts follow each other. `ask` gets a part of their list from the server. */
export const feedHandlers = (ask: Ask, patience?: number) =>
  handlers<FeedPage>({
    __initPage_XiangQing() {
      const { FGUID, index = 0 } = this.getPushCustomData() ?? {};
      Object.assign(this, { ask, patience, stars: new Map(), onScreen: new Store(FGUID), currentIndex: Number(index) });
    },

    __didMount_XiangQing() {
      // The posts say whether they are the member's favourites, so they load anew after a sign-in.
      this.addListener(signInEvent, () => isSignedIn() && open(this));
      return open(this);
    },

    /** Notes which post fills the screen. On the way from one to the next none does, and the last one still counts. */
    onViewableItemsChanged_cHANM1Ht({ viewableItems: [shown] }: { viewableItems: Seen[] }) {
      if (!shown) return;
      this.onScreen.set(shown.item.data.FGUID);
      this.currentIndex = this.posts.placeOf(shown.index);
      if (this.posts.isNearEnd(shown.index)) return goOn(this);
    },

    /** A pull shows the post above. */
    async onRefresh_cHANM1Ht() {
      const { posts } = this;
      const post = await posts.above();
      if (posts !== this.posts) return;
      if (post) this.MbDataSet_Au7SgCqn.add(post, { at: 0 });
      else MessageManager.show('已是最新一条~', 'success');
    },

    updateCommentData(FNUMBER: string) {
      countComment(this.MbDataSet_Au7SgCqn.models, FNUMBER);
    },
  });

/** Shows the post that was tapped, or is on screen, with those around it as they are now. */
export async function open(page: FeedPage) {
  const posts = new FeedWindow<Post>(async (part) => {
    const { res, pageNum } = await page.ask(part, page);
    return { posts: JSON.parse(res), pageNum };
  });
  page.posts = posts;
  page.setState({ standing: undefined, isCut: false });
  // When no posts come, the message bar has told why.
  const first = await posts.open(page.onScreen.get(), page.currentIndex).catch(() => undefined);
  if (posts !== page.posts || page.isRemoved) return;
  page.MbDataSet_Au7SgCqn.clear();
  if (first) page.MbDataSet_Au7SgCqn.add(first);
  page.setState({ standing: first ? 'here' : 'failed' });
}

/** Fetches the posts that follow. */
export async function goOn(page: FeedPage) {
  const { posts } = page;
  const more = await posts.below().catch(() => undefined);
  if (posts !== page.posts || page.isRemoved) return;
  if (more?.length) page.MbDataSet_Au7SgCqn.add(more);
  if (!more !== !!page.state.isCut) page.setState({ isCut: !more });
}
