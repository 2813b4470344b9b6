import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { showCart } from '#/pages/shared/cart/cartTab';
import { changeCart } from '#/pages/shared/cart/changeCart';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';
import { beginningOf, miniPage, plainText, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';
import type { GoodsSpecs, WholeGoods } from '../dataset/ShangPinXiangQing';
import type { Told as ToldOrigin } from '../view/ShangPinXiangQingSuYuanYe';

export type Goods = RowOf<typeof WholeGoods, 'Fid' | 'FshopId'> & { BP2L9jSN?: RowOf<typeof GoodsSpecs, 'Fname'>[] };

export type GoodsDetail = PageWith<{
  told: ToldGoods;
  /** Loaded anew, the goods are not visited once more. */
  visited?: string;
  props: {
    /** Within a panel of another page, which has a head of its own. `initPage` says which goods. */
    isCompon?: boolean;
  };
  state: {
    /** The panel asks how many go into the cart, not how many are bought at once. */
    isAddCart: boolean;
    /** What it has been told: as many as are in the cart, until the member says otherwise … */
    toCart?: number;
    /** … and how many to buy. */
    toBuy: number;
  };
}>;

/** Once the server has told of them. */
export const goodsOf = ({ MbDataSet_fSigTawc: goods }: GoodsDetail) => goods.rows<Goods | undefined>()[0];

export default handlers<GoodsDetail>({
  /** Shows these goods. Hosts that keep the page ask for others again and again. */
  initPage(FgoodsId: string) {
    const isOther = FgoodsId !== goodsOf(this)?.Fid;
    for (const dataSet of this.datasets) if (isOther && dataSet.config.given) dataSet.clear();
    this.loadGiven({ FgoodsId });
  },

  afterload_fSigTawc(_reply, [goods]: Goods[]) {
    if (!goods || goods.Fid === this.visited) return;
    const { Fid: goodsid, FshopId: shopid } = goods;
    this.visited = goodsid;
    this.setState({ toCart: undefined });
    return callUnit('ShouYe/index', 1, { goodsid, shopid }, { goodsid, shopid });
  },

  // Around the goods

  /** "分享" */
  onPress_jjoHxM4A() {
    const goods = goodsOf(this);
    if (!goods) return;
    const { Fid, FshopId, Fname, FcontentHtml, Fimg1, Fimg } = goods;
    return shareToWeChat({
      title: Fname ?? '',
      description: beginningOf(plainText(FcontentHtml)),
      path: miniPage('ShouYe/view/ShangPinXiangQing', { FgoodsId: Fid, FshopId }),
      thumbImageUrl: pictureUrl(Fimg1 || Fimg),
    });
  },

  /** "商品属性" */
  onPress_nvfv8RxW() {
    this.MbFloatLayout_KA5DqxrW.show();
  },

  /** "服务" */
  onPress_oCk6B36y() {
    this.MbFloatLayout_QaWlM67q.show();
  },

  /** "溯源" */
  onPress_sMyGHF6p() {
    return this.MbPushData_Gx2UXo6U.push<ToldOrigin>({ url: goodsOf(this)!.FsourceUrl });
  },

  /** "评价" */
  onPress_AvLDpIcs() {
    const { Fid: FgoodsId, FshopId } = goodsOf(this)!;
    return this.MbPushData_NffXtrP3.push<ToldGoods>({ FgoodsId, FshopId });
  },

  /** "购物车" */
  onPress_HawH6T1l() {
    showCart();
  },

  // Into the cart, or bought at once

  /** The cart with a plus. */
  onPress_Ly5BLeXF() {
    whenSignedIn(this, () => chooseAmount(this, true));
  },

  /** "立即购买" */
  onPress_JSxL7vxL() {
    whenSignedIn(this, () => chooseAmount(this, false));
  },

  /** "加入购物车": as many as chosen are in the cart then. */
  async onPress_QTblQ8Hj() {
    const { Fid: goodsId, FshopId: shopId, Famount_OY: inCart } = goodsOf(this)!;
    const amount = amountOf(this);
    await this.whileBusy(() => changeCart(inCart ? 'update' : 'add', { goodsId, shopId }, amount), '正在加入购物车...');
    MessageManager.show('加入购物车成功', 'success');
    // Who asks for more at once must not wait for the goods to come anew.
    this.MbDataSet_fSigTawc.getCurModel()?.merge('Famount_OY', amount);
    // Members may have left the page meanwhile.
    this.MbFloatLayout_mXZjGmo3?.hide();
  },

  /** "立即购买", with the amount chosen. */
  async onPress_J3XF6tGw() {
    this.MbFloatLayout_mXZjGmo3.hide();
    const purchase = { goodsId: goodsOf(this)!.Fid, amount: amountOf(this) };
    await this.whileBusy(async () => {
      // Refused, the member has seen an old state of things.
      const { status, fnumber } = await callOnce('ShouYe/ShouYe', 6, purchase).finally(() => void changed('orders'));
      if (status === 200) await this.MbPushData_Md6RosW9.push<ToldOrder>({ FNUMBER: fnumber });
    }, '正在加载订单...');
  },
});

const chooseAmount = (page: GoodsDetail, isAddCart: boolean) =>
  page.setState({ isAddCart }, () => page.MbFloatLayout_mXZjGmo3.show());

export function amountOf(page: GoodsDetail) {
  const { isAddCart, toCart, toBuy } = page.state;
  return isAddCart ? (toCart ?? (goodsOf(page)?.Famount_OY || 1)) : toBuy;
}

/** One less than one closes the panel. */
export function changeAmount(page: GoodsDetail, amount: number) {
  if (amount < 1) page.MbFloatLayout_mXZjGmo3.hide();
  else if (page.state.isAddCart) page.setState({ toCart: amount });
  else page.setState({ toBuy: amount });
}
