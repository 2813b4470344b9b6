import { handlers } from '#/framework/runtime/page/handlers';
import { checkForUpdates } from '#/pages/shared/member/checkForUpdates';
import { afterInteractions } from '#/platform/afterInteractions';

export default handlers({
  __initPage_ShouYe() {
    this.showKeyboardAvoidingView = false;
  },

  __didMount_ShouYe() {
    afterInteractions(() => {
      void this.MbDataSet_XNLg7RJd.load();
      void checkForUpdates();
    });
  },

  /** The number of goods in the cart. */
  afterload_XNLg7RJd(_reply, rows) {
    this.MbTabBar_zmJzYZQj.setBadge('MbTabBarItem_htWDGBcm', rows[0]?.FSUM);
  },
});
