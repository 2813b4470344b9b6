import { audit, bool, double, entity, int, longText, text } from '#/framework/data/entity';

/** 访问足迹查询: goods that the member has looked at, by day */
export const VisitedGoods = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeZuJi', 'X5eiVPUU', 'Sql', {
  id: 'X5eiVPUUe4e7957',
  primary: ['FGUID'],
  fields: {
    sql_tian: text('天', 2), // day label of at most two characters
    Fid: text('商品id'),
    FshopId: text('店铺id'),
    Fname_GO: text('商品名称', 500),
    FsubName_GO: text('商品副标题', 500),
    Fmoney_GO: double('市场价'), // the selling price
    Famount_GO: int('上架数量'),
    Funit_GO: text('单位'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // relative path of the goods picture
    FGUID: text('序号'),
    Ftype: text('类型'),
    FDELETE: int('删除标识'),
    FGUID_GO: text('序号'),
    FshopId_GO: text('店铺ID'),
    Fid_GO: text('商品ID'),
    Fbrand_GO: text('商品品牌'),
    Fcategory_GO: text('商品分类'),
    Fimg_GO: text('商品图片', 2000),
    Fvideo_GO: text('商品视频', 1000),
    Fstock_GO: double('库存'),
    Fweight_GO: double('重量'),
    Fprice_GO: double('单价'),
    Ftag_GO: text('标签', 500),
    FcontentHtml_GO: longText('商品介绍'),
    Ffreight_GO: bool('是否免运费'),
    Fstate_GO: text('状态'),
    Fdiscount_GO: text('优惠方式'),
    Fnote_GO: text('备注', 500),
    SYS_FOPERATOR_GO: text('制单人'),
    SYS_FOPERATORNAME_GO: text('制单人姓名', 100),
    FDELETE_GO: int('删除标识'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
