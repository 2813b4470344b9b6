/*
 * Lists the shops that the member has marked. Each row becomes a ShopCard, and a press opens that
 * shop's page.
 */
import { MbListView } from '#/framework/components';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import type { Told } from '#/pages/APP/ShouYe/func/DianPuXiangQing';
import { open } from '#/pages/shared/server/open';
import { ShopCard } from '#/pages/shared/goods/ShopCard';
import { FavouriteShops } from '../dataset/WoDeShouCangDianPu';

/** 我的收藏：店铺 */
export default page({
  datasets: { MbDataSet_TNtYePa5: { model: FavouriteShops, action: 'autoAction', follows: 'marks' } },
  pushes: { MbPushData_MGvwY0PP: open('DianPuXiangQing', { unit: 'bmYSo2sY' }) },
  render: () => <MbListView dataset="MbDataSet_TNtYePa5" refreshable pagination item={FavouriteShop} />,
});

/**
 * The item stands outside the page and has no `this`, so it takes the page from its second
 * argument. The card is marked as collected without asking the row, since the list holds
 * favourites only.
 */
const FavouriteShop = ({ Fid, Fname_0E, Fname_FC, SQ_FimgUrl }: RowOf<typeof FavouriteShops, 'Fid'>, { page }: MbListViewItem) => (
  <ShopCard
    FshopId={Fid}
    Fname={Fname_0E}
    FcompanyName={Fname_FC}
    FimgUrl={SQ_FimgUrl}
    OpenCollect
    isCollected
    OnPress={() => page.MbPushData_MGvwY0PP.push<Told>({ shopId: Fid })}
  />
);
