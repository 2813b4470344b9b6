import { audit, entity, int, text } from '#/framework/data/entity';

/** 资讯分类: tabs over the articles */
export const ArticleCategories = entity('APP/ShouYe/ZiXunFenLei', 'xdF9C976', 'Biz', {
  id: 'xdF9C976d9cfd8b',
  primary: ['Fname'],
  fields: {
    FGUID: text('序号'),
    Fname: text('分类名称', { required: true }), // Equals the Ftype of the category's articles
    Fsort: int('排序'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
