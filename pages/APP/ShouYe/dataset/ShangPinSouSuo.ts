import { audit, double, entity, int, text } from '#/framework/data/entity';

/** 商品搜索_商品列表: goods by score, what a search finds, and recommendations */
export const FoundGoods = entity('APP/ShouYe/ShangPinSouSuo', 'SlBqR41U', 'Biz', {
  id: 'SlBqR41U413c740',
  primary: [],
  fields: {
    FshopId: text('店铺ID', { required: true }),
    Fid: text('商品ID', { required: true }),
    Fimg: text('商品图片', 2000),
    Fname: text('商品名称', 500),
    FsubName: text('商品副标题', 500),
    Ftag: text('标签', 500),
    Fprice: double('单价'), // the comparison price
    Fweight: double('重量'),
    Fmoney: double('市场价'), // the selling price
    Fstock: double('库存'),
    sql_operator: text('当前操作者', { fileType: 'sql' }),
    SQ_last: int('上次输入数量', 50, { fileType: 'sql' }),
    Funit: text('单位'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    Famount: int('上架数量'), // units on sale
    Fsort: int('排序'),
    SQ_Fsort: text('SQ_排序字段（用于去除Fsort为null/0数据的影响）', { fileType: 'sql' }),
    Fscore: int('推荐分'), // above 0: "臻选"
    FGUID_GX: text('序号'),
    FgoodsId_GX: text('商品ID', { required: true }),
    FshopId_GX: text('店铺ID', { required: true }),
    Famount_GX: int('购物车数量'),
    Fmoney_GX: double('金额'),
    Fmoney1_GX: double('原价'),
    SYS_FOPERATOR_GX: text('制单人', { required: true }),
    SYS_FOPERATORBZ_GX: text('制单岗位号'),
    SYS_FOPERATORNAME_GX: text('制单人姓名', 100),
    Flevel_DN: int('会员级别', 11),
    Fdiscount_DN: double('会员折扣', 22),
    SYS_FOPERATOR_DN: text('用户ID'),
    Famount_DN: int('每月领取', 11),
    Fid_LT: text('店铺ID', { required: true }),
    Fname_LT: text('店铺名称'),
    ...audit('SYS_FWRITETIME'),
  },
});
