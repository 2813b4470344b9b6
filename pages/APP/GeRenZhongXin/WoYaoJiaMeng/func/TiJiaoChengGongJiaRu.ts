import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { save } from '#/pages/shared/server/save';

/** "重新申请": the enterprise looks at the same application once more. */
export async function applyAgain(page: MbComponent) {
  const { MbDataSet_u1PxHUn3: joins } = page;
  joins.data[0].Fstate = '审核中';
  try {
    await save(page, joins);
  } catch {
    // It still stands refused.
    return joins.reset();
  }
  MessageManager.show('重新申请成功', 'success');
  await goHome(page, 'MbPushData_xTa1jMig');
  void changed('member');
}
