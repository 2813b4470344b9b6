/*
 * Lists the group buys that are running now, under banners of the type 团购. `running` narrows the
 * query and `OfferList` draws the rows through `GroupBuyCard`. The moment in the filter is a
 * function, so it need not be fixed when the module loads.
 */
import { DateFunc } from '#/framework/core/values/DateFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Banners } from '../dataset/JianKangShangCheng';
import { GroupBuys } from '../dataset/TuanGouLieBiao';
import type { GroupBuy } from '../func/groupBuy';
import handlers from '../func/TuanGouLieBiao';
import { GroupBuyCard } from './offers/GroupBuyCard';
import { OfferList } from './offers/OfferList';

/**
 * `Ftime1` is the end of a group buy, not its start.
 */
const columns = [{ label: '综合', field: 'Fsort_JO' }, { label: '价格', field: 'Fmoney' }, { label: '团购时间', field: 'Ftime1' }];

/** Group buys that have begun, and are not over at the moment of asking. */
const running = {
  queryCdions: {
    join: 'and',
    items: [{ name: 'Ftime', sign: 'lteq' }, { name: 'Ftime1', sign: 'gteq' }].map((side) => ({
      ...side, value: () => DateFunc.now(), dataType: 'dbDatetime',
    })),
  },
};

/** 团购列表 */
export default page({
  handlers,
  datasets: {
    MbDataSet_ei5wMBeH: {
      model: GroupBuys,
      action: 'autoAction',
      defaultCdions: running,
      follows: 'orders',
      // The same field bounds the filter above. A group buy from 10:00 to 14:00 passes at 12:00,
      // and still at 14:00 sharp, as both bounds are inclusive.
      ends: ({ Ftime1 }: GroupBuy) => Ftime1,
    },
    MbDataSet_Msx5WfsE: { model: Banners, action: 'autoAction', where: { Ftype: '团购' } },
  },
  pushes: {
    MbPushData_hKGqqRiR: open('TiJiaoDingDan'),
    MbPushData_k2XU42ly: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }),
  },

  // The dataset names are plain strings and must match the keys declared above.
  render: () => (
    <OfferList
      id="MbListView_Tulokcoh"
      dataset="MbDataSet_ei5wMBeH"
      banners="MbDataSet_Msx5WfsE"
      name="Fname_JO"
      columns={columns}
      item={GroupBuyCard}
    />
  ),
});
