/*
 * Takes feedback with a title and a content. Each field is cleaned when its editing ends, and
 * `submit` saves the record only if both hold more than white space.
 */
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { save } from '#/pages/shared/server/save';

/** Everything but common letters, signs and Chinese characters. */
const unreadable =
  /[^\n\r\x20-\x7E\x80-\xBE\u2000-\u201F\u2022\u2026\u20AC\u2E80-\uA4CF\uF900-\uFAFF\uFE30-\uFE4F\uFF00-\uFFEF]/g;

export default handlers({
  onEndEditing_sp4YRo7m(title?: string | null) {
    clean(this, 'Ftitle', title);
  },

  onEndEditing_kobPnH5w(content?: string | null) {
    clean(this, 'Fcontent', content);
  },
});

/** Takes emoji out of a text: the office that reads the feedback cannot show them. */
function clean({ MbDataSet_Wk6JCLwg: feedback }: MbComponent, field: string, text?: string | null) {
  // An emoji is stored as two surrogates, which lie outside the listed ranges, so both halves go:
  // "好😀" becomes "好".
  const cleaned = text?.replace(unreadable, '');
  if (cleaned === text) return;
  feedback.data[0][field] = cleaned;
  refuse('不支持发送表情');
}

export async function submit(page: MbComponent) {
  // Comes before the fields are read, because text still being typed belongs to the feedback too.
  await page.safeHandler();
  const { MbDataSet_Wk6JCLwg: feedback } = page;
  const { Ftitle, Fcontent } = feedback.data[0] ?? {};
  if (!Ftitle?.trim() || !Fcontent?.trim()) return refuse('标题和内容不为空');
  // A failed save throws, so success is told only after a real one.
  await save(page, feedback);
  tellDone(page, '提交成功');
}
