import { datetime, double, entity, int, text } from '#/framework/data/entity';

/** SQ_售后商品 */
export const x2mmFwN4 = entity('APP/DingDanGuanLi/DingDanShouHou/DingDanShouHou_ShouHouShangPin', 'x2mmFwN4', 'Sql', {
  id: 'x2mmFwN436c6bcc',
  primary: [],
  fields: {
    FNUMBER: text('订单号'), // order number; the query condition
    FSTATE: text('订单状态'), // state of the order; kept as FSTATE1 of the case
    SYS_FWRITETIME: datetime('提交时间', 26, { default: 'now' }), // not used by the page
    Fmoney: double('订单需付款', 22), // amount to pay of the order, the same on every line; the page takes it from the first
    Famount: int('数量', 11),
    Fweight: double('重量', 22), // kg
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // picture reference
    FgoodsId: text('商品ID'),
    Fprice: double('单价', 22), // shown multiplied by the discount
    Fdiscount: double('折扣', 22), // discount factor of the order; 0 or empty counts as 1
    FgoodsMoney: double('商品金额', 22),
  },
});
