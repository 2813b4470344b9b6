import { audit, double, entity, int, text } from '#/framework/data/entity';

/** 商品分类: first-level categories with icons */
export const TopCategories = entity('APP/ShouYe/JianKangShangCheng_ShangPinLieBiao', 'DLU8QwXS', 'Biz', {
  id: 'DLU8QwXS0ae129d',
  primary: ['Fid'],
  fields: {
    Fid: text('分类ID', { required: true }),
    Fname: text('分类名称', 200),
    Fstate: text('状态'),
    Ficon: text('图标', 500), // attachment reference of the icon: the third ";" part is the picture path
  },
});

/** 健康商城_商品列表: goods on the home page, with cart, shop and promotion */
export const MallGoods = entity('APP/ShouYe/JianKangShangCheng_ShangPinLieBiao', 'GI1o53TD', 'Biz', {
  id: 'GI1o53TD89ee1b1',
  primary: [],
  fields: {
    FshopId: text('店铺ID', { required: true }),
    Fid: text('商品ID', { required: true }),
    Fimg: text('商品图片', 2000),
    F3DModelID: text('模型ID'),
    Fname: text('商品名称', 500),
    Fcategory: text('商品分类'),
    Fbrand: text('商品品牌'),
    Fprice: double('单价'),
    Fmoney: double('市场价'),
    Ftag: text('标签', 500),
    Fweight: double('重量'),
    FDELETE: int('删除标识'),
    Fstate: text('状态'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    Famount: int('上架数量'), // units on sale
    FsubName: text('商品副标题', 500),
    cdion_category: text('条件字段', { fileType: 'cdionParam' }), // not a column: a query carries the chosen category's Fid here and asks for that category's goods
    Fsort: double('排序'),
    SQ_Fsort: text('SQ_排序字段（用于去除Fsort为null/0数据的影响）', { fileType: 'sql' }),
    FGUID_IU: text('序号'),
    FshopId_IU: text('店铺ID', { required: true }),
    FgoodsId_IU: text('商品ID', { required: true }),
    Famount_IU: int('购物车数量'), // units of this goods in the signed-in user's cart
    Fmoney_IU: double('金额'),
    Fmoney1_IU: double('原价'),
    SYS_FOPERATOR_IU: text('制单人', { required: true }),
    SYS_FOPERATORBZ_IU: text('制单岗位号'),
    SYS_FOPERATORNAME_IU: text('制单人姓名', 100),
    Fid_KT: text('店铺ID', { required: true }),
    Fname_KT: text('店铺名称'),
    FgoodsId_DA: text('商品ID'),
    FpromotionPrice_DA: double('促销价'),
    ...audit('SYS_FWRITETIME'),
  },
});
