import { bool, datetime, double, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 订单物流 */
export const Zy1501US = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'Zy1501US', 'Biz', {
  id: 'Zy1501US0481a65',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }), // order number
    Ffreight: double('运费'),
    Fconsignee: text('收货人'),
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('街道地址', 500),
    Fdiscount: double('商品打折'),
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
    FDELETED: bool('删除标识'),
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'),
    FdeliveryTimeEnd: datetime('配送结束时间'),
    ForderMoney1: double('商品原金额'), // goods amount before discounts
    Fmoney3: double('共优惠金额'),
    FexpressNumber: text('快递号', 100),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    FGUID_NH: text('FGUID', { required: true }),
    FNUMBER_NH: text('单号'),
    Fconsignee_NH: text('收货人', { required: true }),
    Fprovince_NH: text('省', 100),
    Fcity_NH: text('市', 100),
    Fcounty_NH: text('区县', 200),
    Fphone_NH: text('手机号', { required: true }),
    Faddress_NH: text('详细地址', 200),
    Fgender_NH: text('性别'),
    Ftag_NH: text('标签'),
    Fdefault_NH: bool('是否默认'),
    Fsort_NH: int('排序'),
    SYS_FOPERATOR_NH: text('制单人', { required: true }),
    SYS_FOPERATORBZ_NH: text('制单岗位号'),
    SYS_FOPERATORNAME_NH: text('制单人姓名', 100),
    SYS_FAGENT_NH: text('代理人'),
    SYS_FAGENTBZ_NH: text('代理岗位号'),
    SYS_FAGENTNAME_NH: text('代理人姓名', 100),
    SYS_FORGID_NH: text('制单人部门ID'),
    SYS_FORGNAME_NH: text('制单人部门名称', 200),
    SYS_FCOMPANY_NH: text('公司ID', 100),
    SYS_FCOMPANYNAME_NH: text('公司名称', 100),
    SYS_FWRITETIME_NH: datetime('制单时间'),
    SYS_FEDITOR_NH: text('修改人'),
    SYS_FEDITORNAME_NH: text('修改人姓名'),
    SYS_FEDITTIME_NH: datetime('修改时间'),
    ...fullAudit,
  },
});

/** SQ_物流统计 */
export const s4sFrjDP = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 's4sFrjDP', 'Sql', {
  id: 's4sFrjDP71753e3',
  primary: ['FEXPRESSNUMBER'],
  fields: {
    FNUMBER: text('订单编号'),
    FEXPRESSNUMBER: text('物流单号', 100), // express number of the package
    FCOUNT: int('统计数量', 21),
    UP_FNUMBER: text('用户参数_订单单号', { fileType: 'userParam' }), // parameter of the query: the order number, given as a condition of this name
  },
});

/** 物流订单明细 */
export const swVGfEYY = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'swVGfEYY', 'Biz', {
  id: 'swVGfEYYa1b23bd',
  primary: ['FNUMBER', 'FgoodsId'],
  fields: {
    FGUID: text('订单GUID'),
    FNUMBER: text('订单单号', { required: true }),
    FgoodsId: text('商品ID', { required: true, redundant: true }),
    FgoodsName: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // picture reference
    Fvideo: text('商品视频', 1000),
    Fweight: double('重量'), // kg
    Famount: int('数量'),
    Fprice: double('单价'),
    Fmoney: double('价格'),
    Fdiscount: double('商品打折'),
    FexpressNumber: text('快递号', 100),
    ...fullAudit,
  },
});

/** 物流跟踪 */
export const vtlK2qKK = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'vtlK2qKK', 'Sql', {
  id: 'vtlK2qKK8ea2c50',
  primary: ['Ftime'],
  fields: {
    Fnumber: text('快递号'), // the query condition
    Flogo: text('快递公司logo'), // picture of the carrier
    Fname: text('快递名称'),
    Ftime: text('时间'),
    Ftime1: text('时间文本'), // title of the event
    Fstatus: text('状态信息'), // shown under the title when not empty
    Fdeliverystatus: text('状态'),
  },
});
