import { bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 用户优惠券: the member's coupons that an order could use */
export const OrderCoupons = entity('APP/DingDanGuanLi/GouWuChe/YouHuiQuan_KeYongLieBiao', 'XXUMyaPI', 'Sql', {
  id: 'XXUMyaPIb63b200',
  primary: ['FGUID'],
  fields: {
    FreceivNum: text('领取单号'), // claim number: identifies the member's coupon
    FNUMBER: text('优惠券单号'),
    FGUID: text('FGUID'),
    Fimg: text('优惠券图片', 1000),
    Fcategory: text('优惠券种类'),
    Ftype: text('优惠券类型'), // "代金券" (cash coupon) or "折扣券" (discount coupon)
    Fname: text('优惠券名称', 100),
    Fuselimit: double('使用限制金额'), // of the order, when Flimit is true
    Flimit: bool('是否无限制'), // the label says the opposite: true means that a minimum spend applies
    Fsued: bool('是否已使用'),
    FstartTime: datetime('有效期开始', 19),
    FendTime: datetime('有效期结束', 19),
    Fdiscount: double('优惠券折扣'), // a fraction: 0.85 is 85折
    Famount: double('优惠券金额'), // face value of a cash coupon in yuan
    Frule: text('领券规则', 500),
    FInstructions: text('使用说明', 500),
    FD1: datetime('使用时间', 19),
    FDELETED: bool('删除标识'),
    sql_YXQ: text('sql_YXQ', 10), // last day of validity as a date text
    SQ_couponsMoney: int('SQ_优惠券金额', 1), // money that this coupon takes off this order: an amount, though declared as an integer of length 1
  },
});
