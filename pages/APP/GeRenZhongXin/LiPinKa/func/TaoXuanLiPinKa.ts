import { UsUtils } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { FZsFkBCS } from '../dataset/TaoXuanLiPinKa';
import { occasions } from './occasions';

export type Design = RowOf<typeof FZsFkBCS, 'FNUMBER'>;

/** A face value that the member names himself. */
export const custom = '自定义';

/** Each design has its own face values: none is chosen yet. */
const unvalued = { cell: -1, money: '' };

export default handlers({
  __initPage_TaoXuanLiPinKa() {
    const { FNUMBER, types, pageType } = this.getPushCustomData() ?? {};
    // The one design that the member has tapped, until he looks for others.
    const only = types === '列表下推' ? FNUMBER : undefined;
    Object.assign(this.state, { occasion: Number(pageType ?? 0), only, place: 0, ...unvalued });
  },

  __didMount_TaoXuanLiPinKa() {
    return loadDesigns(this);
  },

  /** Further designs join those that are there. */
  afterload_FwWcD8eh() {
    this.setState({ hasFailed: false });
  },

  loaderror_FwWcD8eh() {
    this.setState({ hasFailed: true });
  },

  /** A guest has signed in, though the home page may not know it yet: only now the designs come with his wallet. */
  __didReturn_TaoXuanLiPinKa() {
    const [design] = designsOf(this);
    if (design && !design.SYS_FOPERATOR_LC && UsUtils.lgToken) return loadDesigns(this);
  },

  /** Another card has been swiped into view. */
  onViewableItemsChanged_W2ZN1qP2({ viewableItems: [shown] }) {
    if (shown && shown.index !== this.state.place) this.setState({ place: shown.index, ...unvalued });
  },

  /** "购买礼物" */
  onPress_DbLPZbwP() {
    if (!this.state.money) return MessageManager.show('金额不能为空', 'warn');
    return whenSignedIn(this, () => buy(this));
  },
});

export const designsOf = (page: MbComponent) => page.MbDataSet_FwWcD8eh.data as unknown as Design[];

/** The card that is shown is the one that is bought. */
export const shownDesign = (page: MbComponent): Design | undefined => designsOf(page)[page.state.place];

export function loadDesigns(page: MbComponent) {
  const { occasion, only } = page.state;
  page.setState({ hasFailed: undefined });
  return page.MbDataSet_FwWcD8eh.load({ FNUMBER: only, Ftype: occasions[occasion]?.theme });
}

export function chooseOccasion(page: MbComponent, occasion: number) {
  page.MbDataSet_FwWcD8eh.clear();
  page.setState({ occasion, only: undefined, place: 0, ...unvalued }, () => void loadDesigns(page).catch(() => {}));
}

export function chooseValue(page: MbComponent, value: string, cell: number) {
  const isCustom = value === custom;
  page.setState({ cell, money: isCustom ? '' : value });
  if (isCustom) page.MbFloatLayout_MCnLONky.show();
}

/** Nothing or 0 is no amount. */
export function nameValue(page: MbComponent, money: number | null) {
  page.MbFloatLayout_MCnLONky.hide();
  page.setState({ money: money || '' });
}

function buy(page: MbComponent) {
  const { FNUMBER: Fid, Fname, Ftype, Fimg, Fmoney1_LC: Fmoney1_LL, FtradePwd_LC: FtradePwd_LL } = shownDesign(page)!;
  const SYS_FOPERATORNAME = page.MbDataSet_d9sY3oob.data[0]?.fusername;
  const { money: Fmoney } = page.state;
  return page.MbPushData_gkJRCtLF.push({
    Fid, Fname, Ftype, Fmoney, Fimg, FuserPhone: '', SYS_FOPERATORNAME, Fmoney1_LL, FtradePwd_LL,
  });
}
