import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { cityHere, sendComment, writeComment } from '#/pages/shared/comments/sendComment';
import { tellDone } from '#/pages/shared/server/tellDone';

export type ArticleComments = PageWith<{
  /** The city where the member writes, once the phone has said. */
  location?: string;
}>;

export default handlers<ArticleComments>({
  async __didMount_PingLun() {
    this.location = await cityHere();
  },
});

/** "发送" */
export async function send(page: ArticleComments) {
  const { location: Flocation, MbTextInput_WnHwe5Ja: input, MbDataSet_nA3J21S7: written } = page;
  const { FNUMBER: Fid, SYS_FOPERATOR: Fauthor } = page.getPushCustomData() ?? {};
  const Fcontent = input.getValue();
  if (!Fcontent) return refuse('评论不能为空');
  if (written.isBusySaving || !writeComment(written, { Fid, Fauthor, Fcontent, Flocation })) return;
  await page.whileBusy(() => sendComment(written));
  input.clean();
  tellDone(page, '评论成功');
}
