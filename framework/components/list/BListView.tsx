import { createRef, type ComponentProps, type ReactNode } from 'react';
import { Card } from '#/framework/components/box/Card';
import { MbListView } from '#/framework/components/list/MbListView';
import { t } from '#/framework/core/i18n';
import { Control } from '#/framework/runtime/page/Control';

interface DeliveredPage {
  pageNum?: number;
  data: any[];
  pageSize?: number;
}

type ListOptions = Pick<
  ComponentProps<typeof MbListView>,
  | 'numColumns'
  | 'header'
  | 'separatorView'
  | 'keyboardDismissMode'
  | 'style'
  | 'contentContainerStyle'
  | 'renderEmptyView'
>;

interface BListViewProps extends ListOptions {
  /** All rows at once … */
  dataSource?: any[];
  /** … or a page of them, to be handed to `deliver`. */
  getData?: (page: number, pageLimit: number, deliver: (page: DeliveredPage) => void) => void;
  pageLimit?: number;
  /** Draws a row. It gets `{ item, index }`, and in a grid the row and its index. */
  renderItem: (row: any, index: number) => ReactNode;
  isGrid?: boolean;
  /** Whether each row has a card of its own. There are no lines between the rows then. */
  showCard?: boolean;
  showSeparatorLine?: boolean;
  refreshEnable?: boolean;
  loadMoreEnable?: boolean;
  /** The text after the last page. */
  noMoreLabel?: string;
}

/** A list for rows that are in no data set. */
export class BListView extends Control<BListViewProps> {
  private list = createRef<MbListView>();

  getData(page = 1) {
    const { getData, pageLimit = 15 } = this.props;
    getData?.(page, pageLimit, (delivered) => this.setData(delivered));
  }

  /** The first page replaces the rows, any other joins them. */
  setData({ pageNum = 1, data, pageSize = this.props.pageLimit ?? 15 }: DeliveredPage) {
    const list = this.list.current;
    if (pageNum > 1) list?.postPaginate(data, pageSize);
    else list?.postRefresh(data, pageSize);
  }

  updateData() {
    this.list.current?.forceUpdate();
  }

  scrollToOffset(offset: number) {
    this.list.current?.scrollToOffset(offset);
  }

  render() {
    const { id, dataSource, getData, pageLimit = 15, renderItem, isGrid, showCard, showSeparatorLine = true, ...rest } = this.props;
    const { refreshEnable, loadMoreEnable, noMoreLabel = t('ListView_noMoreLabel'), ...options } = rest;
    const draw = (item: any, index: number) => (isGrid ? renderItem(item, index) : renderItem({ item, index }, index));
    return (
      <MbListView
        {...options}
        ref={this.list}
        data={dataSource}
        firstLoader
        onFetch={
          getData && ((page, startFetch) => getData(page, pageLimit, ({ data, pageSize = pageLimit }) => startFetch(data, pageSize)))
        }
        refreshable={refreshEnable}
        pagination={loadMoreEnable}
        showSeparatorLine={showSeparatorLine && !showCard}
        hiddenFootText={!loadMoreEnable}
        allLoadedText={noMoreLabel}
        item={(row, { index }) => (showCard ? <Card>{draw(row, index)}</Card> : draw(row, index))}
      />
    );
  }
}
