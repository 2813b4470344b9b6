import { startTransition } from 'react';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { isWebAddress, pictureUrl, smallerPictures } from '#/framework/core/files/attachment';
import { getGlobalValue, globals, setGlobalValue } from '#/framework/core/globals';
import { checkSession } from '#/framework/function/signIn/checkSession';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';
import { isSignedIn, whenSignedIn } from '#/pages/shared/member/member';
import { afterInteractions } from '#/platform/afterInteractions';
import { fetchPicture } from '#/platform/Image';
import { openAddress } from '#/platform/linking';
import type { Told as ToldShopIn3D } from './DianPu3DYeMian';
import { parseWaitingCode, scanHandlers } from './JianKangShangCheng_ErWeiMa';
import type { Told as ToldActivity } from './JianKangShangCheng_HuoDongNaRong';

export type Mall = PageWith<{
  state: {
    /** What stands above the goods comes after them. */
    isDressed?: boolean;
    claimsGift?: boolean;
  };
}>;

/** Since the app's start: after a sign-in there is another home page. */
let hasShownActivity = false;

export default handlers<Mall>({
  ...scanHandlers,

  __didMount_JianKangShangCheng() {
    // The goods need not wait for what stands above them.
    afterInteractions(() => startTransition(() => this.setState({ isDressed: true })));
    if (this.MbDataSet_QLfwZMGH.standing !== 'asked') loadMissing(this);
    this.addListener(signInEvent, () => void checkMember(this));
    return checkMember(this);
  },

  __didShow_JianKangShangCheng() {
    showActivity(this);
  },

  // Goods

  afterload_QLfwZMGH() {
    loadMissing(this);
    // Without a network nobody could say whether the sign-in holds.
    if (isSignedIn() && getGlobalValue('isUserLogin') === false) void checkMember(this);
  },

  onPress_OLvG0yY4({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_TQoHT3dV.push<ToldGoods>(detailOf(data));
  },

  /** A pull brings everything anew, whatever could not be had before too. */
  onRefresh_OLvG0yY4() {
    return Promise.allSettled(this.datasets.map((dataSet) => dataSet.reload()));
  },

  onScrollBeginDrag_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('hideIcon');
  },

  onMomentumScrollEnd_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('showIcon');
  },

  /** A film of the banner. Pictures open by themselves. */
  onPress_MdrFvvj9({ Furl }: { Furl?: string }) {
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
    return this.MbPushData_fxGFZFjJ.push<ToldActivity>({ FGUID: this.MbDataSet_siPfUI8E.data[0].FGUID });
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
    return this.MbPushData_ClCWYoBs.push<ToldShopIn3D>({ FshopId: 'DP000001', F3DModelID: '' });
  },

  onPress_Jaf3YrK4() {
    return whenSignedIn(this, () => this.MbPushData_AHeStkRv.push());
  },
});

/** The whole app learns here whether the sign-in holds. The shop window does not wait for it. */
function checkMember(page: Mall) {
  if (!isSignedIn()) return setGlobalValue('isUserLogin', false);
  return checkSession({
    success: () => {
      setGlobalValue('isUserLogin', true);
      parseWaitingCode(page);
    },
    fail: () => setGlobalValue('isUserLogin', false),
  });
}

/** What could not be had before is asked for once there are goods. */
const loadMissing = (page: Mall) =>
  afterInteractions(() => {
    for (const dataSet of page.datasets) if (dataSet.standing === 'failed') void dataSet.reload();
  });

/** Nothing while goods of all categories are shown. */
export const categoryOf = ({ MbDataSet_QLfwZMGH: goods }: Mall): string | undefined =>
  goods.question?.where.getConditionByKey('cdion_category')?.value;

/** A category; tapped again, it gives way to all goods. */
export async function chooseCategory(page: Mall, { Fid }: { Fid: string }) {
  const { MbDataSet_QLfwZMGH: goods, MbDataSet_Aw6CRYX8: offers, MbDataSet_siPfUI8E: activities } = page;
  await goods.load({ cdion_category: Fid === categoryOf(page) ? undefined : Fid });
  // Those that are over leave with the goods of before.
  for (const dataSet of [offers, activities]) void dataSet.reload();
}

/** The first activity shows itself, once, to whoever looks at the page; the balloon brings it back. */
async function showActivity(page: Mall) {
  const isTime = () => !hasShownActivity && page.MbFloatLayout_Dcu1Zvfr && page.props.navigation.isFocused();
  if (!isTime()) return;
  const poster = pictureUrl(page.MbDataSet_siPfUI8E.data[0].Fimg1)!;
  await fetchPicture(poster, smallerPictures(poster), globals.gWidth * 0.8);
  if (!isTime()) return;
  hasShownActivity = true;
  page.MbFloatLayout_Dcu1Zvfr.show();
}
