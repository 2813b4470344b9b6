import { double, entity, int, text } from '#/framework/data/entity';

/** 商品分类-商品列表: goods of the chosen category */
export const CategoryGoods = entity('APP/ShouYe/ShangPinFenLei_ShangPinLieBiao', 'yyqoSIAF', 'Biz', {
  id: 'yyqoSIAFee8d772',
  primary: ['FshopId', 'Fid'],
  fields: {
    FshopId: text('店铺ID', { required: true }),
    Fid: text('商品ID', { required: true }),
    Fname: text('商品名称', 500),
    FsubName: text('商品副标题', 500),
    Fcategory: text('商品分类'),
    Fimg: text('商品图片', 2000),
    Fmoney: double('市场价'), // the selling price
    Fstate: text('状态'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    Famount: int('上架数量'), // units on sale
    Fprice: double('单价'), // the comparison price
    Fsort: int('排序'),
    SQ_Fsort: text('SQ_排序字段（用于去除Fsort为null/0数据的影响）', { fileType: 'sql' }),
    Fscore: int('推荐分'),
    FshopId_YO: text('店铺ID', { required: true }),
    FgoodsId_YO: text('商品ID', { required: true }),
    SYS_FOPERATOR_YO: text('制单人', { required: true }),
    SQ_Famount: text('SQ_购物车数量', { fileType: 'sql' }), // units of this goods in the signed-in user's cart
  },
});
