import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whatever is no letter, sign or Chinese character of the common ones. */
const unreadable =
  /[^\n\r\x20-\x7E\x80-\xBE\u2000-\u201F\u2022\u2026\u20AC\u2E80-\uA4CF\uF900-\uFAFF\uFE30-\uFE4F\uFF00-\uFFEF]/g;

export default handlers({
  onEndEditing_sp4YRo7m(title) {
    clean(this, 'Ftitle', title);
  },

  onEndEditing_kobPnH5w(content) {
    clean(this, 'Fcontent', content);
  },

  aftersave_Wk6JCLwg({ status }) {
    if (status === 200) tellFirst('提交成功', () => this.goBack());
  },
});

/** The office that reads it cannot show emoji. */
function clean({ MbDataSet_Wk6JCLwg: feedback }: MbComponent, field: string, text?: string | null) {
  const cleaned = text?.replace(unreadable, '');
  if (cleaned === text) return;
  feedback.data[0][field] = cleaned;
  MessageManager.show('不支持发送表情', 'warn');
}

/** What is being typed belongs to it, and so do the pictures on their way. */
export async function submit(page: MbComponent) {
  await page.safeHandler();
  const [feedback] = page.MbDataSet_Wk6JCLwg.data;
  if (!feedback?.Ftitle?.trim() || !feedback.Fcontent?.trim()) return MessageManager.show('标题和内容不为空', 'warn');
  await page.whileBusy(() => page.MbDataSet_Wk6JCLwg.save());
}
