import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import { payMembership } from './payMembership';

/** What two years of each level cost in yuan: `money` if paid at once, else `monthly` every month. */
export const levels = [
  { level: 1, name: '白银会员', money: '10000', monthly: '450' },
  { level: 2, name: '黄金会员', money: '20000', monthly: '900' },
  { level: 3, name: '白金会员', money: '30000', monthly: '1350' },
] as const;

export type Level = (typeof levels)[number];

export type OpeningPage = PageWith<{ state: { chosen: Level; isInstallment: boolean; way: OnlineWay } }>;

export default handlers<OpeningPage>({
  __didMount_KaiTongHuiYuan() {
    return loadBenefits(this);
  },

  /** "立即支付" */
  onPress_GAkGFMc8() {
    if (!this.MbCheckBox_vipPolicy.getChecked()) return refuse('请勾选接受服务权益');
    return whenSignedIn(this, () => this.MbFloatLayout_AfSE3ipn.show());
  },
});

export const loadBenefits = (page: OpeningPage) => page.MbDataSet_RTfhptY7.load({ Fgrade: page.state.chosen.level });

/** Chooses a level, to be paid at once until the member agrees to instalments. */
export function chooseLevel(page: OpeningPage, chosen: Level) {
  page.setState({ chosen, isInstallment: false }, () => void loadBenefits(page).catch(() => {}));
}

/** "确定": the member pays every month until the card is paid. */
export function agreeToInstalments(page: OpeningPage) {
  page.MbFloatLayout_jBVBZyem.hide();
  page.setState({ isInstallment: true });
}

/** The amount to pay now: the first month, or all of it. */
export const amountOf = ({ state: { chosen, isInstallment } }: OpeningPage) => (isInstallment ? chosen.monthly : chosen.money);

export function openMembership(page: OpeningPage) {
  const { chosen, isInstallment } = page.state;
  const operate = isInstallment ? '开通分期' : '';
  return payMembership(page, { Fmoney: amountOf(page), Flevel: chosen.level, isInstallment, operate }, true);
}
