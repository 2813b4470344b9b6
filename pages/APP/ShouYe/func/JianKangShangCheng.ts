import { isWebAddress } from '#/framework/core/files/attachment';
import { getGlobalValue, setGlobalValue } from '#/framework/core/globals';
import type { Row } from '#/framework/data/entity';
import { checkSession } from '#/framework/function/checkSession';
import { returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { afterInteractions } from '#/platform/afterInteractions';
import { openAddress } from '#/platform/linking';
import { parseWaitingCode, scanHandlers } from './JianKangShangCheng_ErWeiMa';

/** Banners, offers and categories: whatever comes of them, the page shows it once it is dressed. */
const parts = ['CsR8PZLd', 'Aw6CRYX8', 'qf0d300M'].flatMap((id) => [`afterload_${id}`, `loaderror_${id}`]);

/** Since the app's start: after a sign-in there is another home page. */
let hasShownActivity = false;

function redress(this: MbComponent) {
  if (this.state.isDressed) this.forceUpdate();
}

export default handlers({
  ...scanHandlers,
  ...Object.fromEntries(parts.map((name) => [name, redress])),

  __initPage_JianKangShangCheng() {
    this.isUserLogin = getGlobalValue('isUserLogin') === true;
  },

  /** The whole app learns here whether the kept sign-in still holds. The shop window does not wait for it. */
  __didMount_JianKangShangCheng() {
    // The goods need not wait for what stands above them.
    afterInteractions(() => this.setState({ isDressed: true }));
    if (!this.MbDataSet_QLfwZMGH.loading) loadMissing(this);
    const settle = (isUserLogin: boolean) => {
      setGlobalValue('isUserLogin', isUserLogin);
      this.isUserLogin = isUserLogin;
    };
    return checkSession({
      success: () => {
        settle(true);
        parseWaitingCode(this);
      },
      fail: () => settle(false),
      complete: returnFromSignIn,
    });
  },

  __didShow_JianKangShangCheng() {
    showActivity(this);
  },

  // Goods

  afterload_QLfwZMGH() {
    this.shownCategory = this.state.category;
    this.forceUpdate();
    loadMissing(this);
  },

  loaderror_QLfwZMGH() {
    // The goods of before stay, and the strip tells what is shown. A later page that fails is the list's own matter.
    if (this.MbDataSet_QLfwZMGH.data.length) this.setState({ category: this.shownCategory });
    else this.forceUpdate(() => this.MbListView_OLvG0yY4.loadError());
  },

  onPress_OLvG0yY4({ data }) {
    return this.MbPushData_TQoHT3dV.push({ FgoodsId: data.Fid, FshopId: data.FshopId, goods: data });
  },

  /** A pull brings everything anew, whatever could not be had before too. */
  onRefresh_OLvG0yY4() {
    const { MbDataSet_QLfwZMGH: goods } = this;
    const again = (dataSet: any) =>
      dataSet === goods ? goods.load({ cdion_category: this.state.category }) : dataSet.reload();
    return Promise.allSettled(this.datasets.map(again));
  },

  onScrollBeginDrag_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('hideIcon');
  },

  onMomentumScrollEnd_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('showIcon');
  },

  /** A film of the banner. Pictures open by themselves. */
  onPress_MdrFvvj9({ Furl }) {
    if (isWebAddress(Furl)) return openAddress(Furl);
  },

  // Offers and the activity

  afterload_siPfUI8E() {
    this.forceUpdate(() => showActivity(this));
  },

  onPress_TIQhYMgf() {
    this.MbFloatLayout_Dcu1Zvfr.show();
  },

  onPress_xktTaX6D() {
    this.MbFloatLayout_Dcu1Zvfr.hide();
  },

  onPress_CtPiiVQo() {
    return this.MbPushData_fxGFZFjJ.push({ FGUID: this.MbDataSet_siPfUI8E.data[0].FGUID });
  },

  callback_fxGFZFjJ() {
    return this.MbDataSet_siPfUI8E.reload();
  },

  // Other ways on

  onPress_AshOML0q() {
    return this.MbPushData_ClCWYoBs.push({ FshopId: 'DP000001', F3DModelID: '' });
  },

  onPress_Jaf3YrK4() {
    return this.isUserLogin ? this.MbPushData_AHeStkRv.push() : this.navigateToLogin();
  },
});

/** The activity comes after the goods, and so does what could not be had before. */
const loadMissing = (page: MbComponent) =>
  afterInteractions(() => {
    for (const dataSet of page.datasets) if (!dataSet.lastParam && !dataSet.loading) void dataSet.load();
  });

/** A category; tapped again, it gives way to all goods. Those of before stay, paler when it takes a while. */
export async function chooseCategory(page: MbComponent, { Fid }: Row) {
  const { MbDataSet_QLfwZMGH: goods, MbDataSet_Aw6CRYX8: offers, MbDataSet_siPfUI8E: activities } = page;
  const category = Fid === page.state.category ? undefined : Fid;
  const fade = (isFaded: boolean) => {
    if (isFaded === !!page.isFaded) return;
    page.isFaded = isFaded;
    page.MbListView_OLvG0yY4.forceUpdate();
  };
  page.setState({ category });
  const fading = setTimeout(() => fade(goods.loading), 200);
  await Promise.allSettled([goods.load({ cdion_category: category })]);
  clearTimeout(fading);
  if (goods.loading) return;
  fade(false);
  // Offers and activities that are over leave with the goods of before.
  if (page.shownCategory === category) for (const dataSet of [offers, activities]) void dataSet.reload();
}

/** The first activity shows itself, once, to whoever looks at the page; the balloon brings it back. */
function showActivity(page: MbComponent) {
  if (hasShownActivity || !page.MbFloatLayout_Dcu1Zvfr || !page.props.navigation.isFocused()) return;
  hasShownActivity = true;
  page.MbFloatLayout_Dcu1Zvfr.show();
}
