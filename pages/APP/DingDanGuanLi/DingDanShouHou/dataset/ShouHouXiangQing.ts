import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 订单明细: the goods of WholeAfterSales */
export const WholeAfterSalesLines = entity('APP/DingDanGuanLi/DingDanShouHou/ShouHouXiangQing', 'GswAL0JP', 'Biz', {
  id: 'GswAL0JP359bd00',
  primary: ['FNUMBER'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'ZBjGEPI2ba6d52d',
    parentField: ['FDDH'],
    selfField: ['FNUMBER'],
  },
  fields: {
    FNUMBER: text('订单单号', { required: true }), // shared by all lines of an order
    FshopId: text('店铺ID', { required: true }),
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // picture reference
    Fweight: double('重量'),
    Famount: int('数量'),
    Fprice: double('单价'),
    Fmoney: double('价格'),
    Fdiscount: double('商品打折'), // discount factor; 0 or empty counts as 1
  },
});

/** 售后详情: one case on its page, with order and coupon */
export const WholeAfterSales = entity('APP/DingDanGuanLi/DingDanShouHou/ShouHouXiangQing', 'ZBjGEPI2', 'Biz', {
  id: 'ZBjGEPI2ba6d52d',
  primary: ['FGUID', 'FNUMBER', 'FDDH'],
  fields: {
    FGUID: text('FGUID', { required: true }),
    FNUMBER: text('单号', { required: true }),
    FDDH: text('订单号', { required: true }),
    FD2: datetime('申请时间'),
    SQ_FD2: text('SQ_申请时间', { fileType: 'sql' }), // application time as display text
    java_payType: text('JA_支付方式', { fileType: 'virtual' }), // payment method of the order as display text, filled by the server
    FC1: text('退款原因', 500),
    FADDRESS: text('退货地址', 200), // where the buyer sends the goods back
    FCONSIGNEE: text('联系人'),
    FPHONE: text('联系电话'),
    FexpressNumber: text('快递号', { required: true }), // of the buyer's return parcel
    FM2: double('商家退款金额'),
    SQ_LXR: text('SQ_收货人信息', { fileType: 'sql' }), // consignee information as one text
    FSTATE: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'), // "退款中", "待审核", "待寄件", "寄件中", "待收件", "退款成功" or "退款失败"
    FNUMBER_MN: text('订单单号', { required: true }),
    FshopId_MN: text('店铺ID', { required: true }),
    Fconsignee_MN: text('收货人'),
    Fphone_MN: text('手机号'),
    Fprovince_MN: text('省', 100),
    Fcity_MN: text('市', 100),
    Fcounty_MN: text('区县', 200),
    Faddress_MN: text('街道地址', 500),
    Ffreight_MN: double('运费'),
    Fdiscount_MN: double('商品打折'), // discount factor
    ForderMoney_MN: double('商品金额'),
    ForderMoney1_MN: double('商品原金额'),
    FcouponsMoney_MN: double('优惠券金额'),
    FcouponsMoneyText_MN: text('优惠券描述', 500),
    FpointsDeduction_MN: double('积分抵扣'),
    FpointsDeductionText_MN: text('积分抵扣描述'),
    Fmoney_MN: double('需付款'),
    SQ_ADDRESS: text('SQ_收货地址', { fileType: 'sql' }), // delivery address of the order as one text
    FpayType_MN: text('支付方式'),
    Fmoney1_MN: double('余额支付'),
    Fmoney2_MN: double('微信/支付宝支付'),
    Fgift_MN: bool('是否礼包'),
    Fremark_MN: text('备注', 500),
    FcouponsId_MN: text('优惠券ID'),
    Fname_IC: text('优惠券名称', 100),
    FreceivNum_IC: text('领取单号'), // claim number of the coupon
    ...audit('SYS_FOPERATOR'),
  },
});
