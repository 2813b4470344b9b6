import { audit, bool, entity, int, longText, text } from '#/framework/data/entity';

/** The fields that every view of the posts shows. */
export const post = {
  FGUID: text('序号'),
  Fimg: text('图片', 2000),
  Ftitle: text('标题', 100, { required: true }),
  FgoodsId: text('商品ID'),
  Ftype: text('分类'),
  FcontentHtml: longText('内容'),
  FNUMBER: text('编号', { required: true }), // The Fid of favourites
  Fimg1: text('缩略图片', 500),
};

/** 健康生活_列表: the mall's posts in their list */
export const ListedPosts = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_LieBiao', 'l92AwOVX', 'Biz', {
  id: 'l92AwOVX826e4e5',
  primary: ['Ftitle'],
  fields: {
    ...post,
    SQ_FWRITETIME: text('SQ_发布时间', { fileType: 'sql' }), // Publishing time as shown
    Frecommend: bool('是否推荐'),
    FdataType: text('数据类型'), // Name of the category
    SQ_img: text('SQ_封面', { fileType: 'sql' }),
    Fid_T7: text('收藏ID', { required: true }), // The signed-in member's favourite of this post: its FNUMBER, or empty
    Ftype_T7: text('类型', { required: true }),
    ...audit('SYS_FWRITETIME'),
  },
});

/** 健康分类: tabs over the posts */
export const PostCategories = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_LieBiao', 'rfVZK0SC', 'Biz', {
  id: 'rfVZK0SCe546275',
  primary: ['Fname'],
  fields: {
    FGUID: text('序号'),
    Fname: text('分类名称'), // Equals the FdataType of the category's posts
    Fsort: int('排序'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
