import { audit, datetime, entity, fullAudit, int, joined, text } from '#/framework/data/entity';
import { article } from './ZiXunFenXiang';

/** 文章评论. Reading view of the article comments; NewComments writes them. */
export const ListedComments = entity('APP/ShouYe/JianKangZiXun_PingLun', 'BUwu8GWG', 'Biz', {
  primary: ['FGUID', 'Fid', 'Fauthor', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('编号'), // Likes have it as their Fid
    Fid: text('文章ID'), // Number of the article
    Fcontent: text('内容', 2000),
    Fauthor: text('文章作者'), // User id of the article's author
    Flocation: text('所在位置'), // The commenter's city
    Flikes: int('点赞次数'), // Stored counter; plsum_MO counts the likes
    ...joined('OC', article, { isOptional: true }),
    SYS_FOPERATOR_OC: text('制单人'),
    SYS_FOPERATORBZ_OC: text('制单岗位号'),
    SYS_FOPERATORNAME_OC: text('制单人姓名', 100),
    SYS_FWRITETIME_OC: datetime('制单时间'),
    fuserid_2K: text('用户Id,系统自动分配，主键', 30),
    fusername_2K: text('用户姓名', 30),
    fuserphoto_2K: text('用户头像附件', 200),
    plsum_MO: int('评论点赞数量', 21), // Likes of the comment; empty counts as 0
    Fid_MO: text('评论id'), // The comment that plsum_MO counts
    FGUID_BB: text('序号'),
    Fid_BB: text('数据ID'), // Has a value exactly when the signed-in member likes the comment
    Ftype_BB: text('类型'),
    SYS_FOPERATOR_BB: text('制单人'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});

/** 文章评论_保存. Writing view of the article comments. */
export const NewComments = entity('APP/ShouYe/JianKangZiXun_PingLun', 'BmmFI9SB', 'Biz', {
  primary: ['FGUID', 'Fid', 'Fauthor', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('编号', { default: 'createNumber' }), // Placeholder "NEW-YYMMDD-9999"; the server gives the number on saving
    Fid: text('文章ID', { required: true }), // Number of the article
    Fcontent: text('内容', 2000, { required: true }),
    Fauthor: text('文章作者', { required: true }), // User id of the article's author
    Flocation: text('所在位置'), // The commenter's city
    Flikes: int('点赞次数'),
    ...fullAudit,
  },
});
