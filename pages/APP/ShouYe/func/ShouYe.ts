import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { handlers } from '#/framework/runtime/handlers';

export default handlers({
  __initPage_ShouYe() {
    this.showKeyboardAvoidingView = false;
  },

  __didMount_ShouYe() {
    // Without a newer version of the app there may still be new scripts for it.
    DeviceFunc.checkUpdate(({ success }) => success === false && DeviceFunc.checkHotUpdate());
    return this.MbDataSet_XNLg7RJd.load();
  },

  /** The number of goods in the cart. */
  afterload_XNLg7RJd(_reply, rows) {
    this.MbTabBar_zmJzYZQj.setBadge('MbTabBarItem_htWDGBcm', rows[0]?.FSUM);
  },
});
