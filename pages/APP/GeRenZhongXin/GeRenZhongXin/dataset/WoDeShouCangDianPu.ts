import { audit, entity, text } from '#/framework/data/entity';

/** 店铺收藏: shops among the member's favourites */
export const FavouriteShops = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeShouCangDianPu', 'HZLtwYWT', 'Biz', {
  id: 'HZLtwYWT2d25ba2',
  primary: ['Fid', 'Ftype'],
  returnTotal: true,
  fields: {
    Fid: text('商品ID', { required: true }), // the shop id
    Fname_0E: text('店铺名称'),
    Fname_FC: text('企业名称', 500),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // relative path of the shop picture
    FGUID: text('序号'),
    FshopId: text('店铺ID'),
    Ftype: text('类型', { required: true }),
    Fid_0E: text('店铺ID'),
    Flogo_0E: text('店铺logo', 5000),
    Fstate_0E: text('状态'),
    SYS_FCOMPANY_0E: text('公司ID', 100),
    FNUMBER_FC: text('企业编号', { required: true }),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
