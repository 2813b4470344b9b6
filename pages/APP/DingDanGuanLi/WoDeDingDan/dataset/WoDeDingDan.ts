import { audit, bool, datetime, double, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 订单表 */
export const gN6ib4TS = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan', 'gN6ib4TS', 'Biz', {
  id: 'gN6ib4TSaf9e37b',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }), // order number, begins "DDDH"; joins the goods lines
    FshopId: text('店铺ID', { required: true }),
    Ffreight: double('运费'),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    Fdiscount: double('商品打折'), // discount rate applied to the goods
    ForderMoney: double('商品金额'),
    FcouponsMoney: double('优惠金额'),
    FcouponsMoneyText: text('优惠券描述'),
    FpointsDeduction: double('积分抵扣'),
    FpointsDeductionText: text('积分抵扣描述'),
    Fmoney: double('需付款'),
    Fmoney1: double('余额支付'),
    Fmoney2: double('微信支付'),
    FpayNum: text('支付订单号'),
    FpayOrderJson: text('付款订单JSON', 2000),
    ForderMoney1: double('商品原金额'), // goods amount before discounts
    FDELETED: bool('删除标识'), // deleted by the member; lists show rows where it is 0
    sqlFstate: text('状态', { fileType: 'sql' }), // display text of the state; pages test "已取消", "等待付款", "等待发货", "等待收货", "已完成" and "退款成功"
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成,5:后台取消,6:售后)'), // state code as a digit text; 7 (refunded) occurs as well; pages compare it as number or text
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
    SQ_Fmoney: text('SQ_需付款', { fileType: 'sql' }), // amount to pay as number text, empty counts as 0; the lists show it as the order total
    sql_djs: datetime('倒计时', 50, { fileType: 'sql' }), // deadline after which an unpaid order is cancelled; compared as date-time text with the phone's current time
    sql_over: text('倒计时是否结束', { fileType: 'sql' }),
    FsourceNum: text('营销来源单号'), // number of the marketing record the order came from
    sql_yxtype: text('营销类型', 8, { fileType: 'sql' }), // "TGFB" shows the badge picture orderTg.png
    FGUID_AK: text('订单售后GUID', { required: true }),
    FDDH_AK: text('订单号', { required: true }),
    FSTATE_AK: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'),
    FGUID_GB: text('序号'),
    Fmoney1_GB: double('钱包余额'),
    Fmoney2_GB: double('累计充值'),
    Fmoney3_GB: double('累计消费'),
    ForderCount_GB: int('累计下单数'),
    Fmoney4_GB: double('审核周期累计金额'),
    Fmoney5_GB: double('本年度会员线上支付累计金额'),
    Fmoney6_GB: double('本年度会员累计充值'),
    Fpoints_GB: double('累计积分'),
    FmemberTime_GB: datetime('会员开通时间'),
    Flevel_GB: int('会员等级'), // 0 none, 1 白银会员, 2 黄金会员, 3 白金会员
    Fgift_GB: int('已领取礼包'),
    FbankUserName_GB: text('开户姓名', 100),
    FbankName_GB: text('开户行名称', 200),
    FbankId_GB: text('银行卡号'),
    FtradePwd_GB: text('交易密码', 100),
    Ftags_GB: text('会员标签', 100),
    Ffreeze_GB: bool('余额冻结'),
    SYS_FOPERATOR_GB: text('制单人', { required: true }),
    SYS_FOPERATORBZ_GB: text('制单岗位号'),
    SYS_FOPERATORNAME_GB: text('制单人姓名', 100),
    SYS_FAGENT_GB: text('代理人'),
    SYS_FAGENTBZ_GB: text('代理岗位号'),
    SYS_FAGENTNAME_GB: text('代理人姓名', 100),
    SYS_FORGID_GB: text('制单人部门ID'),
    SYS_FORGNAME_GB: text('制单人部门名称', 200),
    SYS_FCOMPANY_GB: text('公司ID', 100),
    SYS_FCOMPANYNAME_GB: text('公司名称', 100),
    SYS_FWRITETIME_GB: datetime('制单时间'),
    SYS_FEDITOR_GB: text('修改人'),
    SYS_FEDITORNAME_GB: text('修改人姓名'),
    SYS_FEDITTIME_GB: datetime('修改时间'),
    Fid_PQ: text('店铺ID', { required: true }),
    Fname_PQ: text('店铺名称'),
    Flogo_PQ: text('店铺logo', 5000),
    ...fullAudit,
  },
});

/** 订单明细 */
export const oE3iEHHF = entity('APP/DingDanGuanLi/WoDeDingDan/WoDeDingDan', 'oE3iEHHF', 'Biz', {
  id: 'oE3iEHHFe6d8660',
  primary: ['FNUMBER', 'FgoodsId'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'gN6ib4TSaf9e37b',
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
    Fweight: double('重量'), // kg
    Famount: int('数量'),
    Fprice: double('单价'),
    Fmoney: double('价格'),
    Fdiscount: double('商品打折'),
    sqlFstate1: text('状态', { fileType: 'sql' }), // state code: "2", "3" and "4" hide the shelf veil over the picture on the all-orders tab
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }),
    SQ_FgoodsMoney: text('SQ_需付款/已付款', { fileType: 'sql' }), // line amount to pay or paid, as number text; empty counts as 0
    FNUMBER_JO: text('订单单号', { required: true }),
    Fstate_JO: text('订单状态(0:取消,1:未付款,2:待收货,3:完成)'), // state of the line's order; a tap on the line on the all-orders tab is routed by it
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
    Fstock_WS: int('上架数量', 50, { fileType: 'sql' }), // quantity on the shelf; empty counts as 0, 0 or less hides "再次购买"
    Fcategory_WS: text('商品分类'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
