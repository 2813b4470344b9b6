import { bool, entity, fullAudit, longText, text } from '#/framework/data/entity';

/** The fields that every view of the articles shows. */
export const article = {
  FGUID: text('序号'),
  FNUMBER: text('编号', { required: true }),
  Ftitle: text('标题', 100, { required: true }),
  FcontentHtml: longText('内容'),
  Ftype: text('分类', { required: true }),
  Fimg: text('图片', 1000),
  Flocation: text('所在位置'),
  Fshow: bool('是否显示'),
  Ftop: bool('是否置顶'),
  FDELETED: bool('删除标识'),
};

/** 文章. The plain article, without joined fields. */
export const PlainArticles = entity('APP/ShouYe/ZiXunFenXiang', 'CRe4160V', 'Biz', {
  id: 'CRe4160V01eebb3',
  primary: ['FNUMBER', 'Ftitle', 'Ftype', 'SYS_FOPERATOR'],
  fields: {
    ...article,
    ...fullAudit,
  },
});
