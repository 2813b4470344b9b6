import { audit, entity, int, text } from '#/framework/data/entity';
import { article } from './ZiXunFenXiang';

/** 文章: members' articles, each as a whole; new ones are written here */
export const Articles = entity('APP/ShouYe/TouTiao', 'wLAFYOTO', 'Biz', {
  id: 'wLAFYOTOabb6e62',
  primary: ['FNUMBER', 'Ftitle', 'Ftype', 'SYS_FOPERATOR'],
  sortFields: ['FNUMBER', 'FDELETED', 'Fshow', 'SYS_FWRITETIME', 'SYS_FOPERATOR', 'FGUID'],
  fields: {
    ...article,
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('编号', { required: true, default: 'createNumber' }), // The server gives the number on saving. The Fid of likes and favourites
    sql_time: text('发布时间', { fileType: 'sql' }), // Publish time as shown
    cdion_fans: text('过滤关注人', { fileType: 'cdionParam' }), // No column: a condition on it (value "aaaa") keeps only articles of authors whom the signed-in user follows
    fuserid_OX: text('用户Id,系统自动分配，主键', 30),
    fusername_OX: text('用户姓名', 30),
    fuserphoto_OX: text('用户头像附件', 200),
    FGUID_NW: text('序号'),
    Fauthor_NW: text('文章作者'), // The followed author; present exactly when the signed-in user follows the author
    SYS_FOPERATOR_NW: text('制单人'),
    sum_UH: int('收藏数量', 21), // Absent, null or empty counts as 0
    Fid_UH: text('Fid'),
    wzsum_LB: int('文章点赞数量', 21), // Absent, null or empty counts as 0
    Fid_LB: text('文章id'),
    plsum_UC: int('评论数量', 21), // Absent, null or empty counts as 0
    Fid_UC: text('文章id'),
    FGUID_L6: text('序号'),
    Fid_L6: text('商品ID'), // A non-empty text exactly when the article is among the signed-in user's favourites
    Ftype_L6: text('类型'),
    FGUID_6D: text('序号'),
    Fid_6D: text('数据ID'), // A non-empty text exactly when the signed-in user likes the article
    Ftype_6D: text('类型'),
    FGUID_MU: text('序号'),
    Ftags_MU: text('会员标签', 100),
    SYS_FOPERATOR_MU: text('制单人'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME', 'SYS_FOPERATORNAME'),
  },
});
