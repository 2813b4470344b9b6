import { audit, entity, int, text } from '#/framework/data/entity';

/** 健康生活_评论: comments on a post, read and written */
export const PostComments = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_PingLun', 'bKmqfWKS', 'Biz', {
  primary: ['FGUID', 'Fid'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('编号', { default: 'createNumber' }), // The Fid of likes
    Fid: text('文章ID', { required: true }), // FNUMBER of the post commented on
    Fpid: text('回复ID'), // Comment replied to; "-1" for a comment on the post
    Fcontent: text('内容', 2000, { required: true }),
    Fimg: text('评论图片', 500), // Attachment reference name;size;path;mime, or empty
    Flocation: text('所在位置'), // City, or empty
    Flikes: int('点赞次数'),
    SQ_FWRITETIME: text('SQ_评论时间', { fileType: 'sql' }), // Comment time as shown
    FGUID_SI: text('序号'),
    Fid_SI: text('数据ID'), // Has a value exactly when the signed-in member likes the comment
    Ftype_SI: text('类型'),
    SYS_FOPERATOR_SI: text('制单人'),
    fuserid_QR: text('用户Id,系统自动分配，主键', 30),
    fuserphoto_QR: text('用户头像附件', 200), // Avatar: attachment reference or path
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
