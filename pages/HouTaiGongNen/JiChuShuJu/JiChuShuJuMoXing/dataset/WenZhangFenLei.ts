import { entity, text } from '#/framework/data/entity';

/** WenZhangFenLei: the categories again, where an article's form looks them up */
export const ArticleTypes = entity('HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/WenZhangFenLei', 'qmLGetXZ', 'Biz', {
  primary: ['Fname'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    Fname: text('分类名称', { required: true }), // Goes into an article's Ftype
  },
});
