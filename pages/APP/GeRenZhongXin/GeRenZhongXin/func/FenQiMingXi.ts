/*
 * Takes the member from the periods of an instalment plan to a payment, for one period or for all
 * that are unpaid. `renew` and `payRest` both go through `askFor`, which puts the chosen part on
 * the page and opens the pay sheet. `pay` reads that part, so it can only run after one of them.
 */
import type { RowOf } from '#/framework/data/entity';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import { sumMoney } from '#/pages/shared/paying/sumMoney';
import type { InstalmentPeriods } from '../dataset/FenQiMingXi';
import { payMembership } from './payMembership';

export type Period = RowOf<typeof InstalmentPeriods, 'Fperiods' | 'Fmoney'>;

interface PartOfPlan {
  Fmoney: number;
  Flevel: string;
  operate: '分期续费' | '一次性支付';
  unpaid: number;
}

export type PlanPage = PageWith<{
  /** The part of the plan that the member has last asked to pay. */
  part?: PartOfPlan;
  state: { way: OnlineWay };
}>;

export const unpaidOf = (page: PlanPage) => page.MbDataSet_gvCnnIgo.rows<Period>().filter(({ FpayTime }) => !FpayTime);

function askFor(page: PlanPage, question: string, part: Omit<PartOfPlan, 'unpaid'>) {
  // Counted before the question opens: the order must carry the number that the member saw, even
  // if the list changes while he decides.
  const unpaid = unpaidOf(page).length;
  askFirst(question, () => {
    page.part = { ...part, unpaid };
    page.MbFloatLayout_jXfaw5No.show();
  });
}

/** "续费" */
export const renew = (page: PlanPage, { Fmoney, Flevel }: Period) =>
  askFor(page, `确定续费共${Fmoney}元?`, { Fmoney, Flevel: Flevel ?? '', operate: '分期续费' });

/** "一次性全部支付" */
export function payRest(page: PlanPage) {
  const periods = unpaidOf(page);
  const Fmoney = sumMoney(periods.map((period) => period.Fmoney));
  // The level is taken from the first unpaid period, and is empty if none is left.
  askFor(page, `确定支付剩余费用共${Fmoney}元？`, { Fmoney, Flevel: periods[0]?.Flevel ?? '', operate: '一次性支付' });
}

/** "去付款" */
export async function pay(page: PlanPage) {
  const part = page.part!;
  if (!part.Fmoney) return refuse('金额不能为空！', '系统提示');
  const outcome = await payMembership(page, { ...part, isInstallment: true }, false);
  // After 'paid', `payMembership` has already left the page, so no reload is needed.
  if (outcome === 'paid' || outcome === 'dropped') return;
  // The member may have paid although no answer came. The list, loaded anew, will tell.
  if (outcome !== 'cancelled' && outcome !== 'unpaid') page.MbFloatLayout_jXfaw5No.hide();
  await page.MbDataSet_gvCnnIgo.reload();
}
