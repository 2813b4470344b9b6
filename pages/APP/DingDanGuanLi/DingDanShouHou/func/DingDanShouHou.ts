import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { refuse, tellFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { save } from '#/pages/shared/server/save';
import type { NewAfterSalesLines } from '../dataset/DingDanShouHou_ShouHouShangPin';
import type { RefundReasons } from '../dataset/DingDanShouHou_TuiHuoYuanYin';
import { asMoney } from './priced';
import { submitted } from './submitted';

export type Line = RowOf<typeof NewAfterSalesLines, 'Fmoney'>;

type Reason = MbListViewItem<RowOf<typeof RefundReasons>>;

/** The state in which a case of each type begins, and the field that gets the time of the application, too. */
const types = {
  货未发仅退款: { FSTATE: '退款中', time: undefined },
  货已发仅退款: { FSTATE: '退款中', time: 'FD3' },
  退货退款: { FSTATE: '待审核', time: 'FD6' },
};

export type CaseType = keyof typeof types;

/** Why an order allows no new case, by the order's state. */
const hindrances: Record<string, string | undefined> = {
  0: '该订单已取消', 5: '该订单已取消', 6: '该订单已有售后申请正在处理', 7: '该订单已退款或正在退款',
};

export interface Told extends ToldOrder {
  /** The order's state. '等待发货' means that the goods have not been sent yet. */
  FSTATE?: string | null;
}

export type Application = PageWith<{ told: Told; state: { type?: CaseType; reason?: string | null } }>;

export default handlers<Application>({
  __didMount_DingDanShouHou() {
    // Goods that have not been sent cannot come back, so there is no type to choose.
    if (this.getPushCustomData()?.FSTATE === '等待发货') this.setState({ type: '货未发仅退款' });
    this.MbDataSet_IBwPammw.add({});
  },

  /** Leads back from an order that allows no new case: the member may have opened another one since. */
  afterload_Cx15ev6S(_reply, [line]: Line[]) {
    const hindrance = hindrances[line?.FSTATE ?? ''];
    if (hindrance) tellFirst(hindrance, () => this.goBack());
  },

  /** A press on a reason in the sheet chooses it. */
  onPress_p7QexvqD(reason: Reason) {
    reason.selectItem();
  },

  onSelectedStateChanged_p7QexvqD({ data }: Reason) {
    this.setState({ reason: data.FC1 });
    this.MbFloatLayout_a8YQl2bF.hide();
  },

  /** "提交" */
  async onPress_BOfLOLkV() {
    const { type, reason: FC1 } = this.state;
    const lines = linesOf(this);
    if (!type) return refuse('请选择售后类型！');
    if (!lines.length) return refuse('请选择退款比例！');
    if (!FC1) return refuse('请选择退款原因！');
    const { curRecord } = this.MbDataSet_IBwPammw;
    const [{ FNUMBER: FDDH, FSTATE: FSTATE1 }] = lines;
    const { FSTATE, time } = types[type];
    const FM1 = Number(asMoney(paidForOrder(lines)));
    Object.assign(curRecord, { FDDH, FZBH: '', FC1, FC2: type, FSTATE, FSTATE1, FM1, Famount: 0 });
    if (time) curRecord[time] = curRecord.FD2;
    await save(this, this.MbDataSet_IBwPammw);
    submitted(this);
  },
});

export const linesOf = ({ MbDataSet_Cx15ev6S }: Application) => MbDataSet_Cx15ev6S.rows<Line>();

/** What was paid for the whole order: every line bears that amount. */
export const paidForOrder = ([line]: Line[]) => (line ? line.Fmoney * (line.Fdiscount || 1) : 0);
