import { datetime, double, entity, int, text } from '#/framework/data/entity';

/** SQ_售后商品: the goods of the order that the case is about */
export const NewAfterSalesLines = entity('APP/DingDanGuanLi/DingDanShouHou/DingDanShouHou_ShouHouShangPin', 'x2mmFwN4', 'Sql', {
  id: 'x2mmFwN436c6bcc',
  primary: [],
  fields: {
    FNUMBER: text('订单号'),
    FSTATE: text('订单状态'),
    SYS_FWRITETIME: datetime('提交时间', 26, { default: 'now' }),
    Fmoney: double('订单需付款', 22), // of the whole order, the same on every line
    Famount: int('数量', 11),
    Fweight: double('重量', 22), // kg
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // picture reference
    FgoodsId: text('商品ID'),
    Fprice: double('单价', 22), // before the discount
    Fdiscount: double('折扣', 22), // discount factor of the order; 0 or empty counts as 1
    FgoodsMoney: double('商品金额', 22),
  },
});
