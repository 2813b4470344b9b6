import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** The member's coupons, one list for each state. */
const claimedCoupons = {
  primary: ['FreceivNum', 'FNUMBER', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    Fname: text('优惠券名称', 100),
    sql_YXQ: datetime('有效时间结束', 50, { fileType: 'sql' }), // end of validity
    Frule: text('领券规则', 500),
    FInstructions: text('使用说明', 500),
    Ftype: text('优惠券类型'), // "代金券" with an Famount, "折扣券" with an Fdiscount
    Famount: double('优惠券金额'),
    Fdiscount: double('优惠券折扣'),
    Flimit: bool('是否无限制'), // the label says the opposite: true means that a minimum spend applies
    Fuselimit: double('使用限制金额'),
    Fsued: bool('是否已使用'),
    FGUID: text('序号'),
    FreceivNum: text('领取单号'), // the claim number
    Fimg: text('优惠券图片', 1000),
    Fcategory: text('优惠券种类'),
    FNUMBER: text('优惠券单号', { required: true }), // the coupon number
    FstartTime: datetime('有效期开始'),
    FendTime: datetime('有效期结束'),
    FD1: datetime('使用时间'),
    FDELETED: bool('删除标识'),
    sql_yxks: datetime('有效时间开始', { fileType: 'sql' }),
    sql_time: datetime('当前时间', { fileType: 'sql' }),
    FshopId: text('所属店铺'),
    FgoodsCategory: text('所属商品类别'),
    FgoodsId: text('所属商品'),
    FnumberPurchase: int('限购次数'),
    FQuantity: int('优惠券数量'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
};

/** 过期用户优惠券: the member's coupons that have run out */
export const ExpiredCoupons = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'NHdpeNMA', 'Biz', {
  id: 'NHdpeNMAd020183',
  ...claimedCoupons,
});

/** 已过期统计, one row: how many have run out */
export const ExpiredCouponCount = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'Paa3hiQU', 'Sql', {
  id: 'Paa3hiQU39879f7',
  primary: [],
  fields: {
    number1: int('number1', 21), // number of the member's coupons in that state; one row
  },
});

/** 已使用统计, one row: how many have been used */
export const UsedCouponCount = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'VI1KS8PS', 'Sql', {
  id: 'VI1KS8PS0c54d0d',
  primary: [],
  fields: {
    number1: int('已使用数量', 21), // number of the member's coupons in that state; one row
  },
});

/** 已使用用户优惠券: the member's coupons that have been used */
export const UsedCoupons = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'mMdU1fRT', 'Biz', {
  id: 'mMdU1fRTa0724ab',
  ...claimedCoupons,
});

/** 未使用统计, one row: how many of the member's coupons are still good */
export const UnusedCouponCount = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'neX0C9GK', 'Sql', {
  id: 'neX0C9GKe176d0f',
  primary: [],
  fields: {
    number1: int('未使用数量', 21), // number of the member's coupons in that state; one row
  },
});

/** 用户优惠券: the member's coupons that are still good */
export const UnusedCoupons = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'umoncQOG', 'Biz', {
  id: 'umoncQOG00bf9e5',
  ...claimedCoupons,
});
