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
    /** Whether the parts above the goods are drawn: they come after the goods. */
    isDressed?: boolean;
    claimsGift?: boolean;
  };
}>;

/** Holds since the app's start, and not for one home page: after a sign-in there is a new one. */
let hasShownActivity = false;

export default handlers<Mall>({
  ...scanHandlers,

  __didMount_JianKangShangCheng() {
    // The parts above the goods are drawn later, so that the goods need not wait for them.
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
    // Without a network the sign-in could not be checked. Now that goods have loaded, there is one.
    if (isSignedIn() && getGlobalValue('isUserLogin') === false) void checkMember(this);
  },

  onPress_OLvG0yY4({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_TQoHT3dV.push<ToldGoods>(detailOf(data));
  },

  /** A pull loads everything anew, also what has failed before. */
  onRefresh_OLvG0yY4() {
    return Promise.allSettled(this.datasets.map((dataSet) => dataSet.reload()));
  },

  onScrollBeginDrag_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('hideIcon');
  },

  onMomentumScrollEnd_OLvG0yY4() {
    this.MbAnimatedView_QPZINh5W.animate('showIcon');
  },

  /** Opens the film of a banner. Pictures open by themselves. */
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

/** Asks whether the sign-in still holds, for the whole app. The goods do not wait for the answer. */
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

/** Loads again what has failed. It runs when goods have loaded: the rest can be had then, too. */
const loadMissing = (page: Mall) =>
  afterInteractions(() => {
    for (const dataSet of page.datasets) if (dataSet.standing === 'failed') void dataSet.reload();
  });

/** The id of the chosen category; undefined while goods of all categories are shown. */
export const categoryOf = ({ MbDataSet_QLfwZMGH: goods }: Mall): string | undefined =>
  goods.question?.where.getConditionByKey('cdion_category')?.value;

/** Shows the goods of a category. A second tap on it brings all goods back. */
export async function chooseCategory(page: Mall, { Fid }: { Fid: string }) {
  const { MbDataSet_QLfwZMGH: goods, MbDataSet_Aw6CRYX8: offers, MbDataSet_siPfUI8E: activities } = page;
  await goods.load({ cdion_category: Fid === categoryOf(page) ? undefined : Fid });
  // Offers and activities load anew, too: some may be over by now.
  for (const dataSet of [offers, activities]) void dataSet.reload();
}

/** Shows the first activity once, when the member looks at the page. The balloon brings it back. */
async function showActivity(page: Mall) {
  const isTime = () => !hasShownActivity && page.MbFloatLayout_Dcu1Zvfr && page.props.navigation.isFocused();
  if (!isTime()) return;
  const poster = pictureUrl(page.MbDataSet_siPfUI8E.data[0].Fimg1)!;
  await fetchPicture(poster, smallerPictures(poster), globals.gWidth * 0.8);
  if (!isTime()) return;
  hasShownActivity = true;
  page.MbFloatLayout_Dcu1Zvfr.show();
}
