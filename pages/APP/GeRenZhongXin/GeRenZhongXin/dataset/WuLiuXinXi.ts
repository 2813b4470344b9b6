import { bool, datetime, double, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 订单表 */
export const VtuAalXH = entity('APP/GeRenZhongXin/GeRenZhongXin/WuLiuXinXi', 'VtuAalXH', 'Biz', {
  id: 'VtuAalXHf13945d',
  primary: ['FNUMBER'],
  returnTotal: true,
  fields: {
    FNUMBER: text('订单单号', { required: true }), // the order number
    Fstate: text('订单状态(0:取消,1:未付款,2:待收货,3:完成)'), // used by the default conditions only
    sql_state: text('状态', { fileType: 'sql' }), // state text, shown as sent; "已取消", "等待付款", "等待发货" and "已完成" have a colour of their own
    Fimg_TM: text('商品图片', 2000), // picture reference
    FgoodsName_TM: text('商品名称', 500),
    Fweight_TM: double('重量'),
    Fprice_TM: double('单价'),
    Famount_TM: int('数量'),
    FGUID: text('订单GUID'), // not shown; name, label and type as in the order record
    Ffreight: double('运费'), // not shown; name, label and type as in the order record
    Fconsignee: text('收货人'), // not shown; name, label and type as in the order record
    Fphone: text('手机号'), // not shown; name, label and type as in the order record
    Fprovince: text('省', 100), // not shown; name, label and type as in the order record
    Fcity: text('市', 100), // not shown; name, label and type as in the order record
    Fcounty: text('区县', 200), // not shown; name, label and type as in the order record
    Faddress: text('街道地址', 500), // not shown; name, label and type as in the order record
    FaddressTag: text('地址标签'), // not shown; name, label and type as in the order record
    FdeliveryTimeStart: datetime('配送开始时间'), // not shown; name, label and type as in the order record
    FdeliveryTimeEnd: datetime('配送结束时间'), // not shown; name, label and type as in the order record
    Fdiscount: double('商品打折'), // not shown; name, label and type as in the order record
    ForderMoney1: double('商品原金额'), // not shown; name, label and type as in the order record
    ForderMoney: double('商品金额'), // not shown; name, label and type as in the order record
    FcouponsMoney: double('优惠金额'), // not shown; name, label and type as in the order record
    FcouponsMoneyText: text('优惠券描述'), // not shown; name, label and type as in the order record
    FpointsDeduction: double('积分抵扣'), // not shown; name, label and type as in the order record
    FpointsDeductionText: text('积分抵扣描述'), // not shown; name, label and type as in the order record
    Fmoney: double('需付款'), // not shown; name, label and type as in the order record
    Fmoney1: double('余额支付'), // not shown; name, label and type as in the order record
    Fmoney2: double('微信支付'), // not shown; name, label and type as in the order record
    FpayNum: text('支付订单号'), // not shown; name, label and type as in the order record
    FpayOrderJson: text('付款订单JSON', 2000), // not shown; name, label and type as in the order record
    FDELETED: bool('删除标识'), // not shown; name, label and type as in the order record
    FGUID_TM: text('订单GUID'), // not shown; label and type as in the order line record
    FNUMBER_TM: text('订单单号'), // not shown; label and type as in the order line record
    FgoodsId_TM: text('商品ID'), // not shown; label and type as in the order line record
    Fvideo_TM: text('商品视频', 1000), // not shown; label and type as in the order line record
    Fmoney_TM: double('价格'), // not shown; label and type as in the order line record
    Fdiscount_TM: double('商品打折'), // not shown; label and type as in the order line record
    SYS_FOPERATOR_TM: text('制单人'), // not shown; name as in the order line record
    SYS_FOPERATORBZ_TM: text('制单岗位号'), // not shown; name as in the order line record
    SYS_FOPERATORNAME_TM: text('制单人姓名', 100), // not shown; name as in the order line record
    SYS_FAGENT_TM: text('代理人'), // not shown; name as in the order line record
    SYS_FAGENTBZ_TM: text('代理岗位号'), // not shown; name as in the order line record
    SYS_FAGENTNAME_TM: text('代理人姓名', 100), // not shown; name as in the order line record
    SYS_FORGID_TM: text('制单人部门ID'), // not shown; name as in the order line record
    SYS_FORGNAME_TM: text('制单人部门名称', 200), // not shown; name as in the order line record
    SYS_FCOMPANY_TM: text('公司ID', 100), // not shown; name as in the order line record
    SYS_FCOMPANYNAME_TM: text('公司名称', 100), // not shown; name as in the order line record
    SYS_FWRITETIME_TM: datetime('制单时间'), // not shown; name as in the order line record
    SYS_FEDITOR_TM: text('修改人'), // not shown; name as in the order line record
    SYS_FEDITORNAME_TM: text('修改人姓名'), // not shown; name as in the order line record
    SYS_FEDITTIME_TM: datetime('修改时间'), // not shown; name as in the order line record
    ...fullAudit,
  },
});
