import { bool, double, entity, int, text } from '#/framework/data/entity';

/** 店铺详情: one shop on its page, one row for each of its banners */
export const WholeShops = entity('APP/ShouYe/DianPuXiangQing', 'O6gJ8tOI', 'Biz', {
  id: 'O6gJ8tOI0e4a044',
  primary: ['Fid'],
  fields: {
    Fid: text('店铺ID', { required: true }),
    Fname: text('店铺名称'),
    FstoreType: text('店铺规格'),
    Flogo: text('店铺logo', 5000), // attachment reference
    F3DModelID: text('3D模型ID'),
    Fcontent: text('店铺简介', 500),
    Furl_UQ: text('URL', 100), // address that a banner slide opens
    Fimg_UQ: text('图片', 1000), // attachment references of the banner pictures; one row for each banner item of the shop
    Fsort_UQ: int('排序'),
    Ftype_UQ: text('数据类型', { required: true }),
    Fshow_UQ: bool('是否显示'),
    FshopId_UQ: text('店铺ID', { required: true }),
    Fid_YI: text('ID', { required: true }),
    FshopId_YI: text('店铺ID'),
    SYS_FOPERATOR_YI: text('制单人', { required: true }),
    Ftype_YI: text('类型', { required: true }),
  },
});

/** 店铺商品: goods of one shop, with sales */
export const ShopGoods = entity('APP/ShouYe/DianPuXiangQing', 'QvZgZi1T', 'Biz', {
  id: 'QvZgZi1T414a740',
  primary: [],
  fields: {
    Fid: text('商品ID', { required: true }),
    FshopId: text('店铺ID', { required: true }),
    Fimg: text('商品图片', 2000),
    Fname: text('商品名称', 500),
    FsubName: text('商品副标题', 500),
    Fbrand: text('商品品牌'),
    Fprice: double('单价'), // the comparison price
    Fmoney: double('市场价'), // the selling price
    Fstate: text('状态'),
    Famount: int('上架数量'), // units on sale
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    SQ_Fsales: int('SQ_销量', { fileType: 'sql' }), // units sold
  },
});
