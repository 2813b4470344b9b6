import { audit, entity, joined, text } from '#/framework/data/entity';
import { post } from './JianKangShengHuo_LieBiao';

/** 商品收藏. One row for each favourite, joined with its post. */
export const FavouritePosts = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_ShouCang', 'KrvvbVT7', 'Biz', {
  id: 'KrvvbVT76e777b3',
  primary: ['Fid', 'Ftype'],
  fields: {
    Fid: text('收藏ID', { required: true }), // The post number
    Ftype: text('类型', { required: true }),
    ...joined('VX', post),
    SQ_FWRITETIME: text('SQ_发布时间', { fileType: 'sql' }), // Publishing time as shown
    SQ_img: text('SQ_封面', { fileType: 'sql' }),
    ...audit('SYS_FWRITETIME'),
  },
});
