/*
 * Handlers of a page with a single post: they set up the map of stars and the store for the post
 * on screen, fill that store once the post has loaded, and raise the post's comment count on
 * request.
 */
import { Store } from '#/framework/runtime/overlays/store';
import { handlers } from '#/framework/runtime/page/handlers';
import { countComment, type Post, type PostPage } from './onePost';

/** The post's number. */
export type Told = { Fid: string };

export default handlers<PostPage>({
  __initPage_XiangQing() {
    Object.assign(this, { stars: new Map(), onScreen: new Store(undefined) });
  },

  afterload_ryWoHx0W(_reply, [post]: Post[]) {
    // An empty reply leaves the store undefined, so no post counts as being on screen.
    this.onScreen.set(post?.FGUID);
  },

  updateCommentData(FNUMBER: string) {
    countComment(this.MbDataSet_ryWoHx0W.models, FNUMBER);
  },
});
