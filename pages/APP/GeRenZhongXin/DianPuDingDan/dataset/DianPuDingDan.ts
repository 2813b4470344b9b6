import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 店铺订单 */
export const IdEyIpQ6 = entity('APP/GeRenZhongXin/DianPuDingDan/DianPuDingDan', 'IdEyIpQ6', 'Sql', {
  id: 'IdEyIpQ6b812d9e',
  primary: ['FGUID'],
  returnTotal: true,
  fields: {
    FGUID: text('订单guid'),
    FNUMBER: text('订单单号'),
    FNUM: text('厂家单号'),
    FshopId: text('店铺id'),
    Ffreight: double('运费'),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间', 19),
    FdeliveryTimeEnd: datetime('配送结束时间', 19),
    Fdiscount: double('商品打折'),
    ForderMoney: double('商品金额'),
    ForderMoney1: double('商品原金额'),
    FcouponsMoney: double('优惠金额'),
    FcouponsMoneyText: text('优惠券描述'),
    FpointsDeduction: double('积分抵扣'),
    FpointsMoney: double('积分抵扣金额'),
    FpointsDeductionText: text('积分抵扣描述'),
    Fmoney: double('需付款'),
    Fmoney1: double('余额支付'),
    Fmoney2: double('微信支付'),
    Fmoney3: double('共优惠金额'),
    Fstate: text('订单状态'), // "0" 取消, "1" 未付款, "2" 未发货, "3" 未收货, "4" 完成, "5" 后台取消, "6" 售后, "7" 退款
    FpayType: text('支付方式'),
    FpayNum: text('支付订单号'),
    FpayOrderJson: text('付款订单号', 2000),
    FrefundOrderJson: text('退款订单json', 2000),
    FexpressNumber: text('快递单号', 100),
    Fgift: bool('是否礼包'),
    FgiftNumber: text('礼包领取单号'),
    FtradingTime: datetime('成交时间', 19),
    FcancelNote: text('取消原因', 500),
    FDELETED: bool('删除标识'),
    SYS_FWRITETIME: datetime('SYS_FWRITETIME', 19, { default: 'now' }),
    SYS_FEDITTIME: datetime('制单时间', 19), // Order time; the date range is compared with it as text
    sql_djs: datetime('倒计时', 19), // When an unpaid order is cancelled by itself
    sql_over: text('倒计时是否结束', 1), // "0" hides the cancel count-down; any other value leaves it shown
    sql_yxtype: text('营销类型', 8, { fileType: 'sql' }), // "TGFB" marks a group-buy order
    ...audit(
      'SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FAGENT', 'SYS_FAGENTBZ',
      'SYS_FAGENTNAME', 'SYS_FORGID', 'SYS_FORGNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME',
      'SYS_FEDITOR', 'SYS_FEDITORNAME',
    ),
  },
});

/** 订单明细 */
export const YvPvNfGQ = entity('APP/GeRenZhongXin/DianPuDingDan/DianPuDingDan', 'YvPvNfGQ', 'Biz', {
  id: 'YvPvNfGQ2d41be4',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'IdEyIpQ6b812d9e',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }),
    FshopId: text('店铺ID', { required: true }),
    FgoodsId: text('商品ID', { required: true }),
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000),
    Fvideo: text('商品视频', 1000),
    Fweight: double('重量'), // In kg
    Famount: int('数量'),
    Fprice: double('单价'),
    Fmoney: double('价格'),
    Fdiscount: double('商品打折'),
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
