import { handlers } from '#/framework/runtime/handlers';

export default handlers({
  __initPage_ShangPinXiangQing() {
    // Nothing is edited here: the goods need not wait until the server has told what may be.
    this.funcPath = undefined;
  },

  /** The goods on screen tell their name. */
  setShareTitle(title) {
    this.ShareTitle = title;
  },
});
