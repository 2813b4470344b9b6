import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 购物车总计, one row with what the ticked lines cost, before and after discount */
export const CartSum = entity('APP/DingDanGuanLi/GouWuChe/GouWuChe', 'UhrK8qXV', 'Sql', {
  id: 'UhrK8qXVc9f85f1',
  primary: ['SYS_FOPERATOR'],
  fields: {
    FAMOUNT: double('合计'), // money of the selected goods
    FORIGINALAMOUNT: double('原合计'), // total before discount
    FCOUNT: int('商品数量'), // units of the selected goods
    DISCOUNTMONEY: double('折扣金额'),
    Fdiscount: double('会员折扣'),
    SYS_FOPERATOR: text('用户ID', { default: 'userId' }),
  },
});

/** SQ_购物车_店铺: shops in the cart; the cart's lines come nested in them */
export const CartShops = entity('APP/DingDanGuanLi/GouWuChe/GouWuChe', 'b91YgOGT', 'Sql', {
  id: 'b91YgOGT0d04aaf',
  primary: ['FshopId'],
  fields: {
    FshopId: text('店铺ID'),
    Fname: text('店铺名称'),
    FshopCheck: int('店铺是否选中', 1), // whether the whole shop is selected
    SYS_FWRITETIME: datetime('店铺被加入购物车时间', { default: 'now' }), // when the shop entered the cart
    minTime: datetime('minTime'),
    ...audit('SYS_FOPERATOR'),
  },
  children: {
    lUH2GkSF: {
      FGUID: text('序号'), // unique within the cart
      FgoodsId: text('商品ID'),
      FshopId: text('店铺ID'),
      Famount: int('数量'), // units in the cart
      Fcheck: bool('是否选中'),
      Fstate_D1: text('状态'), // "已上架" means on the shelf
      Famount_D1: int('上架数量'), // absent counts as 0
      Fmoney_D1: double('市场价'), // unit price
      Fname_D1: text('商品名称', 500),
      Fimg_D1: text('商品图片', 2000), // attachment reference
      Flevel_NM: int('会员级别'), // 0 or absent: no member
      Fdiscount_NM: double('会员折扣'), // discount factor; absent: 1
      FshopId_D1: text('店铺ID'), // empty or absent when the goods is no longer in the shop
      Fid_D1: text('商品ID'), // empty or absent when the goods is no longer in the shop
    },
  },
});
