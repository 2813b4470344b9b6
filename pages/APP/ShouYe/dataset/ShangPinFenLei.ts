import { entity, text } from '#/framework/data/entity';

/** 商品分类一级分类: first-level categories, the second level nested */
export const CategoryTree = entity('APP/ShouYe/ShangPinFenLei', 'JmBx3SUC', 'Biz', {
  id: 'JmBx3SUC7fea623',
  primary: ['Fid', 'Fpid'],
  fields: {
    Fid: text('分类ID', { required: true }),
    Fpid: text('分类父ID', { required: true }),
    Fname: text('分类名称', 200),
    Ficon: text('图标', 500), // attachment reference: the third ";" part is the picture path
    Fstate: text('状态'),
  },
  children: {
    T6I8oUGA: {
      Fid: text('分类ID'),
      Fname: text('分类名称', 200),
    },
  },
});
