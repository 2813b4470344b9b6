import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 商品评价: reviews that the member writes and has written */
export const MyReviews = entity('APP/DingDanGuanLi/DingDanPingJia/FaBiaoPingJia', 'JfSiKR5J', 'Biz', {
  id: 'JfSiKR5J2ae2d28',
  primary: ['FgoodsId', 'ForderNum', 'Ftype', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'Fhidden', 'SYS_FWRITETIME'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FshopId: text('店铺ID', { required: true }),
    FgoodsId: text('商品ID', { required: true }),
    ForderNum: text('订单单号', { required: true }),
    Ftype: text('评价类型', 500, { required: true }), // texts of the tags joined by ","
    Fscore: double('商品评价', { required: true }), // whole stars; 0 is a value
    Fimg: text('图片', 1000), // attachment reference
    Fcontent: text('评价内容', 1000, { required: true }), // at most 500 Chinese or 1000 Latin characters
    Fhidden: bool('是否隐藏'),
    FGUID_JI: text('订单GUID'),
    FNUMBER_JI: text('订单单号', { required: true }),
    FshopId_JI: text('店铺ID'),
    FgoodsId_JI: text('商品ID', { required: true }),
    FgoodsName_JI: text('商品名称', 500),
    Fimg_JI: text('商品图片', 2000), // attachment reference
    Fvideo_JI: text('商品视频', 1000),
    Fweight_JI: double('重量'),
    Famount_JI: int('数量'),
    Fprice_JI: double('单价'),
    Fmoney_JI: double('价格'),
    Fdiscount_JI: double('商品打折'),
    SYS_FOPERATOR_JI: text('制单人'),
    SYS_FOPERATORNAME_JI: text('制单人姓名', 100),
    SYS_FWRITETIME_JI: datetime('制单时间'),
    Fmoney_EE: double('需付款'),
    Fstate_EE: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    FNUMBER_EE: text('订单单号', { required: true }),
    FshopId_JU: text('店铺ID'),
    Fid_JU: text('商品ID'),
    FsubName_JU: text('商品副标题', 500),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
