import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { CartPage } from '#/pages/APP/DingDanGuanLi/GouWuChe/func/GouWuChe';
import { checkForUpdates } from '#/pages/shared/member/checkForUpdates';
import { afterInteractions } from '#/platform/afterInteractions';

type Home = PageWith<{
  /** The cart, once its tab has been opened. */
  MbTabBarItem_htWDGBcm?: CartPage;
}>;

export default handlers<Home>({
  __initPage_ShouYe() {
    this.showKeyboardAvoidingView = false;
  },

  __didMount_ShouYe() {
    afterInteractions(() => {
      void this.MbDataSet_XNLg7RJd.load();
      void checkForUpdates();
    });
  },

  afterload_XNLg7RJd() {
    countCart(this);
  },

  onChange_htWDGBcm() {
    countCart(this);
  },
});

/** Shows the number of goods on the cart's tab. While the member looks at the cart, his taps count at once. */
function countCart({ MbTabBar_zmJzYZQj: tabs, MbDataSet_XNLg7RJd: counts, MbTabBarItem_htWDGBcm: page }: Home) {
  const isSeen = page?.isFocused && page.cart.shops;
  tabs.setBadge('MbTabBarItem_htWDGBcm', isSeen ? page.cart.units : counts.data[0]?.FSUM);
}
