import { audit, bool, entity, int, longText, text } from '#/framework/data/entity';

/** 文章_推荐: articles as lists show them, with the beginning of their texts */
export const ArticleFeed = entity('APP/ShouYe/JianKangZiXun_TuiJian', 'meiRjQNY', 'Biz', {
  id: 'meiRjQNY0387ad3',
  primary: ['FNUMBER', 'Ftitle', 'Ftype', 'SYS_FOPERATOR'],
  sortFields: ['FNUMBER', 'FDELETED', 'Fshow', 'Flocation', 'SYS_FWRITETIME', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('编号', { required: true, default: 'createNumber' }), // Placeholder "NEW-YYMMDD-9999"; the server gives the article number on saving. The Fid of likes and favourites
    Ftitle: text('标题', 100, { required: true }),
    FcontentHtml: longText('内容'), // Plain text, the first 500 characters
    Ftype: text('分类', { required: true }), // Category by name
    Fimg: text('图片', 1000), // Attachment reference: name;size;path;;ext, entries joined by "|"
    Flocation: text('所在位置'), // The author's city
    Fshow: bool('是否显示'),
    FDELETED: bool('删除标识'),
    sql_time: text('发布时间', { fileType: 'sql' }), // Publish time as shown
    cdion_fans: text('过滤关注人', { fileType: 'cdionParam' }), // No column: a condition on it (value "aaaa") keeps only articles of authors whom the signed-in user follows
    fuserid_KP: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername_KP: text('用户姓名', 30),
    fuserphoto_KP: text('用户头像附件', 200),
    FGUID_LX: text('序号'),
    Fauthor_LX: text('文章作者', { required: true }), // The followed author; present exactly when the signed-in user follows the author
    SYS_FOPERATOR_LX: text('制单人', { required: true }),
    sum_DL: int('收藏数量', 21), // Absent, null or empty counts as 0
    Fid_DL: text('文章ID'),
    wzsum_WT: int('文章点赞数量', 21), // Absent, null or empty counts as 0
    Fid_WT: text('文章id'),
    SYS_FOPERATOR_WT: text('SYS_FOPERATOR'),
    plsum_BF: int('评论数量', 21), // Absent, null or empty counts as 0
    Fid_BF: text('文章id'),
    FGUID_1H: text('序号'),
    Fid_1H: text('商品ID', { required: true }), // A non-empty text exactly when the article is among the signed-in user's favourites
    Ftype_1H: text('类型', { required: true }),
    SYS_FOPERATOR_1H: text('制单人', { required: true }),
    FGUID_I6: text('序号'),
    Fid_I6: text('数据ID', { required: true }), // A non-empty text exactly when the signed-in user likes the article
    Ftype_I6: text('类型', { required: true }),
    SYS_FOPERATOR_I6: text('制单人', { required: true }),
    FGUID_TM: text('序号'),
    Ftags_TM: text('会员标签', 100),
    SYS_FOPERATOR_TM: text('制单人'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME', 'SYS_FOPERATORNAME'),
  },
});
