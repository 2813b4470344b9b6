import { confirmColor, dangerColor, quietColor, waitingColor } from '#/app/colors';
import type { RowOf } from '#/framework/data/entity';
import type { ShopOrderLines, ShopOrders } from '../dataset/DianPuDingDan';

/** An order as the shop sees it. */
export type ShopOrder = RowOf<typeof ShopOrders, 'FNUMBER' | 'Fstate'> & { YvPvNfGQ?: RowOf<typeof ShopOrderLines, 'FgoodsId'>[] };

const states: [text: string, color?: string][] = [
  ['取消', quietColor], ['未付款', dangerColor], ['未发货', waitingColor], ['未收货', waitingColor], ['完成', confirmColor],
  ['后台取消'], ['售后'], ['退款'],
];

/** An order's state in the shop's words, and the colour of the words. */
export const stateOf = ({ Fstate }: ShopOrder) => states[parseInt(Fstate)] ?? [''];

/** The order under the field names that `OrderInfo` knows. */
export const infoOf = (order: ShopOrder) => ({
  ...order,
  state: stateOf(order)[0],
  Fname_TO: order.FcouponsMoneyText,
  SQ_Fmoney: String(order.Fmoney ?? 0),
  SQ_SHXX: order.Fconsignee,
  java_payType: order.FpayType,
  SYS_FWRITETIME: order.SYS_FEDITTIME,
  parcel: order.FexpressNumber,
});
