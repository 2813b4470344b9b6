import { bool, datetime, double, entity, fullAudit, int, joined, text } from '#/framework/data/entity';
import { MyAddresses as address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/ShouHuoDiZhi';
import { order, orderLine, wallet } from './order';

/** 订单表: one order on a page of its own, with address, coupon and case */
export const WholeOrders = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan_XiangQing', 'W2EygGOR', 'Biz', {
  id: 'W2EygGORdaef5f6',
  primary: ['FNUMBER'],
  fields: {
    ...order,
    FshopId: text('店铺ID', { required: true }),
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'), // when it was shipped
    FdeliveryTimeEnd: datetime('配送结束时间'),
    Fmoney3: double('共优惠金额'),
    FexpressNumber: text('快递号', 100),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    FpayType: text('支付方式'),
    java_payType: text('支付方式', { fileType: 'virtual' }), // display text of the payment method, filled by the server; no column of its own
    Fgift: bool('是否礼包'), // the order is a gift-package order
    FtradingTime: datetime('成交时间'), // when it was paid
    FpointsMoney: double('积分抵扣金额'),
    FgiftNumber: text('礼包领取单号'),
    FcancelNote: text('取消原因', 500),
    ID: text('ID', { fileType: 'sql' }), // identifier computed by the server
    SQ_SHXX: text('收货信息', { fileType: 'sql' }), // delivery information as one text
    DISCOUNTMONEY: text('折扣金额', { fileType: 'sql' }), // number text
    SQ_Fmoney: text('SQ_需付款', { fileType: 'sql' }), // number text
    Fremark: text('备注', 500),
    FcouponsId: text('优惠券ID'),
    sql_djs: text('倒计时', { fileType: 'sql' }), // deadline at which an unpaid order closes, a date-time text
    sql_over: text('到计时是否结束', { fileType: 'sql' }), // "1" while the close count-down runs, "0" once it has run out
    ...joined('8Y', address.fields, { isOptional: true }),
    ...joined('GY', wallet, { isOptional: true }),
    FGUID_IO: text('订单售后GUID'),
    FDDH_IO: text('订单号'),
    FSTATE_IO: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'), // one of the five texts of the label, empty when the order has no after-sales case
    Fname_TO: text('优惠券名称', 100),
    FreceivNum_TO: text('领取单号', { required: true }), // empty when the order used no coupon
    Fid_M4: text('店铺ID', { required: true }), // empty when the shop record is missing
    Fname_M4: text('店铺名称'),
    Flogo_M4: text('店铺logo', 5000), // picture reference
    ...fullAudit,
  },
});

/** 订单明细: the goods of WholeOrders */
export const WholeOrderLines = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan_XiangQing', 'aJmv1jN2', 'Biz', {
  id: 'aJmv1jN2e187d01',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'W2EygGORdaef5f6',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    ...orderLine,
    FgoodsId: text('商品ID', { required: true, redundant: true }),
    FshopId: text('店铺ID', { required: true }),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // picture address computed by the server
    FGUID_SO: text('序号'),
    FNUMBER_SO: text('订单单号'),
    FshopId_SO: text('店铺ID', { required: true }),
    Fcheck_SO: bool('是否选中'),
    FgoodsId_SO: text('商品ID'),
    Famount_SO: int('数量'), // quantity in the cart
    Fmoney_SO: double('金额'),
    Fmoney1_SO: double('原价'), // price before discount
    SYS_FOPERATOR_SO: text('制单人'),
    SYS_FOPERATORBZ_SO: text('制单岗位号'),
    SYS_FOPERATORNAME_SO: text('制单人姓名', 100),
    SYS_FORGID_SO: text('制单人部门ID'),
    SYS_FORGNAME_SO: text('制单人部门名称', 200),
    SYS_FCOMPANY_SO: text('公司ID', 100),
    SYS_FCOMPANYNAME_SO: text('公司名称', 100),
    SYS_FWRITETIME_SO: datetime('制单时间'),
    FshopId_RT: text('店铺ID', { required: true }),
    Fid_RT: text('商品ID'),
    Fstate_RT: text('状态'), // "已上架" on the shelf, "已下架" off it
    Fprice_RT: double('单价'), // current unit price
    Fmoney_RT: double('市场价'),
    Fstock_RT: text('上架数量', { fileType: 'sql' }), // number text, empty counts as 0
    Fcategory_RT: text('商品分类'),
    ...fullAudit,
  },
});
