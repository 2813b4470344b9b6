import { datetime, entity, text } from '#/framework/data/entity';

/** 我的粉丝: who follows the member */
export const Fans = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeFenSi', 'P15La1U2', 'Biz', {
  primary: ['Fauthor', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    Fauthor: text('文章作者', { required: true }), // the member who is followed
    SYS_FOPERATOR: text('制单人', { required: true }), // the member who follows
    SYS_FOPERATORNAME: text('制单人姓名', 100),
    SYS_FWRITETIME: datetime('制单时间'),
    sql_Fb1: text('是否关注', { fileType: 'sql' }), // any text: the signed-in member follows this fan, too
    fuserid_5J: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername_5J: text('用户姓名', 30),
    fuserphoto_5J: text('用户头像附件', 200), // attachment reference
  },
});
