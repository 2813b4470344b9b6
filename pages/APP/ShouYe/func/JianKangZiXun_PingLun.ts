/*
 * Sends a comment on the article that the page was opened with. Mounting only starts the search
 * for the city; send reads its result later through cityHere and doesn't wait for it.
 */
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { cityHere, lookForCity, sendComment, writeComment } from '#/pages/shared/comments/sendComment';

/** The article's number, and its author's id. */
export type Told = { FNUMBER: string; SYS_FOPERATOR: string };

export type ArticleComments = PageWith<{ told: Told }>;

export default handlers<ArticleComments>({
  __didMount_PingLun() {
    void lookForCity();
  },
});

/** "发送" */
export async function send(page: ArticleComments) {
  const { MbTextInput_WnHwe5Ja: input, MbDataSet_nA3J21S7: written } = page;
  const { FNUMBER: Fid, SYS_FOPERATOR: Fauthor } = page.getPushCustomData() ?? {};
  const Fcontent = input.getValue();
  if (!Fcontent) return refuse('评论不能为空');
  // A second tap during a save ends here, as does a comment that writeComment turns down; the
  // input keeps its text.
  if (written.isBusySaving || !writeComment(written, { Fid, Fauthor, Fcontent, Flocation: cityHere() })) return;
  await page.whileBusy(() => sendComment(written));
  // If the save rejects, this isn't reached, and the text stays for another try.
  input.clean();
  tellDone(page, '评论成功');
}
