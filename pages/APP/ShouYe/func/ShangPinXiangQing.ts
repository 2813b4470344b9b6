import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The goods on screen tell their name. */
  setShareTitle(title) {
    this.ShareTitle = title;
  },
});
