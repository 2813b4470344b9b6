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
  /** The id of the goods whose visit has been reported: loading them anew is no other visit. */
  visited?: string;
  props: {
    /** The goods to begin with. A page that names them later calls `initPage`. */
    FgoodsId?: string;
    /** Whether it stands in a panel of another page, which has a head of its own … */
    isCompon?: boolean;
    /** … or else has an arrow drawn, which leads back. */
    OnPress_back?: (page: GoodsDetail) => void;
  };
  state: {
    /** Whether the panel asks how many go into the cart, and not how many are bought at once. */
    isAddCart: boolean;
    /** The amount for the cart. Until the member changes it, it is the one that the cart has already … */
    toCart?: number;
    /** … and the amount to buy at once. */
    toBuy: number;
  };
}>;

/** The goods, once they have loaded. */
export const goodsOf = ({ MbDataSet_fSigTawc: goods }: GoodsDetail) => goods.rows<Goods | undefined>()[0];

export default handlers<GoodsDetail>({
  __didMount_ShangPinXiangQing() {
    const { FgoodsId } = this.props;
    if (FgoodsId) this.callEventFunc('initPage', FgoodsId);
  },

  /** Shows these goods. A page that keeps the panel calls it again and again, for other goods. */
  initPage(FgoodsId: string) {
    const isOther = FgoodsId !== goodsOf(this)?.Fid;
    for (const dataSet of this.datasets) if (isOther && dataSet.config.given) dataSet.clear();
    this.loadGiven({ FgoodsId });
  },

  afterload_fSigTawc(_reply, [goods]: Goods[]) {
    if (!goods) return;
    this.tellHost('setShareTitle', goods.Fname);
    if (goods.Fid === this.visited) return;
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

  /** The button with the cart and a plus. */
  onPress_Ly5BLeXF() {
    whenSignedIn(this, () => chooseAmount(this, true));
  },

  /** "立即购买" */
  onPress_JSxL7vxL() {
    whenSignedIn(this, () => chooseAmount(this, false));
  },

  /** "加入购物车": afterwards the cart holds the chosen amount, whatever it held before. */
  async onPress_QTblQ8Hj() {
    const { Fid: goodsId, FshopId: shopId, Famount_OY: inCart } = goodsOf(this)!;
    const amount = amountOf(this);
    await this.whileBusy(() => changeCart(inCart ? 'update' : 'add', { goodsId, shopId }, amount), '正在加入购物车...');
    MessageManager.show('加入购物车成功', 'success');
    // The panel may open again before the goods have loaded anew, and has to show the new amount.
    this.MbDataSet_fSigTawc.getCurModel()?.merge('Famount_OY', amount);
    // Members may have left the page meanwhile.
    this.MbFloatLayout_mXZjGmo3?.hide();
  },

  /** "立即购买", with the amount chosen. */
  async onPress_J3XF6tGw() {
    this.MbFloatLayout_mXZjGmo3.hide();
    const purchase = { goodsId: goodsOf(this)!.Fid, amount: amountOf(this) };
    await this.whileBusy(async () => {
      // The page loads anew even after a refusal: the member has seen an old state of things.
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

/** Changes the amount in the panel. Below one, the panel closes. */
export function changeAmount(page: GoodsDetail, amount: number) {
  if (amount < 1) page.MbFloatLayout_mXZjGmo3.hide();
  else if (page.state.isAddCart) page.setState({ toCart: amount });
  else page.setState({ toBuy: amount });
}
