import { double, entity, int, text } from '#/framework/data/entity';

/** 日销售额: what a shop has sold between two days, by goods */
export const ShopSales = entity('APP/GeRenZhongXin/DianPuZhangFang/RiXiaoShouE', 'Gfm9188S', 'Sql', {
  id: 'Gfm9188Sb4e776b',
  primary: [],
  fields: {
    FshopId: text('店铺id'),
    Fimg: text('商品图片', 2000),
    FgoodsName: text('商品名称', 500),
    FgoodsId: text('商品id'),
    Fcount: int('商品数量', 21), // Quantity sold
    Fmoney: double('商品金额', 23), // Sales amount of the goods
    FsumMoney: double('商品总数', 92),
    FTIME1: text('开始时间', { fileType: 'userParam' }), // First day of the range
    FTIME2: text('结束时间', { fileType: 'userParam' }), // Last day of the range
    FshopId1: text('用户参数', { fileType: 'userParam' }), // The shop
  },
});
