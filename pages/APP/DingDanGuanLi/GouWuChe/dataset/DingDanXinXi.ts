import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 订单表: an order while it is placed and paid, one row a shop, with wallet */
export const CheckoutOrders = entity('APP/DingDanGuanLi/GouWuChe/DingDanXinXi', 'FZTVyWQ8', 'Biz', {
  id: 'FZTVyWQ8820c8f3',
  primary: ['FNUMBER'],
  sortFields: ['FGUID', 'FNUMBER', 'Ffreight', 'FcouponsMoney', 'FpointsDeduction', 'Fstate', 'Fmoney3', 'FDELETED'],
  fields: {
    FshopId: text('店铺ID', { required: true }), // one row for each shop of the order; FNUMBER and FshopId are the key of its lines
    Ffreight: double('运费', { default: { value: 0 } }),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100, { required: true }),
    Fcity: text('市', 100, { required: true }),
    Fcounty: text('区县', 200, { required: true }),
    Faddress: text('街道地址', 500, { required: true }),
    FaddressTag: text('地址标签'), // the address's Ftag
    Fdiscount: double('商品打折'),
    ForderMoney1: double('商品原金额'), // before discounts
    ForderMoney: double('商品金额'),
    FcouponsMoney: double('优惠金额', { default: { value: 0 } }), // taken off by the coupon
    FcouponsMoneyText: text('优惠券描述', 500), // the coupon's use instructions
    FpointsDeduction: double('积分抵扣', { default: { value: 0 } }), // points used, a multiple of 100
    FpointsDeductionText: text('积分抵扣描述'),
    Fmoney: double('需付款'), // to pay for the goods, after coupon and points
    Fmoney1: double('余额支付'), // part paid from the wallet balance
    Fmoney2: double('微信支付'), // part paid online
    Fmoney3: double('共优惠金额', { default: { value: 0 } }),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)', { default: { value: '1' } }),
    sql_djs: datetime('倒计时', 50, { fileType: 'sql' }), // when the order closes if nobody pays
    FpayNum: text('支付订单号'),
    FpayOrderJson: text('付款订单JSON', 2000), // pay order of an earlier attempt
    FdeliveryTimeStart: datetime('配送开始时间'),
    FdeliveryTimeEnd: datetime('配送结束时间'),
    FexpressNumber: text('快递号', 100),
    Fgift: bool('是否礼包'),
    FDELETED: bool('删除标识', { default: { value: 0 } }), // the default 0 is false
    SQ_DEFAULT: text('SQ_默认地址ID', { fileType: 'sql' }), // id of the member's default delivery address
    SQ_isPoints: bool('SQ_是否积分抵扣', { fileType: 'sql' }), // whether points can be used on the order
    FpointsMoney: double('积分抵扣金额'),
    Fremark: text('备注', 500),
    FGUID: text('订单GUID', { default: 'guid' }),
    FNUMBER: text('订单单号', { required: true, default: 'createNumber' }), // begins "DDDH"
    FcouponsId: text('优惠券ID'), // claim number of the coupon, its FreceivNum
    FcouponsType: text('优惠券类型'), // "代金券" or "折扣券"
    SQ_FbuyType: text('SQ_购买方式', { fileType: 'sql' }),
    Fmoney1_WQ: double('钱包余额'), // balance that can be paid with
    Ffreeze_WQ: bool('余额冻结'), // true while a card refund is under way
    FtradePwd_WQ: text('交易密码', 100),
    SYS_FOPERATOR_WQ: text('制单人'),
    Fid_SN: text('店铺ID'),
    Flogo_SN: text('店铺logo', 5000), // attachment reference
    Fname_SN: text('店铺名称'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});

/** 订单明细: the goods of CheckoutOrders */
export const CheckoutLines = entity('APP/DingDanGuanLi/GouWuChe/DingDanXinXi', 'WJfwTrSE', 'Biz', {
  id: 'WJfwTrSEb37e012',
  primary: [],
  sortFields: ['FGUID'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'FZTVyWQ8820c8f3',
    parentField: ['FNUMBER', 'FshopId'],
    selfField: ['FNUMBER', 'FshopId'],
  },
  fields: {
    FGUID: text('订单GUID', { default: 'guid' }),
    FNUMBER: text('订单单号', { required: true }),
    FshopId: text('店铺ID', { required: true }),
    FgoodsId: text('商品ID', { required: true }),
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // attachment reference of the pictures
    Fvideo: text('商品视频', 1000), // attachment reference
    Fweight: double('重量'),
    Famount: int('数量'), // quantity bought
    Fprice: double('单价'),
    Fmoney: double('价格'), // price charged
    Fdiscount: double('商品打折'),
    FexpressNumber: text('快递号', 100),
    FsourceProductId: text('来源商品ID'), // the goods that these were taken over from
    Fb2: bool('是否代发货'), // another party ships the goods
    SQ_FgoodsCategory: text('SQ_商品分类', { fileType: 'sql' }),
    SQ_Fimg: text('SQ_显示图片', { fileType: 'sql' }), // path of the picture
    FpromotionalPrice: double('促销价'),
    FcouponsNumber: text('优惠单号'),
    FcouponsMoney: text('优惠金额'), // a text here, a number in the order table
    Fid_RP: text('商品ID'),
    FshopId_RP: text('店铺ID'),
    Fstate_RP: text('状态'),
    Fmoney_RP: double('市场价'),
    Fprice_RP: double('单价'),
    Fcategory_RP: text('商品分类'),
    Fscore_RP: int('推荐分'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});
