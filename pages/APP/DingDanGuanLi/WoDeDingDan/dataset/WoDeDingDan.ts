import { audit, bool, datetime, double, entity, fullAudit, int, joined, text } from '#/framework/data/entity';
import { order, orderLine, wallet } from './order';

/** 订单表: the member's orders as the lists show them, with shop and after-sales state */
export const MyOrders = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan', 'gN6ib4TS', 'Biz', {
  id: 'gN6ib4TSaf9e37b',
  primary: ['FNUMBER'],
  fields: {
    ...order,
    FshopId: text('店铺ID', { required: true }),
    sqlFstate: text('状态', { fileType: 'sql' }), // "已取消", "等待付款", "等待发货", "等待收货", "已完成" or "退款成功"
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成,5:后台取消,6:售后)'), // a digit as text; 7 (refunded) occurs as well
    FexpressNumber: text('快递号', 100),
    Fgift: bool('是否礼包'), // the order is a gift-package order
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'),
    FdeliveryTimeEnd: datetime('配送结束时间'),
    FpointsMoney: double('积分抵扣金额'),
    Fmoney3: double('共优惠金额'),
    FpayType: text('支付方式'),
    FgiftNumber: text('礼包领取单号'),
    FtradingTime: datetime('成交时间'),
    FcancelNote: text('取消原因', 500),
    DISCOUNTMONEY: text('折扣金额', { fileType: 'sql' }), // number text
    SQ_Fmoney: text('SQ_需付款', { fileType: 'sql' }), // number text, empty counts as 0
    sql_djs: datetime('倒计时', 50, { fileType: 'sql' }), // when an unpaid order is cancelled
    sql_over: text('倒计时是否结束', { fileType: 'sql' }),
    FsourceNum: text('营销来源单号'), // number of the marketing record the order came from
    sql_yxtype: text('营销类型', 8, { fileType: 'sql' }), // "TGFB" marks a group-buy order
    FGUID_AK: text('订单售后GUID', { required: true }),
    FDDH_AK: text('订单号', { required: true }),
    FSTATE_AK: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'),
    ...joined('GB', wallet),
    Fid_PQ: text('店铺ID', { required: true }),
    Fname_PQ: text('店铺名称'),
    Flogo_PQ: text('店铺logo', 5000),
    ...fullAudit,
  },
});

/** 订单明细: the goods of MyOrders, with how each stands on the shelf today */
export const MyOrderLines = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan', 'oE3iEHHF', 'Biz', {
  id: 'oE3iEHHFe6d8660',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'gN6ib4TSaf9e37b',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    ...orderLine,
    FshopId: text('店铺ID', { required: true }),
    sqlFstate1: text('状态', { fileType: 'sql' }), // state code
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }),
    SQ_FgoodsMoney: text('SQ_需付款/已付款', { fileType: 'sql' }), // line amount to pay or paid, as number text; empty counts as 0
    FNUMBER_JO: text('订单单号', { required: true }),
    Fstate_JO: text('订单状态(0:取消,1:未付款,2:待收货,3:完成)'), // state of the line's order
    FGUID_RP: text('序号'),
    FshopId_RP: text('店铺ID', { required: true }),
    FNUMBER_RP: text('订单单号'),
    Fcheck_RP: bool('是否选中'),
    FgoodsId_RP: text('商品ID', { required: true }),
    Famount_RP: int('数量'),
    Fmoney_RP: double('金额'),
    Fmoney1_RP: double('原价'),
    SYS_FOPERATOR_RP: text('制单人', { required: true }),
    SYS_FOPERATORNAME_RP: text('制单人姓名', 100),
    SYS_FWRITETIME_RP: datetime('制单时间'),
    Fid_WS: text('商品ID', { required: true }),
    FshopId_WS: text('店铺ID', { required: true }),
    Fstate_WS: text('状态'), // "已上架" on the shelf, "已下架" off it
    Fmoney_WS: double('市场价'),
    Fprice_WS: double('单价'),
    Fstock_WS: int('上架数量', 50, { fileType: 'sql' }), // empty counts as 0
    Fcategory_WS: text('商品分类'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
