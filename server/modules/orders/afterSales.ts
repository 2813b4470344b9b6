import { NewAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou';
import { NewAfterSalesLines } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou_ShouHouShangPin';
import { MyAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/ShouHouLieBiao';
import { WholeAfterSales, WholeAfterSalesLines } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/ShouHouXiangQing';
import type { Call } from '#/server/core/call';
import { refuse } from '#/server/core/refusal';
import { nested, view, type Change } from '#/server/core/view';
import { endOrder, isPaid, paidForLine } from '#/server/modules/orders/orders';

/**
 * What becomes of a case: 退款中 when only money goes back, else 待审核, 待寄件 with an address to send the goods to,
 * 待收件 once the buyer has sent them, 寄件中 when the carrier has them. It ends in 退款成功 or 退款失败.
 */
const ended = ['退款成功', '退款失败'];

const ofOrder = (column: string) => `(select ${column} from goods_order where number = it.order_number)`;

/** Opens a case. The buyer says whether the goods come back, and why. All else the server takes from the order. */
function open({ kind, values, old, sent }: Change, call: Call) {
  if (kind === 'update' && ended.includes(old.state)) throw refuse('售后已结束，不能再修改');
  if (kind === 'update') return;
  const order = call.row('select * from goods_order where owner = :member and number = :order_number', values);
  if (!order) throw refuse('订单不存在');
  if (order.state === 6) throw refuse('该订单已有售后申请正在处理');
  if (!isPaid(order) || order.refund === 'open') throw refuse('该订单不能申请售后');
  const isReturn = order.state !== 2 && sent.FC2 === '退货退款';
  const amount = order.wallet_part + order.online_part;
  Object.assign(values, {
    type: isReturn ? '退货退款' : order.state === 2 ? '货未发仅退款' : '货已发仅退款',
    state: isReturn ? '待审核' : '退款中',
    asked: amount, granted: amount, ordered_at: order.written, applied_at: call.now, hidden: false,
    [isReturn ? 'return_asked_at' : 'refund_asked_at']: order.state === 2 ? null : call.now,
  });
  call.update('goods_order', order.guid, { state: 6, state_before: order.state });
}

/** The buyer has sent the goods back. */
function sendBack({ values, old }: Change, call: Call) {
  if (!values.return_parcel) throw refuse('请填写快递单号');
  if (old.return_parcel === values.return_parcel) return;
  if (old.state !== '待寄件') throw refuse(old.return_parcel ? `已提交过快递单号"${old.return_parcel}"` : '该售后单现在不能寄件');
  Object.assign(values, { state: '待收件', returned_at: call.now });
}

export const views = [
  view(NewAfterSales, { member: 'after_sales' }, {
    writes: { insert: 'FDDH FC1 FNOTE FFILE', update: 'FC1 FNOTE FFILE', rule: open },
  }),
  view(NewAfterSalesLines, { member: 'order_line' }, {
    order: 'it.rowid',
    columns: {
      FgoodsMoney: 'it.unit_paid * it.quantity / 100.0',
      FSTATE: ofOrder("iif(refund = 'open', 7, state)"), // The money is on its way back.
      Fmoney: ofOrder('(wallet_part + online_part) / 100.0'),
    },
  }),

  view(MyAfterSales, { member: 'after_sales' }, {
    where: 'not it.hidden', signIn: true,
    writes: {
      update: 'FDELETED',
      rule({ old }) {
        if (!ended.includes(old.state)) throw refuse('售后尚未结束，不能删除');
      },
    },
  }),
  view(nested(MyAfterSales, 'iKkZXWJ0', 'FDDH'), { member: 'order_line' }, {
    order: 'it.rowid',
    columns: { FDDH: 'it.order_number' },
  }),

  view(WholeAfterSales, { member: 'after_sales', MN: 'goods_order' }, {
    // Pages work on the last row.
    order: "it.state = '待寄件', it.applied_at",
    columns: {
      java_payType: '{java_payType_MN}',
      SQ_LXR: "concat_ws(' ', {FCONSIGNEE}, {FPHONE})",
      SQ_ADDRESS: 'concat(nullif({Fprovince_MN}, {Fcity_MN}), {Fcity_MN}, {Fcounty_MN}, {Faddress_MN})',
      Fname_IC: '(select name from coupon_claim where number = {FcouponsId_MN})',
      FreceivNum_IC: '{FcouponsId_MN}',
    },
    writes: { update: 'FexpressNumber', rule: sendBack },
  }),
  view(WholeAfterSalesLines, { member: 'order_line' }, {
    order: 'it.rowid',
    // Pages add the lines up to what was paid for the order.
    columns: { Fmoney: `${paidForLine} / 100.0` },
  }),
];

/** By new state: the states from which the back office, the shop or the carrier can lead a case there. */
const steps: Record<string, string[]> = {
  待寄件: ['待审核'],
  寄件中: ['待收件'],
  退款成功: ['退款中', '待收件', '寄件中'],
  退款失败: ['退款中', '待审核', '待寄件', '待收件', '寄件中'],
};

export const moves = {
  after_sales(call: Call, { key, to, note }: any) {
    const found = call.row('select * from after_sales where number = :key', { key });
    const order = found && call.row('select * from goods_order where number = :order_number', found);
    if (!order || order.refund === 'open' || !steps[to]?.includes(found.state)) throw refuse('售后单不能这样流转');
    const buyer = call.inNameOf(found.owner);
    const move = (more: object) => buyer.update('after_sales', found.guid, { state: to, ...more });
    const judged = found.type === '退货退款' ? 'return_judged_at' : 'refund_judged_at';

    if (to === '寄件中') move({});
    // The case has succeeded once the money is back.
    if (to === '退款成功') endOrder(buyer, order, 7);
    if (to === '退款失败') {
      move({ refusal: note, [judged]: call.now });
      buyer.update('goods_order', order.guid, { state: order.state_before, state_before: null });
    }
    if (to === '待寄件') {
      const address = `select concat(city, county, street) return_address, name return_consignee, phone return_phone
        from shop where id = :shop`;
      move({ ...call.row(address, order), [judged]: call.now });
    }
  },
};
