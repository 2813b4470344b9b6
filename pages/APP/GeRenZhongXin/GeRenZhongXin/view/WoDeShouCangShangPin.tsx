/*
 * Lists the favourites whose Ftype is 商品; the dataset's where clause picks them.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Favourites } from '../dataset/WoDeShouCang';
import { Goods, type FavouriteGoods } from './marked/Goods';

/** 我的收藏：商品 */
export default page({
  datasets: { MbDataSet_Sb7NsXN6: { model: Favourites, action: 'autoAction', where: { Ftype: '商品' }, follows: 'marks' } },
  pushes: { MbPushData_CJq7d81N: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }) },
  render: () => <MbListView dataset="MbDataSet_Sb7NsXN6" refreshable pagination item={Favourite} />,
});

/**
 * Goods gets only the name of the push, so it has to match the key under pushes above.
 */
const Favourite = (favourite: FavouriteGoods) => <Goods favourite={favourite} push="MbPushData_CJq7d81N" />;
