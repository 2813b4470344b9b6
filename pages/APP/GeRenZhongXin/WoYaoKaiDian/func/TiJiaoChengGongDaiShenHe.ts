/*
 * Reads the shop application on a review page and reopens the matching form when the keeper
 * applies again.
 */
import type { RowOf } from '#/framework/data/entity';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ShopApplications } from '../dataset/WoYaoKaiDian';
import type { Told as ToldForm } from './WoYaoKaiDianQiYeXinXi';

export type Told = { FshopId: string; ftype1?: '开店' };
export type ShopReview = PageWith<{ told: Told }>;

/**
 * Undefined until the dataset has a row, so isFranchise answers false before then.
 */
const shopOf = (page: ShopReview) => page.MbDataSet_mOCj8PaF.data[0] as RowOf<typeof ShopApplications, 'Fid' | 'FNUMBER_HC'> | undefined;

export const isFranchise = (page: ShopReview) => shopOf(page)?.Ftype === '加盟';

/** "重新申请": the shop's own form opens with what was refused. */
export function applyAgain(page: ShopReview) {
  // The row must have loaded: without one, this destructuring throws. The enterprise number is
  // renamed to the FNUMBER that both forms expect, and Fid tells them which shop to revise.
  const { Fid, FNUMBER_HC: FNUMBER } = shopOf(page)!;
  const form = isFranchise(page) ? page.MbPushData_feFgrUvn : page.MbPushData_IGh5b9jB;
  return form.push<ToldForm>({ FNUMBER, Fid, type1: '修改' });
}
