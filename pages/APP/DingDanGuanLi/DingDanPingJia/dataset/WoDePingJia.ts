import { audit, bool, double, entity, int, text } from '#/framework/data/entity';

/** 我的评价订单表 */
export const vhUVBWQ1 = entity('APP/DingDanGuanLi/DingDanPingJia/WoDePingJia', 'vhUVBWQ1', 'Biz', {
  id: 'vhUVBWQ17746b2e',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }), // order number
    FshopId: text('店铺ID', { required: true }),
    Ffreight: double('运费'),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    Fdiscount: double('商品打折'), // discount factor on the goods
    ForderMoney: double('商品金额'),
    FcouponsMoney: double('优惠金额'),
    FcouponsMoneyText: text('优惠券描述'),
    FpointsDeduction: double('积分抵扣'),
    FpointsDeductionText: text('积分抵扣描述'),
    Fmoney: double('需付款'), // shown as sent, without rounding
    Fmoney1: double('余额支付'),
    Fmoney2: double('微信支付'),
    FpayNum: text('支付订单号'),
    FpayOrderJson: text('付款订单JSON', 2000),
    ForderMoney1: double('商品原金额'), // goods amount before the discount
    FDELETED: bool('删除标识'),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成,5:后台取消,6:售后)'), // order state, one digit as text
    FexpressNumber: text('快递号', 100),
    sqlFstate: text('评价状态', { fileType: 'sql' }), // review state: "待评价" or "已评价"
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
  children: {
    Y4KgTaGW: {
      Fimg: text('Fimg'), // an address, a stored path or an attachment reference
      FgoodsName: text('FgoodsName'), // goods name
      Fprice: double('Fprice'), // unit price
      Famount: int('Famount'), // quantity
      FsubName_LX: text('FsubName_LX'), // subtitle of the goods
    },
  },
});
