import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 过期用户优惠券 */
export const NHdpeNMA = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'NHdpeNMA', 'Biz', {
  id: 'NHdpeNMAd020183',
  primary: ['FreceivNum', 'FNUMBER', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    Fname: text('优惠券名称', 100),
    sql_YXQ: datetime('有效时间结束', 50, { fileType: 'sql' }), // end of validity
    Frule: text('领券规则', 500),
    FInstructions: text('使用说明', 500),
    Ftype: text('优惠券类型'), // "代金券" shows Famount, "折扣券" shows Fdiscount
    Famount: double('优惠券金额'),
    Fdiscount: double('优惠券折扣'),
    Flimit: bool('是否无限制'), // the label says the opposite: true means that a minimum spend applies
    Fuselimit: double('使用限制金额'),
    Fsued: bool('是否已使用'),
    FGUID: text('序号'), // not shown; type as in the coupon record
    FreceivNum: text('领取单号'), // the claim number; type as in the coupon record
    Fimg: text('优惠券图片', 1000), // not shown; type as in the coupon record
    Fcategory: text('优惠券种类'), // not shown; type as in the coupon record
    FNUMBER: text('优惠券单号', { required: true }), // the coupon number; type as in the coupon record
    FstartTime: datetime('有效期开始'), // not shown; type as in the coupon record
    FendTime: datetime('有效期结束'), // not shown; type as in the coupon record
    FD1: datetime('使用时间'), // not shown; type as in the coupon record
    FDELETED: bool('删除标识'), // not shown; type as in the coupon record
    sql_yxks: datetime('有效时间开始', { fileType: 'sql' }), // not shown; type as sql_YXQ
    sql_time: datetime('当前时间', { fileType: 'sql' }), // not shown; type as sql_YXQ
    FshopId: text('所属店铺'), // not shown; type as in the coupon record
    FgoodsCategory: text('所属商品类别'), // not shown; type as in the coupon record
    FgoodsId: text('所属商品'), // not shown; type as in the coupon record
    FnumberPurchase: int('限购次数'), // not shown; type as in the coupon record
    FQuantity: int('优惠券数量'), // not shown; type as in the coupon record
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});

/** 已过期统计 */
export const Paa3hiQU = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'Paa3hiQU', 'Sql', {
  id: 'Paa3hiQU39879f7',
  primary: [],
  fields: {
    number1: int('number1', 21), // number of the member's coupons in that state; one row
  },
});

/** 已使用统计 */
export const VI1KS8PS = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'VI1KS8PS', 'Sql', {
  id: 'VI1KS8PS0c54d0d',
  primary: [],
  fields: {
    number1: int('已使用数量', 21), // number of the member's coupons in that state; one row
  },
});

/** 已使用用户优惠券 */
export const mMdU1fRT = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'mMdU1fRT', 'Biz', {
  id: 'mMdU1fRTa0724ab',
  primary: ['FreceivNum', 'FNUMBER', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    Fname: text('优惠券名称', 100),
    sql_YXQ: datetime('有效时间结束', 50, { fileType: 'sql' }), // end of validity
    Frule: text('领券规则', 500),
    FInstructions: text('使用说明', 500),
    Ftype: text('优惠券类型'), // "代金券" shows Famount, "折扣券" shows Fdiscount
    Famount: double('优惠券金额'),
    Fdiscount: double('优惠券折扣'),
    Flimit: bool('是否无限制'), // the label says the opposite: true means that a minimum spend applies
    Fuselimit: double('使用限制金额'),
    Fsued: bool('是否已使用'),
    FGUID: text('序号'), // not shown; type as in the coupon record
    FreceivNum: text('领取单号'), // the claim number; type as in the coupon record
    Fimg: text('优惠券图片', 1000), // not shown; type as in the coupon record
    Fcategory: text('优惠券种类'), // not shown; type as in the coupon record
    FNUMBER: text('优惠券单号', { required: true }), // the coupon number; type as in the coupon record
    FstartTime: datetime('有效期开始'), // not shown; type as in the coupon record
    FendTime: datetime('有效期结束'), // not shown; type as in the coupon record
    FD1: datetime('使用时间'), // not shown; type as in the coupon record
    FDELETED: bool('删除标识'), // not shown; type as in the coupon record
    sql_yxks: datetime('有效时间开始', { fileType: 'sql' }), // not shown; type as sql_YXQ
    sql_time: datetime('当前时间', { fileType: 'sql' }), // not shown; type as sql_YXQ
    FshopId: text('所属店铺'), // not shown; type as in the coupon record
    FgoodsCategory: text('所属商品类别'), // not shown; type as in the coupon record
    FgoodsId: text('所属商品'), // not shown; type as in the coupon record
    FnumberPurchase: int('限购次数'), // not shown; type as in the coupon record
    FQuantity: int('优惠券数量'), // not shown; type as in the coupon record
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});

/** 未使用统计 */
export const neX0C9GK = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'neX0C9GK', 'Sql', {
  id: 'neX0C9GKe176d0f',
  primary: [],
  fields: {
    number1: int('未使用数量', 21), // number of the member's coupons in that state; one row
  },
});

/** 用户优惠券 */
export const umoncQOG = entity('APP/GeRenZhongXin/GeRenZhongXin/YouHui', 'umoncQOG', 'Biz', {
  id: 'umoncQOG00bf9e5',
  primary: ['FreceivNum', 'FNUMBER', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    Fname: text('优惠券名称', 100),
    sql_YXQ: datetime('有效时间结束', 50, { fileType: 'sql' }), // end of validity
    Frule: text('领券规则', 500),
    FInstructions: text('使用说明', 500),
    Ftype: text('优惠券类型'), // "代金券" shows Famount, "折扣券" shows Fdiscount
    Famount: double('优惠券金额'),
    Fdiscount: double('优惠券折扣'),
    Flimit: bool('是否无限制'), // the label says the opposite: true means that a minimum spend applies
    Fuselimit: double('使用限制金额'),
    Fsued: bool('是否已使用'),
    FGUID: text('序号'), // not shown; type as in the coupon record
    FreceivNum: text('领取单号'), // the claim number; type as in the coupon record
    Fimg: text('优惠券图片', 1000), // not shown; type as in the coupon record
    Fcategory: text('优惠券种类'), // not shown; type as in the coupon record
    FNUMBER: text('优惠券单号', { required: true }), // the coupon number; type as in the coupon record
    FstartTime: datetime('有效期开始'), // not shown; type as in the coupon record
    FendTime: datetime('有效期结束'), // not shown; type as in the coupon record
    FD1: datetime('使用时间'), // not shown; type as in the coupon record
    FDELETED: bool('删除标识'), // not shown; type as in the coupon record
    sql_yxks: datetime('有效时间开始', { fileType: 'sql' }), // not shown; type as sql_YXQ
    sql_time: datetime('当前时间', { fileType: 'sql' }), // not shown; type as sql_YXQ
    FshopId: text('所属店铺'), // not shown; type as in the coupon record
    FgoodsCategory: text('所属商品类别'), // not shown; type as in the coupon record
    FgoodsId: text('所属商品'), // not shown; type as in the coupon record
    FnumberPurchase: int('限购次数'), // not shown; type as in the coupon record
    FQuantity: int('优惠券数量'), // not shown; type as in the coupon record
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});
