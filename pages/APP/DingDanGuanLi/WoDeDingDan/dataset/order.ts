import { bool, datetime, double, fullAudit, int, text } from '#/framework/data/entity';

/** The fields that every view of the orders shows. */
export const order = {
  FGUID: text('订单GUID'),
  FNUMBER: text('订单单号', { required: true }), // Begins "DDDH"
  Ffreight: double('运费'),
  Fconsignee: text('收货人'),
  Fphone: text('手机号'),
  Fprovince: text('省', 100),
  Fcity: text('市', 100),
  Fcounty: text('区县', 200),
  Faddress: text('街道地址', 500),
  Fdiscount: double('商品打折'), // Rate applied to the goods
  ForderMoney: double('商品金额'),
  ForderMoney1: double('商品原金额'), // Before discounts
  FcouponsMoney: double('优惠金额'),
  FcouponsMoneyText: text('优惠券描述'),
  FpointsDeduction: double('积分抵扣'),
  FpointsDeductionText: text('积分抵扣描述'),
  Fmoney: double('需付款'),
  Fmoney1: double('余额支付'),
  Fmoney2: double('微信支付'),
  FpayNum: text('支付订单号'),
  FpayOrderJson: text('付款订单JSON', 2000),
  FDELETED: bool('删除标识'), // By the member
};

/** One kind of goods in an order. */
export const orderLine = {
  FGUID: text('订单GUID'),
  FNUMBER: text('订单单号', { required: true }),
  FgoodsId: text('商品ID', { required: true }),
  FgoodsName: text('商品名称', 500),
  Fimg: text('商品图片', 2000),
  Fvideo: text('商品视频', 1000),
  Fweight: double('重量'), // In kg
  Famount: int('数量'),
  Fprice: double('单价'),
  Fmoney: double('价格'),
  Fdiscount: double('商品打折'),
};

/** The buyer's wallet, which comes along with an order. */
export const wallet = {
  FGUID: text('序号'),
  Fmoney1: double('钱包余额'),
  Fmoney2: double('累计充值'),
  Fmoney3: double('累计消费'),
  ForderCount: int('累计下单数'),
  Fmoney4: double('审核周期累计金额'),
  Fmoney5: double('本年度会员线上支付累计金额'),
  Fmoney6: double('本年度会员累计充值'),
  Fpoints: double('累计积分'),
  FmemberTime: datetime('会员开通时间'),
  Flevel: int('会员等级'), // 0 none, 1 白银会员, 2 黄金会员, 3 白金会员
  Fgift: int('已领取礼包'),
  FbankUserName: text('开户姓名', 100),
  FbankName: text('开户行名称', 200),
  FbankId: text('银行卡号'),
  FtradePwd: text('交易密码', 100),
  Ftags: text('会员标签', 100),
  Ffreeze: bool('余额冻结'),
  ...fullAudit,
  SYS_FOPERATOR: text('制单人', { required: true }),
};
