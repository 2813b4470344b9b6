/*
 * Lists curated goods under banners of the type 臻选. `OfferList` draws each row through `Curated`,
 * which turns it into a goods line with the cart opened. The goods follow `cart`, the banners do
 * not.
 */
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { cardOf } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import { open } from '#/pages/shared/server/open';
import { Banners } from '../dataset/JianKangShangCheng';
import { CuratedGoods } from '../dataset/ZhenXuanLieBiao';
import handlers from '../func/ZhenXuanLieBiao';
import { OfferList } from './offers/OfferList';

/**
 * The fields are plain strings and have to exist in `CuratedGoods`.
 */
const columns = [{ label: '综合', field: 'Fsort' }, { label: '价格', field: 'Fmoney' }];

/** 甄选列表: the goods that the mall stands up for. */
export default page({
  handlers,
  datasets: {
    MbDataSet_ei5wMBeH: { model: CuratedGoods, action: 'autoAction', follows: 'cart' },
    MbDataSet_Msx5WfsE: { model: Banners, action: 'autoAction', where: { Ftype: '臻选' } },
  },
  pushes: { MbPushData_Abds9GwV: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }) },

  // `Curated` is declared further down, which works because it is read when the page renders.
  render: () => (
    <OfferList
      id="MbListView_q6HAMo8T"
      dataset="MbDataSet_ei5wMBeH"
      banners="MbDataSet_Msx5WfsE"
      name="Fname"
      columns={columns}
      item={Curated}
    />
  ),
});

/**
 * The spread comes first, so the props after it win over any of the same name from `cardOf`.
 */
const Curated = (goods: RowOf<typeof CuratedGoods, 'Fid' | 'FshopId'>) => (
  <Card dense listed>
    <GoodsLine {...cardOf(goods)} preText="优选价" OpenCart item={goods} />
  </Card>
);
