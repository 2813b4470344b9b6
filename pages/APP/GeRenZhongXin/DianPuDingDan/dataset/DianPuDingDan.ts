import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';
import { order, orderLine } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/order';

/** 店铺订单: orders in the member's shops */
export const ShopOrders = entity('APP/GeRenZhongXin/DianPuDingDan/DianPuDingDan', 'IdEyIpQ6', 'Sql', {
  id: 'IdEyIpQ6b812d9e',
  primary: ['FGUID'],
  returnTotal: true,
  fields: {
    ...order,
    FGUID: text('订单guid'),
    FNUMBER: text('订单单号'),
    FpayOrderJson: text('付款订单号', 2000),
    FNUM: text('厂家单号'),
    FshopId: text('店铺id'),
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间', 19),
    FdeliveryTimeEnd: datetime('配送结束时间', 19),
    FpointsMoney: double('积分抵扣金额'),
    Fmoney3: double('共优惠金额'),
    Fstate: text('订单状态'), // "0" 取消, "1" 未付款, "2" 未发货, "3" 未收货, "4" 完成, "5" 后台取消, "6" 售后, "7" 退款
    FpayType: text('支付方式'),
    FrefundOrderJson: text('退款订单json', 2000),
    FexpressNumber: text('快递单号', 100),
    Fgift: bool('是否礼包'),
    FgiftNumber: text('礼包领取单号'),
    FtradingTime: datetime('成交时间', 19),
    FcancelNote: text('取消原因', 500),
    SYS_FWRITETIME: datetime('SYS_FWRITETIME', 19, { default: 'now' }),
    SYS_FEDITTIME: datetime('制单时间', 19), // Order time
    sql_djs: datetime('倒计时', 19), // When an unpaid order is cancelled by itself
    sql_over: text('倒计时是否结束', 1), // "1" while the close count-down runs, "0" once it has run out
    sql_yxtype: text('营销类型', 8, { fileType: 'sql' }), // "TGFB" marks a group-buy order
    ...audit(
      'SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FAGENT', 'SYS_FAGENTBZ',
      'SYS_FAGENTNAME', 'SYS_FORGID', 'SYS_FORGNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME',
      'SYS_FEDITOR', 'SYS_FEDITORNAME',
    ),
  },
});

/** 订单明细: the goods of ShopOrders */
export const ShopOrderLines = entity('APP/GeRenZhongXin/DianPuDingDan/DianPuDingDan', 'YvPvNfGQ', 'Biz', {
  id: 'YvPvNfGQ2d41be4',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'IdEyIpQ6b812d9e',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    ...orderLine,
    FshopId: text('店铺ID', { required: true }),
    sqlFstate1: text('状态', { fileType: 'sql' }),
    FsourceNum: text('营销来源单号'),
    sql_yxtype: text('营销类型', 8, { fileType: 'sql' }), // "TGFB" marks a group-buy order
    FNUMBER_Y6: text('订单单号', { required: true }),
    Fstate_Y6: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成,5:后台取消,6:售后;7:退款)'),
    Fid_AF: text('商品ID', { required: true }),
    FshopId_AF: text('店铺ID', { required: true }),
    Fstate_AF: text('状态'),
    Fmoney_AF: double('市场价'),
    Fprice_AF: double('单价'),
    Fstock_WS: int('上架数量', 50, { fileType: 'sql' }),
    Famount_AF: int('上架数量'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
