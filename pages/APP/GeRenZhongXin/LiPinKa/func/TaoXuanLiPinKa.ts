import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { CardDesigns } from '../dataset/TaoXuanLiPinKa';
import type { Told as ToldPurchase } from './GouMaiLiPinKa';
import { occasions } from './occasions';

export type Design = RowOf<typeof CardDesigns, 'FNUMBER'>;

/** `pageType` is the place of an occasion in `occasions`, `FNUMBER` the one design that the member has tapped. */
export type Told = { pageType: number; FNUMBER?: string };

export type DesignPage = PageWith<{
  told: Told;
  state: {
    occasion: number;
    /** The one design that the member has tapped, until he looks for others. */
    only?: string;
    /** Which of the designs is shown. */
    place: number;
    /** Which of the design's face values is chosen, and what the card will be worth. */
    cell: number;
    money: string | number;
  };
}>;

/** A face value that the member names himself. */
export const custom = '自定义';

/** Each design has its own face values: none is chosen yet. */
const unvalued = { cell: -1, money: '' };

/** The first design of an occasion. */
export const first = { occasion: 0, only: undefined, place: 0, ...unvalued };

export default handlers<DesignPage>({
  __didMount_TaoXuanLiPinKa() {
    const { FNUMBER, pageType = 0 } = this.getPushCustomData() ?? {};
    return chooseOccasion(this, pageType, FNUMBER);
  },

  /** Another card has been swiped into view. */
  onViewableItemsChanged_W2ZN1qP2({ viewableItems: [shown] }: { viewableItems: { index: number }[] }) {
    if (shown && shown.index !== this.state.place) this.setState({ place: shown.index, ...unvalued });
  },

  /** "购买礼物" */
  onPress_DbLPZbwP() {
    if (!this.state.money) return refuse('金额不能为空');
    return whenSignedIn(this, () => buy(this));
  },
});

export const designsOf = (page: DesignPage) => page.MbDataSet_FwWcD8eh.rows<Design>();

/** The card that is shown is the one that is bought. */
export const shownDesign = (page: DesignPage): Design | undefined => designsOf(page)[page.state.place] ?? designsOf(page)[0];

export function chooseOccasion(page: DesignPage, occasion: number, only?: string) {
  const { MbDataSet_FwWcD8eh: designs } = page;
  designs.clear();
  page.setState({ ...first, occasion, only });
  return designs.load({ FNUMBER: only, Ftype: occasions[occasion]?.theme });
}

/** Loads the designs anew. They may have other face values by now, so none is chosen. */
export async function refresh(page: DesignPage) {
  await page.MbDataSet_FwWcD8eh.refresh();
  page.setState(unvalued);
}

export function chooseValue(page: DesignPage, value: string, cell: number) {
  const isCustom = value === custom;
  page.setState({ cell, money: isCustom ? '' : value });
  if (isCustom) page.MbFloatLayout_MCnLONky.show();
}

/** Takes the value that the member has named himself. 0 counts as no value. */
export function nameValue(page: DesignPage, money: number | null) {
  page.MbFloatLayout_MCnLONky.hide();
  page.setState({ money: money || '' });
}

function buy(page: DesignPage) {
  const { FNUMBER: Fid, Fname, Ftype, Fimg, Fmoney1_LC: Fmoney1_LL, FtradePwd_LC: FtradePwd_LL } = shownDesign(page)!;
  const SYS_FOPERATORNAME = page.MbDataSet_d9sY3oob.data[0]?.fusername;
  const { money: Fmoney } = page.state;
  return page.MbPushData_gkJRCtLF.push<ToldPurchase>({
    Fid, card: { Fname, Ftype, Fmoney, Fimg, SYS_FOPERATORNAME, Fmoney1_LL, FtradePwd_LL },
  });
}
