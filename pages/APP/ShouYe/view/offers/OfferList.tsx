import { useState } from 'react';
import { faintColor, lineColor } from '#/app/colors';
import { MbBanner, MbListView, SortBar } from '#/framework/components';
import { ordersOf, type Sort } from '#/framework/components/bar/SortBar';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { SearchHead } from '../search/SearchHead';

interface OfferListProps {
  id?: string;
  dataset: string;
  banners: string;
  /** The field that is searched. */
  name: string;
  columns: { label: string; field: string }[];
  item: (offer: any, row: MbListViewItem) => React.ReactNode;
}

/** One kind of offers below its banner: searched by the goods' name, and sorted. */
export function OfferList({ id, dataset, banners, name, columns, item }: OfferListProps) {
  const page = usePage();
  const { data: pictures, standing } = membersOf(page)[banners];
  const [{ word, sort }, setAsked] = useState<{ word: string; sort?: Sort }>({ word: '' });

  const ask = (asked: { word: string; sort?: Sort }) => {
    setAsked(asked);
    const where = new Where();
    if (asked.word) where._addLike(name, asked.word);
    membersOf(page)[dataset].load(new Params({ where, orders: ordersOf(asked.sort) })).catch(() => {});
  };

  return (
    <>
      <SearchHead placeholder="输入商品名称" title="搜索商品" onSearch={(sought) => ask({ word: sought.trim(), sort })} />
      <MbListView
        id={id}
        dataset={dataset}
        refreshable
        pagination
        header={
          <>
            {(pictures.length > 0 || standing === 'asked') && (
              <MbBanner
                dataset={banners}
                bannerImage="Fimg"
                playInterval={6000}
                showImageViewer
                activeColor={faintColor}
                normalColor={lineColor}
                style={{ height: 'auto', aspectRatio: 1.95 }}
              />
            )}
            <SortBar columns={columns} sort={sort} onChange={(chosen) => ask({ word, sort: chosen })} />
          </>
        }
        item={item}
      />
    </>
  );
}
