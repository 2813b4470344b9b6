import type { Row } from '#/framework/data/entity';
import { Where } from '#/framework/data/Where';
import { showBusy } from '#/framework/function/dialogs/toast';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';
import { showCart } from '#/pages/shared/cart/cartTab';
import { changeCart } from '#/pages/shared/cart/changeCart';
import { refreshMember, whenSignedIn } from '#/pages/shared/member/member';
import { shareToWeChat } from '#/pages/shared/member/shareToWeChat';
import { countTags } from './countTags';

export interface GoodsDetailProps {
  /** Shown when the page opens. Hosts that keep the page call `initPage` with others. */
  FgoodsId?: string;
  /** What is known of them already, as a list shows them. */
  goods?: Row;
  /** Within a panel of another page: an arrow takes the place of the bar. */
  isCompon?: boolean;
  OnPress_back?: (page: MbComponent) => void;
}

const propsOf = (page: MbComponent) => page.props as GoodsDetailProps;

/** What is known of goods before the server has spoken. */
const unknown = {
  goods: undefined,
  loadFinish: false,
  /** Why there are none to show: 'missing' or 'failed'. */
  absence: undefined,
  serverList: undefined,
  reviews: undefined,
  typeArr: [],
};

export default handlers({
  __initPage_ShangPinXiangQing() {
    const { FgoodsId, goods } = propsOf(this);
    this.FgoodsId = FgoodsId;
    Object.assign(this.state, unknown, { goods, isAddCart: false, shopcarCount: 1, goodsCount: 1, shopcarSum: 0 });
  },

  __didMount_ShangPinXiangQing() {
    if (this.FgoodsId) this.callEventFunc('initPage', this.FgoodsId);
    else if (!propsOf(this).isCompon) this.setState({ absence: 'missing' });
  },

  /** A screen of its own shows what has changed meanwhile. */
  __didShow_ShangPinXiangQing() {
    const { FgoodsId } = this.getPushCustomData() ?? {};
    if (FgoodsId) this.callEventFunc('initPage', FgoodsId);
  },

  /** Shows these goods. Hosts that keep the page ask for others again and again. */
  initPage(goodsId) {
    if (goodsId !== this.FgoodsId || this.state.absence) {
      this.FgoodsId = goodsId;
      this.setState(unknown);
      this.MbDataSet_xrtWXeu5.clear();
    }
    this.MbDataSet_fSigTawc.load(Where.of({ Fid: goodsId }));
    this.MbDataSet_OsnSD6aS.load(Where.of({ FgoodsId: goodsId }));
    this.MbDataSet_xrtWXeu5.load(Where.of({ FgoodsId: goodsId }));
    this.MbDataSet_tnTUrWPh.load(Where.of({ Fid: goodsId }));
    this.MbDataSet_ie7jNQ6e.load();
  },

  // What the server tells

  afterload_fSigTawc(_reply, [goods]) {
    if (!goods) return this.setState({ ...unknown, absence: 'missing' });
    const { Fid, FshopId, Fname, Famount_OY } = goods;
    const inCart = Famount_OY || 0;
    this.setState({ goods, loadFinish: true, absence: undefined, initShopcarCount: inCart, shopcarCount: inCart || 1 });
    if (this.hostPage?.hasHandler('setShareTitle')) this.hostPage.callEventFunc('setShareTitle', Fname);
    return noteVisit(Fid, FshopId);
  },

  loaderror_fSigTawc() {
    if (!this.state.loadFinish) this.setState({ absence: 'failed' });
  },

  afterload_tnTUrWPh(_reply, services) {
    this.setState({ serverList: services.filter(({ Fname, Fnote }: any) => Fname && Fnote) });
  },

  loaderror_tnTUrWPh() {
    this.setState({ serverList: [] });
  },

  afterload_OsnSD6aS(_reply, [reviews]) {
    this.setState({ reviews, typeArr: countTags(reviews?.Ftype) });
  },

  afterload_ie7jNQ6e(_reply, [cart]) {
    this.setState({ shopcarSum: cart?.FSUM ?? 0 });
  },

  // Around the goods

  /** The arrow back, within another page. */
  onPress_yJeEqDhD() {
    propsOf(this).OnPress_back?.(this);
  },

  /** "分享" */
  onPress_jjoHxM4A() {
    const { goods, loadFinish } = this.state;
    if (!loadFinish) return;
    const { Fid, FshopId, Fname, FcontentHtml, Fimg1, Fimg } = goods;
    return shareToWeChat({
      title: Fname,
      text: FcontentHtml,
      picture: Fimg1 || Fimg,
      page: 'APP/ShouYe/view/ShangPinXiangQing',
      params: { FgoodsId: Fid, FshopId },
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
    return this.MbPushData_Gx2UXo6U.push({ url: this.state.goods.FsourceUrl });
  },

  /** "评价" */
  onPress_AvLDpIcs() {
    const { Fid: FgoodsId, FshopId } = this.state.goods;
    return this.MbPushData_NffXtrP3.push({ FgoodsId, FshopId });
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
    const { goods, shopcarCount, initShopcarCount } = this.state;
    const finish = showBusy('正在加入购物车...');
    try {
      const act = initShopcarCount > 0 ? 'update' : 'add';
      await changeCart(act, { goodsId: goods.Fid, shopId: goods.FshopId }, shopcarCount);
    } finally {
      finish();
    }
    MessageManager.show('加入购物车成功', 'success');
    // Members may have left the page meanwhile.
    this.MbFloatLayout_mXZjGmo3?.hide();
    const shopcarSum = this.state.shopcarSum + shopcarCount - initShopcarCount;
    this.setState({ initShopcarCount: shopcarCount, shopcarSum });
    refreshMember();
  },

  /** "立即购买", with the amount chosen. */
  async onPress_J3XF6tGw() {
    const { goods, goodsCount: amount } = this.state;
    this.MbFloatLayout_mXZjGmo3.hide();
    const finish = showBusy('正在加载订单...');
    try {
      const { status, fnumber } = await callOnce('ShouYe/ShouYe', 6, { goodsId: goods.Fid, amount });
      if (status === 200) await this.MbPushData_Md6RosW9.push({ FNUMBER: fnumber });
    } finally {
      finish();
    }
  },
});

const noteVisit = (goodsid: string, shopid: string) => callUnit('ShouYe/index', 1, { goodsid, shopid }, { goodsid, shopid });

const chooseAmount = (page: MbComponent, isAddCart: boolean) =>
  page.setState({ isAddCart }, () => page.MbFloatLayout_mXZjGmo3.show());

/** One less than one closes the panel. */
export function changeAmount(page: MbComponent, amount: number) {
  if (amount < 1) page.MbFloatLayout_mXZjGmo3.hide();
  else page.setState(({ isAddCart }: any) => (isAddCart ? { shopcarCount: amount } : { goodsCount: amount }));
}
