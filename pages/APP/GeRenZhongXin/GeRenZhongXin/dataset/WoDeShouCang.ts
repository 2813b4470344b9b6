import { audit, bool, double, entity, int, longText, text } from '#/framework/data/entity';

/** 商品收藏: the member's favourites of all kinds, joined with goods and article */
export const Favourites = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeShouCang', 'QjrDdtDU', 'Biz', {
  id: 'QjrDdtDU4346a8e',
  primary: ['Fid', 'Ftype'],
  returnTotal: true,
  fields: {
    Fid: text('商品ID', { required: true }), // id of the marked goods, shop, article or post
    Ftype: text('类型', { required: true }), // "商品", "店铺", "文章" or "健康生活"
    FshopId: text('店铺ID'),
    Fname_UI: text('商品名称', 500),
    FsubName_UI: text('商品副标题', 500),
    Fmoney_UI: double('市场价'), // the selling price
    Famount_UI: int('上架数量'),
    Funit_UI: text('单位'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // relative path of the goods picture
    FGUID: text('序号'),
    sql_zkj: text('折扣价', { fileType: 'sql' }),
    sql_dzj: text('打折价', { fileType: 'sql' }),
    Flevel_GT: int('会员级别'),
    Fdiscount_GT: double('会员折扣'),
    SYS_FOPERATOR_GT: text('用户ID'),
    Fbrand_UI: text('商品品牌'),
    Fcategory_UI: text('商品分类'),
    Fimg_UI: text('商品图片', 2000),
    Fvideo_UI: text('商品视频', 1000),
    Fstock_UI: double('库存'),
    Fweight_UI: double('重量'),
    Ftag_UI: text('标签', 500),
    FcontentHtml_UI: longText('商品介绍'),
    Ffreight_UI: bool('是否免运费'),
    Fstate_UI: text('状态'),
    Fdiscount_UI: text('优惠方式'),
    Fnote_UI: text('备注', 500),
    FDELETE_UI: int('删除标识'),
    FshopId_UI: text('店铺ID'),
    SYS_FOPERATOR_UI: text('制单人'),
    SYS_FOPERATORNAME_UI: text('制单人姓名', 100),
    sql_FBSJ: text('发布时间', { fileType: 'sql' }),
    wzsum_AL: int('文章点赞数量', 21),
    plsum_KC: int('评论数量', 21),
    sum_RF: int('收藏数量', 21),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
