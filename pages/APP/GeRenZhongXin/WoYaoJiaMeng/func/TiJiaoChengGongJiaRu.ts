import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { decide } from '#/pages/shared/shops/decide';

/** The application. */
export type Told = { FGUID: string };

/** "重新申请": the enterprise looks at the same application once more. */
export function applyAgain(page: MbComponent) {
  const { MbDataSet_u1PxHUn3: joins } = page;
  joins.data[0].Fstate = '审核中';
  return decide(page, joins, '重新申请成功', 'MbPushData_xTa1jMig');
}
