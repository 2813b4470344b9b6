import { bool, double, entity, int, longText, text } from '#/framework/data/entity';

/** 商品规格: specifications of one of the goods, name and value */
export const GoodsSpecs = entity('APP/ShouYe/ShangPinXiangQing', 'BP2L9jSN', 'Biz', {
  id: 'BP2L9jSNc8bda46',
  primary: [],
  relation: {
    type: 'ONE_MANY',
    parentId: 'jtySe78Defacacc',
    parentField: ['Fid'],
    selfField: ['Fid'],
  },
  fields: {
    Fid: text('商品ID', { required: true }), // the goods that the row belongs to
    Fname: text('规格名', { required: true }),
    Fvalue: text('规格值'),
    Fsort: int('排序'),
  },
});

/** SQ_购物车数量, one row with the number on the cart's tab */
export const CartCount = entity('APP/ShouYe/ShangPinXiangQing', 'eeXryPKI', 'Sql', {
  id: 'eeXryPKI0a65058',
  primary: ['id'],
  fields: {
    FSUM: double('购物车数量', 32), // sum of the amounts of the signed-in user's cart lines; 0 or no row when the cart is empty
    id: int('id', 1),
  },
});

/** 服务说明: what the shop promises with one of the goods */
export const GoodsServices = entity('APP/ShouYe/ShangPinXiangQing', 'jRfQAbG7', 'Biz', {
  id: 'jRfQAbG73462ca0',
  primary: ['Fname', 'Fid'],
  fields: {
    Fname: text('服务类型', 100, { required: true }),
    Fnote: text('说明', 2000),
    Fid: text('商品ID', { required: true }),
  },
});

/** 商品详情: one of the goods on its page */
export const WholeGoods = entity('APP/ShouYe/ShangPinXiangQing', 'jtySe78D', 'Biz', {
  id: 'jtySe78Defacacc',
  primary: [],
  fields: {
    FshopId: text('店铺ID', { required: true }),
    Fid: text('商品ID', { required: true }),
    Fname: text('商品名称', 500),
    Fcategory: text('商品分类'),
    Fmoney: double('市场价'), // the selling price
    FsubName: text('商品副标题', 500),
    Fimg: text('商品图片', 2000), // attachment reference of the pictures
    Ftag: text('标签', 500),
    Ffreight: bool('是否免运费'),
    FcontentHtml: longText('商品介绍'), // introduction as rich text
    Fdiscount: text('优惠方式'),
    SQ_Fscore: text('SQ_评分', { fileType: 'sql' }),
    Fvideo: text('商品视频', 1000),
    Fstock: double('库存'),
    Famount: int('上架数量'), // units on sale
    sql_operator: text('当前操作者', { fileType: 'sql' }),
    Fstate: text('状态'), // "已上架" on the shelf, "已下架" off it
    Funit: text('单位'),
    SQ_FCOUNT: int('SQ_商品数量', 50, { fileType: 'sql' }),
    Fimg1: text('商品缩略图', 2000), // attachment reference of the thumbnail
    SQ_Fimg: text('SQ_商品图片', { fileType: 'sql' }), // path of the picture
    FdeliveryPeriod: text('发货期'),
    FexpressNote: text('快递备注', 500),
    FexpressAmount: double('运费金额'),
    SQ_freight: text('运费', { fileType: 'sql' }), // "免运费" or an amount
    Fprice: double('单价'), // the comparison price
    FsourceUrl: text('溯源URL', 200), // address of the traceability page; empty: no such page
    FGUID_OY: text('序号'),
    FshopId_OY: text('店铺ID', { required: true }),
    FgoodsId_OY: text('商品ID', { required: true }),
    Famount_OY: int('购物车数量'), // units of this goods in the signed-in user's cart
    Fmoney_OY: double('金额'),
    Fmoney1_OY: double('原价'),
    SYS_FOPERATOR_OY: text('制单人', { required: true }),
    SYS_FOPERATORBZ_OY: text('制单岗位号'),
    SYS_FOPERATORNAME_OY: text('制单人姓名', 100),
    SYS_FOPERATOR_S3: text('制单人', { required: true }),
    Fid_S3: text('商品ID', { required: true }), // present: the signed-in user has this goods among the favourites
    FshopId_S3: text('店铺ID'),
    Flevel_WM: int('会员级别', 11), // member level of the signed-in user
    Fdiscount_WM: double('会员折扣', 22), // discount factor of the signed-in user
    SYS_FOPERATOR_WM: text('用户ID'),
    Flogo_VQ: text('店铺logo', 5000),
    Fid_VQ: text('店铺ID', { required: true }),
    Fname_VQ: text('店铺名称'),
    FgoodsId_QI: text('商品ID'),
    FpromotionPrice_QI: double('促销价'), // 0: no promotion
  },
});
