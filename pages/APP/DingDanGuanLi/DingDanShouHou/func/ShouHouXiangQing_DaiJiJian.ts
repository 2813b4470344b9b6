import { handlers } from '#/framework/runtime/page/handlers';
import { save } from '#/pages/shared/server/save';
import type { Case } from './cases';
import { submitted } from './submitted';

export default handlers({
  afterload_Gn6ej9AT(_reply, cases: Case[]) {
    if (cases.length) this.MbDataSet_Gn6ej9AT.setCurRecord(toSend(cases));
  },

  /** "提交" */
  async onPress_JN4ujO2V() {
    this.MbDataSet_Gn6ej9AT.curRecord.FSTATE = '待收件';
    await save(this, this.MbDataSet_Gn6ej9AT);
    submitted(this);
  },
});

/** Of an order's cases the one whose goods the shop waits for, else the last one. */
export const toSend = (cases: Case[]) => cases.find(({ FSTATE }) => FSTATE === '待寄件') ?? cases.at(-1)!;
