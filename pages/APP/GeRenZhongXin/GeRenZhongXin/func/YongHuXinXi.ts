/*
 * Saves the member's data together with what is still being typed. Only a reply with status 200
 * brings the success message and the callback to the opener.
 */
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  aftersave_lRnj3NJ8({ status }) {
    if (Number(status) !== 200) return;
    MessageManager.show('用户信息修改成功！', 'success');
    this.pushCallback();
  },
});

/** What is being typed belongs to it. */
export async function save(page: MbComponent) {
  await page.safeHandler();
  await page.whileBusy(() => page.MbDataSet_lRnj3NJ8.save());
}
