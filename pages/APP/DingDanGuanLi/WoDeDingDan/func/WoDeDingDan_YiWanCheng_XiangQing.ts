import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { WholeOrder } from './orders';

/** What came can go back. The page that asks for it takes this one's place, and then shows the list again. */
export function sendBack(page: MbComponent, { FNUMBER }: WholeOrder) {
  const { FROM, ROUTENAME } = page.getPushCustomData() ?? {};
  return page.MbPushData_IoRu8Mus.push({ FNUMBER, FDDH: FNUMBER, FROM: FROM || '已完成', ROUTENAME });
}
