import { createRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { handles } from '#/framework/components/list/handles';
import { hasMoreRows } from '#/framework/components/list/hasMoreRows';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { ListEnd } from '#/framework/components/list/ListEnd';
import { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { recordsOf, type ListRecord } from '#/framework/components/list/records';
import { ScrollArea } from '#/framework/components/list/Scroll';
import type { PressProps } from '#/framework/components/press';
import type { Params } from '#/framework/data/Params';
import { Control } from '#/framework/runtime/Control';
import type { LoadInfo } from '#/framework/runtime/DataStateManager';

export interface MbListViewProps extends PressProps {
  /** Shows the rows of this data set of the page. */
  dataset?: string;
  /** Shows these instead, until `postRefresh` brings others. */
  data?: any[];
  /**
   * Draws a row. Written outside the page's `render`, it is drawn anew only when its record changes; inside, with the
   * page too. Rows of `data` tell nobody of changes and are always drawn with the page.
   */
  item: (row: any, cell: MbListViewItem) => ReactNode;
  numColumns?: number;
  horizontal?: boolean;
  /** One row at a time, as large as the list. */
  pagingEnabled?: boolean;
  /** A pull loads the rows anew, or runs `onRefresh`. */
  refreshable?: boolean;
  /** The next page comes when the end comes near. */
  pagination?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
  showSeparatorLine?: boolean;
  hiddenFootText?: boolean;
  showEmptyView?: boolean;
  renderEmptyView?: () => ReactNode;
  singleSelect?: boolean;
  multiSelect?: boolean;
  selectEnable?: boolean | ((record: ListRecord) => boolean);
  /** Where the mark of a chosen row lies over it: 44 points at this edge. */
  selectIconLocation?: 'left' | 'right';
  iconSelectedColor?: string;
  iconNormalColor?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  showsVerticalScrollIndicator?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  onSelectedStateChanged?: (record: ListRecord, index: number) => void;
  onRefresh?: () => unknown;
  onViewableItemsChanged?: (info: ViewInfo) => void;
  onScrollBeginDrag?: () => void;
  onMomentumScrollEnd?: () => void;
}

interface ViewToken {
  item: ListRecord;
  key: string;
  index: number;
  isViewable: boolean;
}

/** The row that takes up at least four fifths of the screen, and what has changed: the row that came and the one that went. */
interface ViewInfo {
  viewableItems: ViewToken[];
  changed: ViewToken[];
}

/**
 * Rows of a data set, or plain ones. Tapped, a row becomes the data set's current record and runs the page's handler
 * `onPress_<list>` with its record and index. In a scroll view the list leaves the scrolling, and pulls, to it.
 */
export class MbListView<Props = {}> extends Control<MbListViewProps & Props> {
  /** The rows that are drawn at the moment. */
  readonly cells = new Set<MbListViewItem>();

  protected lines = createRef<Lines>();
  private records: ListRecord[] = [];
  private given?: any[];
  private hasMore = false;
  private hasFailed = false;
  private isAskingMore = false;
  /** The newest query, whether it succeeded or not: a pull asks it again. */
  private asked?: { store: any; param: Params };
  /** What the shown rows answer, without their page. */
  private query?: string;
  private selected: string[] = [];
  private viewed?: ViewToken;
  private listening?: { remove(): void };

  componentDidMount() {
    super.componentDidMount();
    const { id, dataset } = this.props;
    if (!id || !dataset) return;
    this.listening = this.getDataset()?.on('beginload', (query: Params, store: any) => {
      this.asked = { store, param: query.copy() };
      this.forceUpdate();
    });
    this.page.dataStateManager.registerDataComponent(dataset, id, this);
  }

  componentWillUnmount() {
    const { id, dataset } = this.props;
    this.listening?.remove();
    if (id && dataset && this.holder?.[id] === this) this.page.dataStateManager.removeRegisteredDataCc(dataset, id);
    super.componentWillUnmount();
  }

  // Rows

  getDataset() {
    const { dataset } = this.props;
    return dataset && this.page?.[dataset];
  }

  /** The data set itself or, of child rows, those of the current parent. */
  private get store() {
    const dataSet = this.getDataset();
    return dataSet?.curStore ?? dataSet;
  }

  getRows(): any[] {
    return this.props.dataset ? this.records : recordsOf(this.given ?? this.props.data ?? []);
  }

  getCount() {
    return this.getRows().length;
  }

  /** Shows these plain rows from now on. */
  postRefresh(rows: any[]) {
    this.given = rows;
    this.forceUpdate();
  }

  /** All records of the data set, after every change. */
  addData(records: ListRecord[], info: LoadInfo = {}) {
    const { pageNum = 1, pageSize = 20 } = info;
    if (info.type === 'load') {
      const before = pageNum > 1 ? this.records.length || (pageNum - 1) * pageSize : 0;
      this.hasMore = hasMoreRows(info, records.length, records.length - before);
      this.hasFailed = this.isAskingMore = false;
      const query = this.store?.lastParam?.toStr();
      if (this.query !== undefined && query !== this.query) this.lines.current?.returnToStart();
      this.query = query;
    }
    this.records = [...records];
    this.forceUpdate();
  }

  loadError() {
    this.hasFailed = !this.records.length || this.isAskingMore;
    this.isAskingMore = false;
    this.forceUpdate();
  }

  /** Asks the last query again from its first page, or has the page refresh. */
  onRefresh = () => {
    if (handles(this, 'onRefresh')) return this.fire('onRefresh');
    this.selectedItemIds = [];
    const dataSet = this.getDataset();
    const { store, asked } = this;
    const last: Params | undefined = asked?.store === store ? asked!.param : store?.lastParam;
    if (!last) return store?.parent ? store.loadDataByParent() : dataSet?.load(dataSet.conditionManager?.getCondition());
    const param = last.copy();
    param.setPage(1, param.where.pageSize ?? store.pageSize);
    return store.load(param, { ...store.lastQueryOptions, append: false });
  };

  private askMore = () => {
    const { store } = this;
    if (!this.props.pagination || !this.hasMore || this.hasFailed || store?.loading) return;
    const param = store.lastParam.copy();
    param.setPage(store.pageIndex + 1, store.pageSize);
    this.isAskingMore = true;
    store.load(param, { ...store.lastQueryOptions, append: true });
  };

  private retry = () => {
    this.hasFailed = false;
    if (this.records.length) this.askMore();
    else this.onRefresh();
  };

  setCurRecord(record: ListRecord) {
    const dataSet = this.getDataset();
    if (dataSet?.getModel(record)) dataSet.setCurRecord(record);
  }

  // Selection

  /** The ids of the chosen records. */
  get selectedItemIds() {
    return this.selected;
  }

  set selectedItemIds(ids: string[]) {
    this.selected = [...ids];
    for (const cell of this.cells) cell.showSelection();
  }

  /** Chooses these and no others, without a word to the page. */
  setSelectedIds(ids: string[] = []) {
    this.selectedItemIds = this.props.multiSelect ? ids : ids.slice(0, 1);
  }

  isItemSelected(record: ListRecord) {
    return this.selected.includes(record.id);
  }

  /** In a single selection the record becomes the one. In a multiple one it becomes what is asked, or else turns over. */
  selectItem(record: ListRecord, selected = !this.isItemSelected(record)) {
    const { multiSelect } = this.props;
    if (this.isItemSelected(record) === (selected || !multiSelect)) return;
    const others = multiSelect ? this.selected.filter((id) => id !== record.id) : [];
    this.selectedItemIds = selected || !multiSelect ? [...others, record.id] : others;
    this.fire('onSelectedStateChanged', record, this.getRows().indexOf(record));
  }

  getSelectedData(): any[] {
    return this.getRows().filter((record) => this.isItemSelected(record)).map(({ data }) => data);
  }

  // Scrolling

  scrollToIndex(index: number, animated = true) {
    if (index < this.getCount()) this.lines.current?.scrollToLine(Math.floor(index / this.columns), animated);
  }

  private view = (line?: Line<ListRecord>) => {
    const { viewed } = this;
    const item = line?.rows[0];
    this.viewed = item && { item, key: item.id, index: line!.index, isViewable: true };
    const changed = [this.viewed, viewed && { ...viewed, isViewable: false }].filter((token) => token !== undefined);
    this.fire('onViewableItemsChanged', { viewableItems: this.viewed ? [this.viewed] : [], changed });
  };

  // Drawing

  protected get columns() {
    const { horizontal, numColumns = 1 } = this.props;
    return horizontal ? 1 : numColumns;
  }

  protected toLines(records: ListRecord[]): Line<ListRecord>[] {
    const { columns } = this;
    return Array.from({ length: Math.ceil(records.length / columns) }, (_, line) => ({
      rows: records.slice(line * columns, (line + 1) * columns),
      index: line * columns,
    }));
  }

  private drawLine = ({ rows, index, heading }: Line<ListRecord>, isLast: boolean, version: unknown) => {
    const { dataset, showSeparatorLine } = this.props;
    const cells = rows.map((record, column) => (
      <MbListViewItem
        key={record.id}
        // Plain rows name themselves, perhaps like a member that the page has already.
        id={dataset && record.id}
        model={record}
        index={index + column}
        list={this}
        version={version}
      />
    ));
    return (
      <>
        {heading}
        {this.columns === 1 ? cells : <Columns count={this.columns}>{cells}</Columns>}
        {showSeparatorLine && !isLast && <View style={styles.separator} />}
      </>
    );
  };

  private get endState() {
    const { dataset, pagination } = this.props;
    const isEmpty = !this.records.length;
    if (!dataset) return 'waiting';
    if (isEmpty && this.store?.loading) return 'loading';
    if (this.hasFailed) return 'failed';
    if (isEmpty && !this.store?.lastParam) return 'waiting';
    if (!this.hasMore) return 'end';
    return pagination ? 'more' : 'waiting';
  }

  render() {
    const { dataset, item, header, footer, refreshable, pagingEnabled, showEmptyView = true, hiddenFootText } = this.props;
    const { horizontal, style, contentContainerStyle } = this.props;
    const { showsVerticalScrollIndicator, showsHorizontalScrollIndicator = false } = this.props;
    const rows = this.getRows();
    const version = dataset ? item : {};
    return (
      <ScrollArea
        horizontal={horizontal}
        pagingEnabled={pagingEnabled}
        showsVerticalScrollIndicator={showsVerticalScrollIndicator}
        showsHorizontalScrollIndicator={showsHorizontalScrollIndicator}
        style={style}
        contentContainerStyle={[!horizontal && styles.content, contentContainerStyle]}
        onScrollStart={() => this.fire('onScrollBeginDrag')}
        onScrollStop={() => this.fire('onMomentumScrollEnd')}
      >
        {header}
        <Lines
          ref={this.lines}
          lines={this.toLines(rows)}
          keyOf={(line) => line.rows[0]?.id ?? `${line.index} `}
          draw={(line, isLast) => this.drawLine(line, isLast, version)}
          lineStyle={pagingEnabled && styles.page}
          onEndNear={this.askMore}
          onFilled={handles(this, 'onViewableItemsChanged') ? this.view : undefined}
          refresh={refreshable ? this.onRefresh : undefined}
        />
        <ListEnd
          isEmpty={!rows.length}
          state={this.endState}
          retry={this.retry}
          renderEmptyView={showEmptyView && this.props.renderEmptyView}
          hiddenFootText={hiddenFootText || horizontal}
        />
        {footer}
      </ScrollArea>
    );
  }
}

/** Side by side, each as wide as its column: also in a last line that is short. */
const Columns = ({ count, children }: { count: number; children: ReactNode[] }) => (
  <View style={styles.columns}>
    {children.map((cell, column) => (
      <View key={column} style={{ width: `${100 / count}%` }}>
        {cell}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  columns: { flexDirection: 'row' },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: '#e6e6e6' },
  // Where a browser stops; a phone stops at each length of the list.
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});
