import type { RowOf } from '#/framework/data/entity';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { x2mmFwN4 } from '../dataset/DingDanShouHou_ShouHouShangPin';
import { asMoney } from './priced';
import { submitted } from './submitted';

/** Each line of the order says what was paid for all of them. */
export type Line = RowOf<typeof x2mmFwN4, 'Fmoney'>;

/** How a case of each type begins, and which of its times is that of the application. */
const types = {
  货未发仅退款: { FSTATE: '退款中', time: undefined },
  货已发仅退款: { FSTATE: '退款中', time: 'FD3' },
  退货退款: { FSTATE: '待审核', time: 'FD6' },
};

export type CaseType = keyof typeof types;

/** The lists that are told that an order has changed. The others wait for an answer. */
const lists: Record<string, string> = { 已完成: 'WoDeDingDan_YiWanCheng', 重新申请: 'ShouHouLieBiao' };

export default handlers({
  __didMount_DingDanShouHou() {
    // What has not been sent cannot come back: there is nothing to choose.
    if (this.getPushCustomData()?.FSTATE === '等待发货') this.setState({ type: '货未发仅退款' });
    this.MbDataSet_IBwPammw.add({});
  },

  afterload_Cx15ev6S(_reply, lines: Line[]) {
    this.setState({ lines });
  },

  /** A reason in the sheet. */
  onPress_p7QexvqD(reason) {
    reason.selectItem();
  },

  onSelectedStateChanged_p7QexvqD({ data }) {
    this.MbDataSet_IBwPammw.curRecord.FC1 = data.FC1;
    this.setState({ reason: data.FC1 });
    this.MbFloatLayout_a8YQl2bF.hide();
  },

  /** "提交" */
  onPress_BOfLOLkV() {
    return submit(this);
  },

  aftersave_IBwPammw({ status }) {
    if (status === 200) submitted(this, lists[this.getPushCustomData()?.FROM]);
  },
});

export const paidFor = ([line]: Line[]) => (line ? line.Fmoney * (line.Fdiscount || 1) : 0);

async function submit(page: MbComponent) {
  const { type, reason, lines = [] }: { type?: CaseType; reason?: string; lines?: Line[] } = page.state;
  if (!type) return MessageManager.show('请选择售后类型！', 'error');
  if (!lines.length) return MessageManager.show('请选择退款比例！', 'error');
  if (!reason) return MessageManager.show('请选择退款原因！', 'error');
  const { curRecord } = page.MbDataSet_IBwPammw;
  const [{ FNUMBER: FDDH, FSTATE: FSTATE1 }] = lines;
  const { FSTATE, time } = types[type];
  Object.assign(curRecord, { FDDH, FZBH: '', FC2: type, FSTATE, FSTATE1, FM1: Number(asMoney(paidFor(lines))) });
  if (time) curRecord[time] = curRecord.FD2;
  await page.whileBusy(() => page.MbDataSet_IBwPammw.save());
}
