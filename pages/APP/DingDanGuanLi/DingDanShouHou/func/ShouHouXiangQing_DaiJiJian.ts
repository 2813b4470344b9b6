import { handlers } from '#/framework/runtime/page/handlers';
import type { Case } from './cases';
import { failed } from './pushed';
import { submitted } from './submitted';

/** The lists that show the case anew. */
const lists: Record<string, string> = { 全部: 'WoDeDingDan_QuanBu', 重新申请: 'ShouHouLieBiao' };

export default handlers({
  /** An order can have several cases: the goods of one are waited for. */
  afterload_Gn6ej9AT(_reply, cases: Case[]) {
    const shown = cases.find(({ FSTATE }) => FSTATE === '待寄件') ?? cases.at(-1);
    if (shown) this.MbDataSet_Gn6ej9AT.setCurRecord(shown);
    this.setState({ shown, isMissing: !shown });
  },

  loaderror_Gn6ej9AT() {
    failed(this);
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
