import { audit, bool, double, entity, text } from '#/framework/data/entity';

/** 商品评价: everybody's reviews of one of the goods */
export const GoodsReviews = entity('APP/ShouYe/ShangPinXiangQing_PingLun', 'V0AxTX4R', 'Biz', {
  id: 'V0AxTX4R1348f7d',
  primary: ['FgoodsId'],
  fields: {
    FgoodsId: text('商品ID', { required: true }),
    Ftype: text('评价类型'), // the review's tags, joined with ","
    Fscore: double('评价分数'),
    Fcontent: text('评价内容', 1000),
    SQ_FTIME: text('SQ_评价时间', { fileType: 'sql' }),
    Fimg: text('图片', 1000), // attachment reference of the pictures
    SQ_Fscore: text('SQ_评价分数', { fileType: 'sql' }), // stars
    SQ_Flocation: text('SQ_所在位置', { fileType: 'sql' }),
    Freply: text('回复内容', 1000), // the shop's reply
    Fhidden: bool('是否隐藏'),
    FshopId: text('店铺ID', { required: true }),
    fuserid_6E: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername_6E: text('用户姓名', 30), // the reviewer
    fuserphoto_6E: text('用户头像附件', 200), // attachment reference, bare path or web address
    ...audit('SYS_FOPERATOR'),
  },
});
