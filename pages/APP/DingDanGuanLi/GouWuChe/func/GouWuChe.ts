import { OrgFunc } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Recommendations } from '#/pages/APP/ShouYe/func/ShangPinTuiJian';
import { changeCart, settleCart, tickInCart } from '#/pages/shared/cart/changeCart';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import type { CartSum } from '../dataset/GouWuChe';
import { Cart } from './Cart';
import { hindrance, onSale, type CartLine, type CartShop } from './cartLines';

export type CartPage = PageWith<{ cart: Cart; ShangPinTuiJian?: Recommendations }>;

export default handlers<CartPage>({
  __initPage_GouWuChe() {
    this.cart = new Cart({
      changed: () => {
        this.redraw();
        // The number on the cart's tab changes along with the cart.
        this.hostPage?.raise('onChange', this.props.id ?? '');
      },
      // The server may have made the change though its answer got lost: the cart loads anew.
      failed: () => void this.MbDataSet_rD7HJhG8.refresh(),
    });
  },

  __didShow_GouWuChe() {
    this.ShangPinTuiJian?.callEventFunc('loadSuggest');
  },

  beginload_rD7HJhG8() {
    this.cart.ask();
  },

  afterload_rD7HJhG8(_reply, shops: CartShop[]) {
    this.cart.tell(shops);
    return untickLost(this, shops);
  },

  afterload_DdcrlrHU(_reply, [total]: RowOf<typeof CartSum, 'FAMOUNT' | 'FCOUNT'>[]) {
    this.cart.tellTotal(total && { money: total.FAMOUNT, units: total.FCOUNT });
  },
});

/** Unticks goods that can no longer be bought: as long as they are ticked, the rest cannot be settled. */
async function untickLost({ cart }: CartPage, shops: CartShop[]) {
  const lost = shops.flatMap(({ lUH2GkSF }) => lUH2GkSF).filter((line) => line.Fcheck && hindrance(line));
  const [goodsIds, shopIds] = [lost.map(({ FgoodsId }) => FgoodsId), lost.map(({ FshopId }) => FshopId)];
  if (lost.length) await cart.afterChanges(() => tickInCart(goodsIds, shopIds, false)).catch(() => {});
}

/** A pull loads the cart anew, and the recommendations below it. */
export function refresh(page: CartPage, endRefresh: () => void) {
  page.ShangPinTuiJian?.callEventFunc('loadData');
  void Promise.allSettled(page.datasets.map((dataSet) => dataSet.refresh())).then(endRefresh);
}

/** Ticks or unticks all goods of these shops that can be bought. */
export function tickShops({ cart }: CartPage, shops: CartShop[], isTicked: boolean) {
  const lines = onSale(shops);
  const [goodsIds, shopIds] = [lines.map(({ FgoodsId }) => FgoodsId), shops.map(({ FshopId }) => FshopId)];
  cart.change(lines, { Fcheck: isTicked }, () => tickInCart(goodsIds, shopIds, isTicked));
}

export function tickLine({ cart }: CartPage, line: CartLine, isTicked: boolean) {
  cart.change([line], { Fcheck: isTicked }, () => tickInCart([line.FgoodsId], [line.FshopId], isTicked));
}

export function setUnits(page: CartPage, line: CartLine, units: number) {
  if (units < 1) remove(page, line, '是否要删除商品?');
  else change(page, line, units);
}

export const remove = (page: CartPage, line: CartLine, question: string) => askFirst(question, () => change(page, line, 0));

function change({ cart }: CartPage, line: CartLine, units: number) {
  const { FgoodsId: goodsId, FshopId: shopId } = line;
  cart.change([line], { Famount: units }, () => changeCart('update', { goodsId, shopId }, units));
}

export function openGoods(page: CartPage, line: CartLine) {
  const { FgoodsId, FshopId, FshopId_D1, Fid_D1 } = line;
  if (FshopId_D1 && Fid_D1) return page.MbPushData_DvmXmXHn.push<ToldGoods>({ FgoodsId, FshopId });
  remove(page, line, '该商品可能已被移出店铺，是否从购物车中删除?');
}

/** Makes orders of what is ticked, and opens the checkout with them. */
export async function settle(page: CartPage) {
  const { cart } = page;
  if (!cart.total.units) return refuse('请选择商品！');
  await page.MbPushData_EcD4HUUH.prepare();
  const FNUMBER = await page.whileBusy(() => cart.afterChanges(settleCart), '正在加载订单...');
  if (FNUMBER) return page.MbPushData_EcD4HUUH.push<ToldOrder>({ FNUMBER });
}

/** Shows a code. Members who scan it buy what the cart holds. */
export function share(page: CartPage) {
  const shareShopId = page.cart.shops?.map(({ FshopId }) => FshopId).join();
  const code = { type: 'shareshopcart', shareShopId, shareUserId: OrgFunc.userId() };
  page.MbQRCode_cart.setValue(JSON.stringify(code));
  page.MbFloatLayout_cart.show();
}
