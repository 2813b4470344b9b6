/*
 * Shows a searchable, sortable, paged list whose data sets are named by the caller and looked up
 * on the current page. The list and the order bar share one data set, so a search or a new order
 * shows in the same rows. The banner has a data set of its own.
 */
import type { ReactNode } from 'react';
import { MbListView, MbOrderBar } from '#/framework/components';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { Collection } from '#/framework/data/Collection';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { membersOf, usePage } from '#/framework/runtime/page/holder';
import { Gallery } from '#/pages/shared/layout/Gallery';
import { SearchHead } from '#/pages/shared/layout/SearchHead';

interface OfferListProps {
  id?: string;
  dataset: string;
  banners: string;
  /** The field that is searched. */
  name: string;
  columns: { label: string; field: string }[];
  item: (offer: any, row: MbListViewItem) => ReactNode;
}

/** A list of offers below its banner. Members can search it by the goods' name, and sort it. */
export function OfferList({ id, dataset, banners, name, columns, item }: OfferListProps) {
  // The names are only known at run time, hence the computed keys; the page must hold both data
  // sets.
  const { [dataset]: offers, [banners]: pictures }: Record<string, Collection> = membersOf(usePage());

  // An empty word adds no condition, so clearing the box brings back the full list. The orders of
  // the last question are passed on, or a search would lose the chosen sorting.
  const search = (word: string) => {
    const where = new Where();
    if (word) where.like(name, word);
    return offers.load(new Params({ where, orders: offers.question?.orders }));
  };

  // The banner keeps its place while its pictures are being asked for, and goes away if none come.
  return (
    <>
      <SearchHead placeholder="输入商品名称" title="搜索商品" onSearch={(word) => search(word.trim())} />
      <MbListView
        id={id}
        dataset={dataset}
        refreshable
        pagination
        header={
          <>
            {(pictures.data.length > 0 || pictures.standing === 'asked') && (
              <Gallery dataset={banners} playInterval={6000} style={{ aspectRatio: 1.95 }} />
            )}
            <MbOrderBar columns={columns} dataset={dataset} />
          </>
        }
        item={item}
      />
    </>
  );
}
