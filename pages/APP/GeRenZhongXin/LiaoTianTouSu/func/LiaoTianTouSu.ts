import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { save } from '#/pages/shared/server/save';

export type Complaint = PageWith<{ state: { Fcontent?: string | null } }>;

/**
 * "举报" saves a single complaint, however often the member has to try, with the reason that he chose last. A chat that
 * opens the page gives its id.
 */
export async function report(page: Complaint) {
  const { MbDataSet_xkgh9mX8: complaints } = page;
  const { Fcontent } = page.state;
  if (!Fcontent) return refuse('请选择举报原因！');
  if (!complaints.data.length) complaints.add({ FchatId: page.getParams()?.chatId });
  complaints.data[0].Fcontent = Fcontent;
  await save(page, complaints);
  tellDone(page, '投诉成功', { form: 'bar' });
}
