import { startTransition } from 'react';
import { isWebAddress, pictureUrl, smallerPictures } from '#/framework/core/files/attachment';
import { getGlobalValue, globals, setGlobalValue } from '#/framework/core/globals';
import { UsUtils } from '#/framework/core/session';
import type { Row } from '#/framework/data/entity';
import { checkSession } from '#/framework/function/signIn/checkSession';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf } from '#/pages/shared/goods/cardOf';
import { refreshMember } from '#/pages/shared/member/member';
import { afterInteractions } from '#/platform/afterInteractions';
import { fetchPicture } from '#/platform/Image';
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

  __didMount_JianKangShangCheng() {
    // The goods need not wait for what stands above them.
    afterInteractions(() => startTransition(() => this.setState({ isDressed: true })));
    if (!this.MbDataSet_QLfwZMGH.loading) loadMissing(this);
    this.addListener(signInEvent, () => void checkMember(this));
    return checkMember(this);
  },

  __didShow_JianKangShangCheng() {
    showActivity(this);
  },

  // Goods

  afterload_QLfwZMGH() {
    this.shownCategory = this.state.category;
    this.forceUpdate();
    loadMissing(this);
    // Without a network nobody could say whether the sign-in holds.
    if (UsUtils.lgToken && getGlobalValue('isUserLogin') === false) void checkMember(this);
  },

  loaderror_QLfwZMGH() {
    // The goods of before stay, and the strip tells what is shown. A later page that fails is the list's own matter.
    if (this.MbDataSet_QLfwZMGH.data.length) this.setState({ category: this.shownCategory });
    else this.forceUpdate(() => this.MbListView_OLvG0yY4.loadError());
  },

  onPress_OLvG0yY4({ data }) {
    return this.MbPushData_TQoHT3dV.push(detailOf(data));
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
    this.MbFloatLayout_Dcu1Zvfr.hide();
    return this.MbPushData_fxGFZFjJ.push({ FGUID: this.MbDataSet_siPfUI8E.data[0].FGUID });
  },

  callback_fxGFZFjJ() {
    return this.MbDataSet_siPfUI8E.reload();
  },

  // What the gift claim asks for

  toBeMember() {
    return this.MbPushData_Oy0x08WS.push();
  },

  showFloat_gift(isShown: boolean) {
    this.setState({ claimsGift: true }, () => this.MbFloatLayout_aQ17ceun[isShown ? 'show' : 'hide']());
  },

  // Other ways on

  onPress_AshOML0q() {
    return this.MbPushData_ClCWYoBs.push({ FshopId: 'DP000001', F3DModelID: '' });
  },

  onPress_Jaf3YrK4() {
    return this.isUserLogin ? this.MbPushData_AHeStkRv.push() : this.navigateToLogin();
  },
});

/** The whole app learns here whether the sign-in holds. The shop window does not wait for it. */
function checkMember(page: MbComponent) {
  const settle = (isUserLogin: boolean) => {
    setGlobalValue('isUserLogin', isUserLogin);
    page.isUserLogin = isUserLogin;
    refreshMember();
  };
  if (!UsUtils.lgToken) return settle(false);
  return checkSession({
    success: () => {
      settle(true);
      parseWaitingCode(page);
    },
    fail: () => settle(false),
  });
}

/** What could not be had before is asked for once there are goods. */
const loadMissing = (page: MbComponent) =>
  afterInteractions(() => {
    for (const dataSet of page.datasets) if (!dataSet.lastParam && !dataSet.loading) void dataSet.load();
  });

/** A category; tapped again, it gives way to all goods. */
export async function chooseCategory(page: MbComponent, { Fid }: Row) {
  const { MbDataSet_QLfwZMGH: goods, MbDataSet_Aw6CRYX8: offers, MbDataSet_siPfUI8E: activities } = page;
  const category = Fid === page.state.category ? undefined : Fid;
  page.setState({ category });
  await Promise.allSettled([goods.load({ cdion_category: category })]);
  // Offers and activities that are over leave with the goods of before.
  if (!goods.loading && page.shownCategory === category) for (const dataSet of [offers, activities]) void dataSet.reload();
}

/** The first activity shows itself, once, to whoever looks at the page; the balloon brings it back. */
async function showActivity(page: MbComponent) {
  const isTime = () => !hasShownActivity && page.MbFloatLayout_Dcu1Zvfr && page.props.navigation.isFocused();
  if (!isTime()) return;
  const poster = pictureUrl(page.MbDataSet_siPfUI8E.data[0].Fimg1)!;
  await fetchPicture(poster, smallerPictures(poster), globals.gWidth * 0.8);
  if (!isTime()) return;
  hasShownActivity = true;
  page.MbFloatLayout_Dcu1Zvfr.show();
}
