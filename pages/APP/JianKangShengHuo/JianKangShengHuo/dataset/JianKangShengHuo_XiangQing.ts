import { audit, bool, entity, int, longText, text } from '#/framework/data/entity';

/** 健康生活_详情 */
export const r2v0YqXK = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_XiangQing', 'r2v0YqXK', 'Biz', {
  id: 'r2v0YqXK39a03fa',
  primary: ['Ftitle'],
  fields: {
    FGUID: text('序号'),
    Ftitle: text('标题', 100, { required: true }),
    FcontentHtml: longText('内容'),
    Ftype: text('分类'),
    sql_img: text('图片', { fileType: 'sql' }), // Picture attachments of the banner
    Fimg: text('图片', 2000), // Not shown
    Fvideo: text('视频', 1000), // Video attachment, shown before the pictures
    FgoodsId: text('商品ID'), // Linked goods
    FNUMBER: text('编号', { required: true }), // The Fid of favourites, comments and the shared link
    Fimg1: text('缩略图片', 500), // Thumbnail of the share card
    Fid_UJ: text('商品ID', { required: true }),
    Fname_UJ: text('商品名称', 500),
    Fid_XI: text('收藏Id'),
    Ftype_XI: text('收藏类型'),
    sum_all_XI: int('收藏数量'),
    isCollected_XI: bool('是否已收藏'), // Whether the signed-in member has the post among the favourites
    comment_all_XI: int('评论数量'),
    ...audit('SYS_FWRITETIME'),
  },
});
