import { OrgFunc, UsUtils } from '#/framework/core/session';
import { showBusy } from '#/framework/function/dialogs/toast';
import { alertFailure, askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { setCartBadge } from '#/pages/shared/cart/cartTab';
import { changeCart, settleCart, tickInCart } from '#/pages/shared/cart/changeCart';
import { refreshMember } from '#/pages/shared/member/member';
import { Cart } from './Cart';
import { hindrance, onSale, type CartLine, type CartShop } from './cartLines';

export default handlers({
  __initPage_GouWuChe() {
    this.cart = new Cart({
      changed: () => {
        this.forceUpdate();
        setCartBadge(this.cart.units);
      },
      answered: (hasFailed) => {
        refreshMember();
        // The server may have done what it could no longer answer.
        if (hasFailed) void loadCart(this);
      },
    });
  },

  __didShow_GouWuChe() {
    this.ShangPinTuiJian?.callEventFunc('loadSuggest');
    return loadCart(this);
  },
});

export async function loadCart(page: MbComponent) {
  const isGuest = !UsUtils.lgToken;
  page.setState({ isGuest, hasFailed: false });
  if (isGuest) return page.cart.clear();
  try {
    await page.cart.load(async () => {
      const { MbDataSet_rD7HJhG8: cart, MbDataSet_DdcrlrHU: totals } = page;
      await Promise.all([cart.load(), totals.load()]);
      const [shops, [total]] = [[...cart.data] as CartShop[], totals.data];
      await untickLost(shops);
      return { shops, total: total && { money: total.FAMOUNT, units: total.FCOUNT } };
    });
  } catch (error) {
    page.setState({ hasFailed: true });
    alertFailure(error);
  }
}

/** What can no longer be bought would keep the rest from being settled as long as it is ticked. */
async function untickLost(shops: CartShop[]) {
  const lost = shops.flatMap(({ lUH2GkSF }) => lUH2GkSF).filter((line) => line.Fcheck && hindrance(line));
  const [goodsIds, shopIds] = [lost.map(({ FgoodsId }) => FgoodsId), lost.map(({ FshopId }) => FshopId)];
  if (lost.length) await tickInCart(goodsIds, shopIds, false).catch(() => {});
}

/** After a pull: the recommendations below the cart come anew, too. */
export function refresh(page: MbComponent, endRefresh: () => void) {
  page.ShangPinTuiJian?.callEventFunc('loadData');
  void loadCart(page).then(endRefresh);
}

/** All that can be bought in these shops. */
export function tickShops({ cart }: MbComponent, shops: CartShop[], isTicked: boolean) {
  const lines = onSale(shops);
  const [goodsIds, shopIds] = [lines.map(({ FgoodsId }) => FgoodsId), shops.map(({ FshopId }) => FshopId)];
  cart.change(lines, { Fcheck: isTicked }, () => tickInCart(goodsIds, shopIds, isTicked));
}

export function tickLine({ cart }: MbComponent, line: CartLine, isTicked: boolean) {
  cart.change([line], { Fcheck: isTicked }, () => tickInCart([line.FgoodsId], [line.FshopId], isTicked));
}

export function setUnits(page: MbComponent, line: CartLine, units: number) {
  if (units < 1) remove(page, line, '是否要删除商品?');
  else change(page, line, units);
}

export const remove = (page: MbComponent, line: CartLine, question: string) => askFirst(question, () => change(page, line, 0));

function change({ cart }: MbComponent, line: CartLine, units: number) {
  const { FgoodsId: goodsId, FshopId: shopId } = line;
  cart.change([line], { Famount: units }, () => changeCart('update', { goodsId, shopId }, units));
}

export function openGoods(page: MbComponent, line: CartLine) {
  const { FgoodsId, FshopId, FshopId_D1, Fid_D1 } = line;
  if (FshopId_D1 && Fid_D1) return page.MbPushData_DvmXmXHn.push({ FgoodsId, FshopId });
  remove(page, line, '该商品可能已被移出店铺，是否从购物车中删除?');
}

/** Makes orders of what is ticked, and opens the checkout with them. */
export async function settle(page: MbComponent) {
  const { cart } = page;
  const { units } = cart.total;
  if (!units) return MessageManager.show('请选择商品！', 'error');
  await page.MbPushData_EcD4HUUH.prepare();
  const finish = showBusy('正在加载订单...');
  try {
    const FNUMBER = await cart.afterChanges(settleCart).finally(finish);
    if (!FNUMBER) return;
    setCartBadge(cart.units - units);
    await page.MbPushData_EcD4HUUH.push({ FNUMBER });
  } finally {
    // Whatever the answer, the orders may have been made.
    void loadCart(page);
  }
}

/** Others who scan this code buy what the cart holds. */
export function share(page: MbComponent) {
  const shareShopId = page.cart.shops.map(({ FshopId }: CartShop) => FshopId).join();
  const code = { type: 'shareshopcart', shareShopId, shareUserId: OrgFunc.userId() };
  page.MbQRCode_cart.setValue(JSON.stringify(code));
  page.MbFloatLayout_cart.show();
}
