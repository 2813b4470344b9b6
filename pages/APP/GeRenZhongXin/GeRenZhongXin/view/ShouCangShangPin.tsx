/*
 * Lists the member's favourites whose Ftype is 商品. The dataset follows 'marks', and Goods draws
 * each record.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Favourites } from '../dataset/WoDeShouCang';
import { Goods, type FavouriteGoods } from './marked/Goods';

/** 商品收藏: the same goods as in 我的收藏, on a page of their own. */
export default page({
  datasets: { MbDataSet_UtmqQsHM: { model: Favourites, action: 'autoAction', where: { Ftype: '商品' }, follows: 'marks' } },
  pushes: { MbPushData_HQR7QJLL: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }) },
  render: () => (
    <>
      <MbNavigationBar title="商品收藏" />
      <MbListView dataset="MbDataSet_UtmqQsHM" refreshable pagination item={Favourite} />
    </>
  ),
});

/**
 * Wraps Goods to add this page's push, since the list passes a record and not a push name. The
 * string must match the key in pushes.
 */
const Favourite = (favourite: FavouriteGoods) => <Goods favourite={favourite} push="MbPushData_HQR7QJLL" />;
