import type { RowOf } from '#/framework/data/entity';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { callOnce } from '#/pages/shared/server/callUnit';
import { reloadShown } from '#/pages/shared/server/reloadShown';
import type { AlvcVV6P } from '../dataset/LingQuYouHuiQuan';

export type Offer = RowOf<typeof AlvcVV6P, 'FNUMBER'>;

/** "立即领取": the coupon leaves the list when the member can claim no more of it. */
export async function claim(page: MbComponent, { FNUMBER }: Offer) {
  const claiming = () => callOnce('GeRenZhongXin/GeRenZhongXin/WoDeYouHui', 1, { FNUMBER });
  const { success, msg } = await page.whileBusy(claiming);
  if (!success) return page.showHUD({ title: '系统提示', message: msg }, 'alert', -1);
  MessageManager.show('领取成功！', 'success');
  page.pushDataCallback('');
  await reloadShown(page.MbDataSet_RPgZDFsf);
}
