/*
 * Lists the shops found for a search word, one card per row of a data set whose Fname is declared
 * with the `like` operator. A word entered in the head goes to the imported `search`, together
 * with the page, while the list draws from the page's own data set. The button on a card pushes
 * the shop page.
 */
import { MbListView, type MbListViewItem } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { ShopCard } from '#/pages/shared/goods/ShopCard';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { open } from '#/pages/shared/server/open';
import { FoundShops } from '../dataset/DianPuSouSuo';
import handlers, { search } from '../func/DianPuSouSuoJieGuo';
import type { Told as ToldShop } from '../func/DianPuXiangQing';
import type { Results } from '../func/ShangPinSouSuoJieGuo';

/** 店铺搜索结果 */
export default page<Results>({
  handlers,
  datasets: { MbDataSet_bI95vVjZ: { model: FoundShops, fields: { Fname: { operate: 'like' } } } },
  pushes: { MbPushData_JtCYICpw: open('DianPuXiangQing', { unit: 'RP03nBlG' }) },

  // The head starts with the word pushed as `param`; without push data it gets undefined.
  render() {
    return (
      <>
        <SearchHead word={this.getPushCustomData()?.param} placeholder="请输入" onSearch={(word) => search(this, word)} />
        <MbListView dataset="MbDataSet_bI95vVjZ" refreshable pagination item={Found} />
      </>
    );
  },
});

const Found = ({ Fid, Fname, Fname_HK, SQ_FimgUrl }: RowOf<typeof FoundShops, 'Fid'>, { page }: MbListViewItem) => (
  <ShopCard
    FshopId={Fid}
    Fname={Fname}
    FcompanyName={Fname_HK}
    FimgUrl={SQ_FimgUrl}
    ButtonOnPress={() => page.MbPushData_JtCYICpw.push<ToldShop>({ shopId: Fid })}
  />
);
