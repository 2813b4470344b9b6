/*
 * Serves the reviews of goods and a summary of them, both drawn from the table `review` and both
 * leaving out hidden rows.
 */
import { CRWca3OI } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingJiaTongJi';
import { V0AxTX4R } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingLun';
import { view } from '#/server/core/view';

/**
 * A null in `hidden` counts as 0, so such a review is shown. The query around it has to call the
 * review `it`.
 */
const shown = 'not coalesce(it.hidden, 0)';

/** What buyers say about goods. Four stars and more are good. */
const figures = `select count(*) Fsum, round(coalesce(avg(it.stars >= 4), 0), 4) Frate,
    group_concat(nullif(it.tags, '')) Ftype
  from review it where it.goods = :FgoodsId and ${shown}`;

export const views = [
  view(V0AxTX4R, { all: 'review', '6E': 'author' }, {
    where: shown,
    columns: {
      SQ_Fscore: 'it.stars', SQ_Flocation: 'it.city', FshopId: '(select shop from goods where id = it.goods)',
    },
  }),
  view(CRWca3OI, { one: figures }, { parameters: { FgoodsId: '', FshopId: '' } }),
];
