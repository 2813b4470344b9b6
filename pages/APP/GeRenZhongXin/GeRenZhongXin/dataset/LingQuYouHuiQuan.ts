import { bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 领取优惠券: coupons that can be claimed */
export const CouponOffers = entity('APP/GeRenZhongXin/GeRenZhongXin/LingQuYouHuiQuan', 'AlvcVV6P', 'Sql', {
  id: 'AlvcVV6Pd504c21',
  primary: ['FNUMBER'],
  returnTotal: true,
  fields: {
    FNUMBER: text('优惠券编号'),
    Fname: text('名称', 100),
    Ftype: text('类型'), // "代金券" with an Famount, "折扣券" with an Fdiscount
    Flimit: bool('是否限制'), // true: a minimum spend applies
    Fuselimit: double('限制金额'),
    Fdiscount: double('折扣'), // a fraction: 0.85 is 85折
    Famount: double('金额'),
    FQuantity: int('数量'),
    FstartTime: datetime('开始时间', 19),
    FendTime: datetime('结束时间', 19),
    FlimitTime: text('使用有效期', 21),
    Frule: text('规则', 500),
    FInstructions: text('说明', 500),
    Fcategory: text('种类'),
    Fimg: text('图片', 1000),
    FshopId: text('店铺id'),
    FgoodsCategory: text('商品分类'),
    FgoodsId: text('商品id'),
    FnumberPurchase: int('限购次数'),
  },
});
