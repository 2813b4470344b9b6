import { handlers } from '#/framework/runtime/page/handlers';
import { afterInteractions } from '#/platform/afterInteractions';

export default handlers({
  __initPage_ShouYe() {
    this.showKeyboardAvoidingView = false;
  },

  __didMount_ShouYe() {
    afterInteractions(async () => {
      void this.MbDataSet_XNLg7RJd.load();
      const { DeviceFunc } = await import('#/framework/function/DeviceFunc');
      // Without a newer version of the app there may still be new scripts for it.
      DeviceFunc.checkUpdate(({ success }) => success === false && DeviceFunc.checkHotUpdate());
    });
  },

  /** The number of goods in the cart. */
  afterload_XNLg7RJd(_reply, rows) {
    this.MbTabBar_zmJzYZQj.setBadge('MbTabBarItem_htWDGBcm', rows[0]?.FSUM);
  },
});
