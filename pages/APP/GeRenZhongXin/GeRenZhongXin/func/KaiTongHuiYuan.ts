import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { payMembership } from './payMembership';

/** Each in yuan for two years: paid at once, and by the month. */
export const levels = [
  { level: 1, name: '白银会员', money: '10000', monthly: '450' },
  { level: 2, name: '黄金会员', money: '20000', monthly: '900' },
  { level: 3, name: '白金会员', money: '30000', monthly: '1350' },
] as const;

export type Level = (typeof levels)[number];

export default handlers({
  __initPage_KaiTongHuiYuan() {
    Object.assign(this.state, { chosen: levels[0], isInstallment: false, payType: '1' });
  },

  __didMount_KaiTongHuiYuan() {
    return loadBenefits(this);
  },

  /** "立即支付" */
  onPress_GAkGFMc8() {
    if (this.MbCheckBox_vipPolicy.getChecked()) this.MbFloatLayout_AfSE3ipn.show();
    else MessageManager.show('请勾选接受服务权益', 'warn');
  },
});

export const loadBenefits = (page: MbComponent) => page.MbDataSet_RTfhptY7.load({ Fgrade: page.state.chosen.level });

/** Its two-year card, until the member chooses to pay by the month. */
export function chooseLevel(page: MbComponent, chosen: Level) {
  page.setState({ chosen, isInstallment: false }, () => void loadBenefits(page).catch(() => {}));
}

/** "确定": every month until the card is paid. */
export function agreeToInstalments(page: MbComponent) {
  page.MbFloatLayout_jBVBZyem.hide();
  page.setState({ isInstallment: true });
}

/** What is paid now. */
export const amountOf = ({ state: { chosen, isInstallment } }: MbComponent): string => (isInstallment ? chosen.monthly : chosen.money);

export function openMembership(page: MbComponent) {
  const { chosen, isInstallment } = page.state;
  const operate = isInstallment ? '开通分期' : '';
  return payMembership(page, { Fmoney: amountOf(page), Flevel: chosen.level, isInstallment, operate }, true);
}
