import type { RowOf } from '#/framework/data/entity';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { HbV6QuJ6 } from '../dataset/WoYaoKaiDian';

const shopOf = (page: MbComponent) => page.MbDataSet_mOCj8PaF.data[0] as RowOf<typeof HbV6QuJ6, 'Fid' | 'FNUMBER_HC'> | undefined;

export const isFranchise = (page: MbComponent) => shopOf(page)?.Ftype === '加盟';

/** "重新申请": the shop's own form opens with what was refused. */
export function applyAgain(page: MbComponent) {
  const { Fid, FNUMBER_HC: FNUMBER } = shopOf(page)!;
  const form = isFranchise(page) ? page.MbPushData_feFgrUvn : page.MbPushData_IGh5b9jB;
  return form.push({ FNUMBER, Fid, type1: '修改' });
}
