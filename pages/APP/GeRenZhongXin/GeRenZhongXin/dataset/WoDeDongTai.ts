import { bool, datetime, entity, int, longText, text } from '#/framework/data/entity';

/** 文章: the member's own articles */
export const MyArticles = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeDongTai', 'lHo1YTOS', 'Biz', {
  primary: ['FNUMBER', 'Ftitle', 'Ftype', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('编号'),
    Ftitle: text('标题', 100),
    FcontentHtml: longText('内容'), // plain text, the first 500 characters
    Ftype: text('分类'),
    Fimg: text('图片', 1000), // attachment reference "name;size;path;mime;", entries joined by "|"
    Flocation: text('所在位置'),
    Fshow: bool('是否显示'),
    Ftop: bool('是否置顶'),
    FDELETED: bool('删除标识'),
    SYS_FOPERATOR: text('制单人'),
    SYS_FOPERATORNAME: text('制单人姓名', 100),
    SYS_FWRITETIME: datetime('制单时间'),
    sql_time: datetime('发布时间', { fileType: 'sql' }),
    wzsum_SH: int('文章点赞数量'), // empty counts as 0
    Fid_SH: text('文章id'),
    SYS_FOPERATOR_SH: text('SYS_FOPERATOR'),
  },
});
