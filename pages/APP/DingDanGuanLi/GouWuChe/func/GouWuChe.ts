import { OrgFunc } from '#/framework/core/session';
import { showBusy } from '#/framework/function/toast';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { changeCart, settleCart, tickInCart } from '#/pages/shared/changeCart';
import { Cart } from './Cart';
import { hindrance, onSale, type CartLine, type CartShop } from './cartLines';

/** On the tab in which this page stands, if it does. */
function setBadge(page: MbComponent, units: number) {
  const { rootName } = page.props;
  if (rootName) page.getPageRef(rootName)?.MbTabBar_zmJzYZQj.setBadge('MbTabBarItem_htWDGBcm', units);
}

/** What can no longer be bought would keep the rest from being settled as long as it is ticked. */
async function untickLost(shops: CartShop[]) {
  const lost = shops.flatMap(({ lUH2GkSF }) => lUH2GkSF).filter((line) => line.Fcheck && hindrance(line));
  const [goodsIds, shopIds] = [lost.map(({ FgoodsId }) => FgoodsId), lost.map(({ FshopId }) => FshopId)];
  if (lost.length) await tickInCart(goodsIds, shopIds, false).catch(() => {});
}

export default handlers({
  __initPage_GouWuChe() {
    this.cart = new Cart({
      changed: () => {
        this.forceUpdate();
        setBadge(this, this.cart.units);
      },
      answered: (hasFailed) => {
        this.getPageRef('/pelv/APP/GeRenZhongXin/GeRenZhongXin/view/WoDe.mbv')?.callEventFunc('refreshPageData');
        // The server may have done what it could no longer answer.
        if (hasFailed) this.callEventFunc('initPageData');
      },
    });
  },

  __didShow_GouWuChe() {
    this.ShangPinTuiJian?.callEventFunc('loadSuggest');
    return this.callEventFunc('initPageData');
  },

  async initPageData() {
    this.setState({ hasFailed: false });
    try {
      await this.cart.load(async () => {
        const replies = await Promise.all([this.MbDataSet_rD7HJhG8.load(), this.MbDataSet_DdcrlrHU.load()]);
        const [shops, [total]] = replies.map(({ dataPack }) => dataPack.rows);
        await untickLost(shops);
        return { shops, total: total && { money: total.FAMOUNT, units: total.FCOUNT } };
      });
    } catch (error) {
      this.setState({ hasFailed: true });
      throw error;
    }
  },

  refresh(endRefresh: () => void) {
    this.ShangPinTuiJian?.callEventFunc('loadData');
    return this.callEventFunc('initPageData').then(endRefresh, endRefresh);
  },

  /** All that can be bought in these shops. */
  tickShops(shops: CartShop[], isTicked: boolean) {
    const lines = onSale(shops);
    const [goodsIds, shopIds] = [lines.map(({ FgoodsId }) => FgoodsId), shops.map(({ FshopId }) => FshopId)];
    this.cart.change(lines, { Fcheck: isTicked }, () => tickInCart(goodsIds, shopIds, isTicked));
  },

  tickLine(line: CartLine, isTicked: boolean) {
    this.cart.change([line], { Fcheck: isTicked }, () => tickInCart([line.FgoodsId], [line.FshopId], isTicked));
  },

  setUnits(line: CartLine, units: number) {
    if (units < 1) return this.callEventFunc('remove', line, '是否要删除商品?');
    const { FgoodsId: goodsId, FshopId: shopId } = line;
    this.cart.change([line], { Famount: units }, () => changeCart('update', { goodsId, shopId }, units));
  },

  remove(line: CartLine, question: string) {
    const { FgoodsId: goodsId, FshopId: shopId } = line;
    const remove = () => this.cart.change([line], { Famount: 0 }, () => changeCart('update', { goodsId, shopId }, 0));
    askFirst(question, remove);
  },

  openGoods(line: CartLine) {
    const { FgoodsId, FshopId, FshopId_D1, Fid_D1 } = line;
    if (FshopId_D1 && Fid_D1) return this.MbPushData_DvmXmXHn.push({ FgoodsId, FshopId });
    this.callEventFunc('remove', line, '该商品可能已被移出店铺，是否从购物车中删除?');
  },

  /** Makes orders of what is ticked, and opens the checkout with them. */
  async createOrder() {
    const { units } = this.cart.total;
    if (!units) return MessageManager.show('请选择商品！', 'error');
    const finish = showBusy('正在加载订单...');
    try {
      const FNUMBER = await this.cart.afterChanges(settleCart).finally(finish);
      if (!FNUMBER) return;
      setBadge(this, this.cart.units - units);
      await this.MbPushData_EcD4HUUH.push({ FNUMBER });
    } finally {
      // Whatever the answer, the orders may have been made.
      this.callEventFunc('initPageData');
    }
  },

  /** Others who scan this code buy what the cart holds. */
  shareCart() {
    const shareShopId = this.cart.shops.map(({ FshopId }: CartShop) => FshopId).join();
    const code = { type: 'shareshopcart', shareShopId, shareUserId: OrgFunc.userId() };
    this.MbQRCode_cart.setValue(JSON.stringify(code));
    this.MbFloatLayout_cart.show();
  },
});
