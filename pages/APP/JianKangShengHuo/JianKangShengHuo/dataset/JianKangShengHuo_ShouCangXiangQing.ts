import { entity, text } from '#/framework/data/entity';
import { WholePosts as post } from './JianKangShengHuo_XiangQing';

/** 健康生活_详情: the same post, opened from the favourites. */
export const WholeFavouritePosts = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_ShouCangXiangQing', 'r2v0YqXK', 'Biz', {
  primary: ['Ftitle'],
  fields: {
    ...post.fields,
    FNUMBER_XK: text('FNUMBER_XK'), // The post number again: the Fid of favourites and comments
    FgoodsId_XK: text('FgoodsId_XK'), // The linked goods again
  },
});
