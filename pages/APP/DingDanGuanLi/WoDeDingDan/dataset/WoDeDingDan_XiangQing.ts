import { bool, datetime, double, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 订单表 */
export const W2EygGOR = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan_XiangQing', 'W2EygGOR', 'Biz', {
  id: 'W2EygGORdaef5f6',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }), // order number, begins "DDDH"
    FshopId: text('店铺ID', { required: true }),
    Ffreight: double('运费'),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    Fdiscount: double('商品打折'),
    ForderMoney: double('商品金额'),
    FcouponsMoney: double('优惠金额'), // empty is shown as 0
    FcouponsMoneyText: text('优惠券描述'),
    FpointsDeduction: double('积分抵扣'), // money deducted by points; empty is shown as 0
    FpointsDeductionText: text('积分抵扣描述'),
    Fmoney: double('需付款'),
    Fmoney1: double('余额支付'),
    Fmoney2: double('微信支付'),
    FpayNum: text('支付订单号'),
    FpayOrderJson: text('付款订单JSON', 2000),
    FDELETED: bool('删除标识'),
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'), // shown as the time of shipment
    FdeliveryTimeEnd: datetime('配送结束时间'),
    ForderMoney1: double('商品原金额'), // goods amount before discounts
    Fmoney3: double('共优惠金额'),
    FexpressNumber: text('快递号', 100),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    FpayType: text('支付方式'),
    java_payType: text('支付方式', { fileType: 'virtual' }), // display text of the payment method, filled by the server; no column of its own
    Fgift: bool('是否礼包'), // the order is a gift-package order
    FtradingTime: datetime('成交时间'), // shown as the time of payment
    FpointsMoney: double('积分抵扣金额'),
    FgiftNumber: text('礼包领取单号'),
    FcancelNote: text('取消原因', 500),
    ID: text('ID', { fileType: 'sql' }), // identifier computed by the server
    SQ_SHXX: text('收货信息', { fileType: 'sql' }), // delivery information as one text
    DISCOUNTMONEY: text('折扣金额', { fileType: 'sql' }), // number text
    SQ_Fmoney: text('SQ_需付款', { fileType: 'sql' }), // amount to pay as text; the pages show this one
    Fremark: text('备注', 500),
    FcouponsId: text('优惠券ID'),
    sql_djs: text('倒计时', { fileType: 'sql' }), // deadline at which an unpaid order closes, a date-time text
    sql_over: text('到计时是否结束', { fileType: 'sql' }), // "1" while the close count-down runs, "0" once it has run out
    FGUID_8Y: text('FGUID'),
    FNUMBER_8Y: text('单号'),
    Fconsignee_8Y: text('收货人'),
    Fprovince_8Y: text('省', 100),
    Fcity_8Y: text('市', 100),
    Fcounty_8Y: text('区县', 200),
    Fphone_8Y: text('手机号'),
    Faddress_8Y: text('详细地址', 200),
    Fgender_8Y: text('性别'),
    Ftag_8Y: text('标签'), // shown as the address tag on the to-pay detail
    Fdefault_8Y: bool('是否默认'),
    Fsort_8Y: int('排序'),
    SYS_FOPERATOR_8Y: text('制单人'),
    SYS_FOPERATORBZ_8Y: text('制单岗位号'),
    SYS_FOPERATORNAME_8Y: text('制单人姓名', 100),
    SYS_FAGENT_8Y: text('代理人'),
    SYS_FAGENTBZ_8Y: text('代理岗位号'),
    SYS_FAGENTNAME_8Y: text('代理人姓名', 100),
    SYS_FORGID_8Y: text('制单人部门ID'),
    SYS_FORGNAME_8Y: text('制单人部门名称', 200),
    SYS_FCOMPANY_8Y: text('公司ID', 100),
    SYS_FCOMPANYNAME_8Y: text('公司名称', 100),
    SYS_FWRITETIME_8Y: datetime('制单时间'),
    SYS_FEDITOR_8Y: text('修改人'),
    SYS_FEDITORNAME_8Y: text('修改人姓名'),
    SYS_FEDITTIME_8Y: datetime('修改时间'),
    FGUID_GY: text('序号'),
    Fmoney1_GY: double('钱包余额'),
    Fmoney2_GY: double('累计充值'),
    Fmoney3_GY: double('累计消费'),
    ForderCount_GY: int('累计下单数'),
    Fmoney4_GY: double('审核周期累计金额'),
    Fmoney5_GY: double('本年度会员线上支付累计金额'),
    Fmoney6_GY: double('本年度会员累计充值'),
    Fpoints_GY: double('累计积分'),
    FmemberTime_GY: datetime('会员开通时间'),
    Flevel_GY: int('会员等级'), // 0 none, 1 白银会员, 2 黄金会员, 3 白金会员
    Fgift_GY: int('已领取礼包'),
    FbankUserName_GY: text('开户姓名', 100),
    FbankName_GY: text('开户行名称', 200),
    FbankId_GY: text('银行卡号'),
    FtradePwd_GY: text('交易密码', 100),
    Ftags_GY: text('会员标签', 100),
    Ffreeze_GY: bool('余额冻结'),
    SYS_FOPERATOR_GY: text('制单人'),
    SYS_FOPERATORBZ_GY: text('制单岗位号'),
    SYS_FOPERATORNAME_GY: text('制单人姓名', 100),
    SYS_FAGENT_GY: text('代理人'),
    SYS_FAGENTBZ_GY: text('代理岗位号'),
    SYS_FAGENTNAME_GY: text('代理人姓名', 100),
    SYS_FORGID_GY: text('制单人部门ID'),
    SYS_FORGNAME_GY: text('制单人部门名称', 200),
    SYS_FCOMPANY_GY: text('公司ID', 100),
    SYS_FCOMPANYNAME_GY: text('公司名称', 100),
    SYS_FWRITETIME_GY: datetime('制单时间'),
    SYS_FEDITOR_GY: text('修改人'),
    SYS_FEDITORNAME_GY: text('修改人姓名'),
    SYS_FEDITTIME_GY: datetime('修改时间'),
    FGUID_IO: text('订单售后GUID'),
    FDDH_IO: text('订单号'),
    FSTATE_IO: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'), // one of the five texts of the label, empty when the order has no after-sales case
    Fname_TO: text('优惠券名称', 100),
    FreceivNum_TO: text('领取单号', { required: true }), // empty when the order used no coupon: being required, it then stops every save of a changed order
    Fid_M4: text('店铺ID', { required: true }), // empty when the shop record is missing: being required, it then stops every save of a changed order
    Fname_M4: text('店铺名称'),
    Flogo_M4: text('店铺logo', 5000), // picture reference
    ...fullAudit,
  },
});

/** 订单明细 */
export const aJmv1jN2 = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan_XiangQing', 'aJmv1jN2', 'Biz', {
  id: 'aJmv1jN2e187d01',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'W2EygGORdaef5f6',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }),
    FshopId: text('店铺ID', { required: true }),
    FgoodsId: text('商品ID', { required: true, redundant: true }),
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // picture reference
    Fvideo: text('商品视频', 1000),
    Fweight: double('重量'), // kg
    Famount: int('数量'),
    Fprice: double('单价'),
    Fmoney: double('价格'),
    Fdiscount: double('商品打折'),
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
    Fstock_RT: text('上架数量', { fileType: 'sql' }), // quantity on sale, a number as text; empty counts as 0, 0 or less hides "再次购买"
    Fcategory_RT: text('商品分类'),
    ...fullAudit,
  },
});
