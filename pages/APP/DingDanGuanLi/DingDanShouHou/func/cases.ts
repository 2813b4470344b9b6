import type { NestedRowOf, RowOf } from '#/framework/data/entity';
import type { MyAfterSales } from '../dataset/ShouHouLieBiao';
import type { WholeAfterSales, WholeAfterSalesLines } from '../dataset/ShouHouXiangQing';

/** A case in the list … */
export type ListedCase = RowOf<typeof MyAfterSales> & { iKkZXWJ0: NestedRowOf<typeof MyAfterSales, 'iKkZXWJ0'>[] };

type Line = RowOf<typeof WholeAfterSalesLines>;

/** … and on a page of its own, each with the goods of its order. */
export type Case = RowOf<typeof WholeAfterSales, 'FDDH'> & { GswAL0JP: Line[] };

/** What was paid for these lines together: each says its own share. */
export const paidForLines = (lines: Line[]) =>
  lines.reduce((sum, { Fmoney }) => sum + (Fmoney ?? 0), 0) * (lines[0]?.Fdiscount || 1);

/** The case's order under the field names that `OrderInfo` knows. Its time is that of the application. */
export const orderOf = (shown: Case) => ({
  FNUMBER: shown.FDDH,
  ForderMoney1: shown.ForderMoney1_MN,
  ForderMoney: shown.ForderMoney_MN,
  Ffreight: shown.Ffreight_MN,
  FpointsDeduction: shown.FpointsDeduction_MN,
  FpointsDeductionText: shown.FpointsDeductionText_MN,
  FcouponsMoney: shown.FcouponsMoney_MN,
  Fname_TO: shown.Fname_IC,
  SQ_Fmoney: String(shown.Fmoney_MN ?? 0),
  java_payType: shown.java_payType,
  SYS_FWRITETIME: shown.SQ_FD2,
  Fremark: shown.Fremark_MN,
});
