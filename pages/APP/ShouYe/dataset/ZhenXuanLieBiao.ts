import { double, entity, int, text } from '#/framework/data/entity';

/** 甄选列表: the mall's own selection */
export const CuratedGoods = entity('APP/ShouYe/ZhenXuanLieBiao', 'M1u9r5JO', 'Biz', {
  id: 'M1u9r5JO7e66ae0',
  primary: ['FshopId', 'Fid'],
  fields: {
    FshopId: text('店铺ID'),
    Fid: text('商品ID'),
    Fname: text('商品名称', 500),
    FsubName: text('商品副标题', 500),
    Fcategory: text('商品分类'),
    Fimg: text('商品图片', 2000),
    Fmoney: double('市场价'), // The selling price
    Fstate: text('状态'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // Path of the picture
    Famount: int('上架数量'), // Units on sale
    Fprice: double('单价'), // The comparison price
    Fsort: int('排序'),
    SQ_Fsort: text('SQ_排序字段（用于去除Fsort为null/0数据的影响）', { fileType: 'sql' }),
    Fweight: double('重量'),
    Fstock: double('库存'),
    Fscore: int('推荐分'), // Above 0: "臻选"
    Funit: text('单位'),
    FshopId_9I: text('店铺ID', { required: true }), // `_9I`: the member's cart line with these goods
    FgoodsId_9I: text('商品ID', { required: true }),
    SYS_FOPERATOR_9I: text('制单人', { required: true }),
    SQ_Famount: text('SQ_购物车数量', { fileType: 'sql' }), // Quantity of the goods in the signed-in member's cart
  },
});
