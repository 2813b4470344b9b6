import { audit, bool, entity, int, text } from '#/framework/data/entity';
import { post } from './JianKangShengHuo_LieBiao';

/** 健康生活_详情: one post on the whole screen */
export const WholePosts = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_XiangQing', 'r2v0YqXK', 'Biz', {
  id: 'r2v0YqXK39a03fa',
  primary: ['Ftitle'],
  fields: {
    ...post,
    sql_img: text('图片', { fileType: 'sql' }), // Attachment references
    Fvideo: text('视频', 1000),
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
