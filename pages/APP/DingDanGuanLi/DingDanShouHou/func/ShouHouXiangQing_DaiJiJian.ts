import { handlers } from '#/framework/runtime/page/handlers';
import type { Case } from './cases';
import { submitted } from './submitted';

/** The lists that show the case anew. */
const lists: Record<string, string> = { 全部: 'WoDeDingDan_QuanBu', 重新申请: 'ShouHouLieBiao' };

export default handlers({
  afterload_Gn6ej9AT(_reply, cases: Case[]) {
    if (cases.length) this.MbDataSet_Gn6ej9AT.setCurRecord(toSend(cases));
  },

  /** "提交" */
  onPress_JN4ujO2V() {
    this.MbDataSet_Gn6ej9AT.curRecord.FSTATE = '待收件';
    return this.whileBusy(() => this.MbDataSet_Gn6ej9AT.save());
  },

  aftersave_Gn6ej9AT({ status }) {
    if (status === 200) submitted(this, lists[this.getPushCustomData()?.FROM]);
  },
});

/** An order can have several cases: the goods of one are waited for. */
export const toSend = (cases: Case[]) => cases.find(({ FSTATE }) => FSTATE === '待寄件') ?? cases.at(-1)!;
