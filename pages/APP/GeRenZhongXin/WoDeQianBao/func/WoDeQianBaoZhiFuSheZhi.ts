import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The password may be set or gone though nobody has heard of it. */
  __didReturn_WoDeQianBaoZhiFuSheZhi() {
    return this.MbDataSet_GHfLnQFd.load();
  },

  // Their pages may have been left before the answer came.

  callback_fOHl5S7D() {
    return this.MbDataSet_GHfLnQFd.load();
  },

  callback_Qe9MVXfu() {
    return this.MbDataSet_GHfLnQFd.load();
  },
});
