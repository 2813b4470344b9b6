import { createRef, startTransition, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import type { PressProps } from '#/framework/components/button/press';
import { Fetching, type OnFetch } from '#/framework/components/list/Fetching';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { ListEnd } from '#/framework/components/list/ListEnd';
import { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { Paging } from '#/framework/components/list/Paging';
import { recordsOf, type ListRecord } from '#/framework/components/list/records';
import type { RowsProps } from '#/framework/components/list/RowsControl';
import { ScrollArea } from '#/framework/components/list/Scroll';
import { SelectableRows, type SelectionProps } from '#/framework/components/list/SelectableRows';
import { t } from '#/framework/core/i18n';
import { look } from '#/framework/runtime/layout/look';
import { alert, askFirst } from '#/framework/runtime/overlays/Alert5';
import type { LoadInfo } from '#/framework/runtime/page/DataStateManager';

type ScrollOptions = Pick<
  ScrollViewProps,
  | 'keyboardShouldPersistTaps'
  | 'keyboardDismissMode'
  | 'scrollEnabled'
  | 'showsVerticalScrollIndicator'
  | 'showsHorizontalScrollIndicator'
  | 'contentContainerStyle'
>;

export interface MbListViewProps extends PressProps, RowsProps, SelectionProps, ScrollOptions {
  /** Plain rows, for lists without a data set. `postRefresh` replaces them. Undefined means that they are being loaded. */
  data?: any[];
  /** The field that tells the rows of `data` apart. */
  childId?: string;
  /**
   * Draws a row. Written outside the page's `render`, it is drawn anew only when its record changes; inside, with the
   * page too. Rows of `data` tell nobody of changes and are always drawn with the page.
   */
  item: (row: any, cell: MbListViewItem) => ReactNode;
  numColumns?: number;
  /** Whether rows of different heights stand close together in their columns. All of them are drawn at once then. */
  waterfall?: boolean;
  /** Whether the last row comes first. */
  reverse?: boolean;
  horizontal?: boolean;
  /** Whether each row is as large as the list, and one is seen at a time. */
  pagingEnabled?: boolean;
  /** Whether a pull loads the rows anew, or runs `onRefresh`. */
  refreshable?: boolean;
  /** Whether the next page loads when the end of the list comes near. */
  pagination?: boolean;
  /** Fetches the rows, or has the data set load them: on a pull, at the end and, with `firstLoader`, from the start. */
  onFetch?: OnFetch;
  firstLoader?: boolean;
  /** Runs before the rows of a data set are shown. They wait until it has completed. */
  beforeAddData?: (records: ListRecord[], info: LoadInfo) => unknown;
  header?: ReactNode;
  footer?: ReactNode;
  /** A line between rows, or what stands there in its place. */
  showSeparatorLine?: boolean;
  separatorView?: ReactNode;
  hiddenFootText?: boolean;
  /** The text after the last row. */
  allLoadedText?: string;
  /** The text beside the busy sign while the next rows load. */
  waitingSpinnerText?: string;
  /** Takes the place of the busy sign, both before the first rows and while the next ones load. */
  getFetchingView?: () => ReactNode;
  showEmptyView?: boolean;
  renderEmptyView?: () => ReactNode;
  /** The style of the row that was pressed last. */
  rowSelectedStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  onLongPress?: (record: ListRecord, index: number) => void;
  onRefresh?: () => unknown;
  onViewableItemsChanged?: (info: ViewInfo) => void;
  onScrollBeginDrag?: () => void;
  onMomentumScrollEnd?: () => void;
}

/** 0 while rows are on their way, 1 if more may follow, 2 if none will. */
type PaginationStatus = 0 | 1 | 2;

interface ViewToken {
  item: ListRecord;
  key: string;
  index: number;
  isViewable: boolean;
}

/** The row that takes up at least four fifths of the screen, with the rows that came and went. */
interface ViewInfo {
  viewableItems: ViewToken[];
  changed: ViewToken[];
}

/**
 * Rows of a data set, or plain ones. Tapped, a row becomes the data set's current record and runs the page's handler
 * `onPress_<list>` with its record and index. In a scroll view the list leaves the scrolling, and pulls, to it.
 *
 * `NoInfer`: otherwise a misspelt property would count as one of `Props`.
 */
export class MbListView<Props = {}> extends SelectableRows<MbListViewProps & NoInfer<Props>> {
  protected lines = createRef<Lines>();
  private loaded?: ListRecord[];
  private given?: any[];
  private paging?: Paging | Fetching;
  /** The status that the page has set. It counts until rows arrive. */
  private status?: PaginationStatus;
  /** A new object here has all rows drawn anew. */
  private version: { item?: unknown; look?: unknown } = {};
  private viewed?: ViewToken;
  private pressed?: ListRecord;

  componentDidMount() {
    const dataSet = this.getDataset();
    const changed = () => this.setState({});
    if (this.handles('onFetch')) this.paging = new Fetching((...request) => this.fire('onFetch', ...request), this, changed);
    else if (dataSet) this.paging = new Paging(dataSet, changed);
    super.componentDidMount();
    if (this.props.firstLoader) void this.paging?.refresh();
  }

  componentWillUnmount() {
    this.paging?.stop();
    super.componentWillUnmount();
  }

  // Rows

  getDataset() {
    const { dataset } = this.props;
    return dataset && this.page?.[dataset];
  }

  /** Rows that the data set has before the list is there. They are drawn together with it. */
  private get atHand(): ListRecord[] {
    return this.handles('beforeAddData') ? [] : (this.getDataset()?.models ?? []);
  }

  protected get records() {
    const { dataset, data = [], childId, reverse } = this.props;
    const records = dataset && !this.given ? (this.loaded ?? this.atHand) : recordsOf(this.given ?? data, childId);
    return reverse ? [...records].reverse() : records;
  }

  getRows(): any[] {
    return this.records;
  }

  getCount() {
    return this.getRows().length;
  }

  /** Shows these plain rows from now on. More may follow them if they fill a page. */
  postRefresh = (rows: any[], pageSize?: number) => {
    this.given = rows;
    this.status = undefined;
    if (this.paging instanceof Fetching) this.paging.took(1, rows.length, pageSize);
    this.setState({});
  };

  /** Adds these plain rows to those that are there. New rows on the server push known ones onto the next page. */
  postPaginate = (rows: any[] = [], pageSize?: number) => {
    const { data = [], childId } = this.props;
    const given = this.given ?? data;
    const known = new Set(childId ? given.map((row) => row[childId]) : []);
    this.given = [...given, ...rows.filter((row) => !childId || !known.has(row[childId]))];
    this.status = undefined;
    if (this.paging instanceof Fetching) this.paging.took(this.paging.next, rows.length, pageSize);
    this.setState({});
  };

  /** Shows these plain rows, after which none follow unless the page says so. */
  updateRows(rows: any[], status: PaginationStatus = 2) {
    this.postRefresh(rows);
    this.setPaginationStatus(status);
  }

  setPaginationStatus(status: PaginationStatus) {
    const { paging } = this;
    this.status = status;
    if (paging) {
      paging.hasMore = status === 1 && paging.isAnswered;
      paging.hasFailed = false;
    }
    this.setState({});
  }

  /** Takes all records of the data set, after every change. */
  addData(records: ListRecord[], info: LoadInfo = {}) {
    const preparing = this.handles('beforeAddData') && this.fire('beforeAddData', records, info);
    if (preparing?.then) void preparing.then(() => this.show(records, info));
    else this.show(records, info);
  }

  private show(records: ListRecord[], info: LoadInfo) {
    const { paging } = this;
    const isLoad = info.type === 'load';
    if (paging instanceof Fetching) {
      const { event, pageNum = 1, pageSize = 20 } = info;
      const isAnswer = isLoad && event !== 'clear' && (paging.isLoading || records.length > 0);
      if (isAnswer) paging.took(pageNum, records.length - (pageNum - 1) * pageSize, pageSize);
    } else if (isLoad && paging?.loaded(info, records.length)) this.lines.current?.returnToStart();
    const isNew = !this.loaded;
    this.loaded = [...records];
    this.given = this.status = undefined;
    // Rows that were there from the beginning have just been drawn.
    if (isNew) startTransition(() => this.setState({}));
    else this.setState({});
  }

  loadError() {
    this.paging?.failed(this.loaded?.length ?? 0);
    this.status = undefined;
    this.setState({});
  }

  /** Whether the last row has been shown. */
  get allLoaded() {
    return !this.paging?.hasMore;
  }

  /** Adds an empty row to the data set. */
  add() {
    this.getDataset()?.add({});
  }

  /** Takes a row out of the data set, after asking the member. */
  delete(record: ListRecord) {
    if (!this.getDataset()) return alert(t('common_hint'), t('ListView_hintDeleteInvalidate'));
    askFirst(t('ListView_hintDelete'), () => this.getDataset()?.remove(record));
  }

  /** Loads the first rows anew, or has the page refresh. */
  onRefresh = () => {
    if (this.handles('onRefresh')) return this.fire('onRefresh');
    this.selectedItemIds = [];
    const refreshed = this.paging?.refresh();
    this.askForOthers();
    return refreshed;
  };

  private retry = () => {
    this.paging?.retry(this.loaded?.length ?? 0);
    this.askForOthers();
  };

  /** Also loads the data sets of the page, and of pages around it, that have failed: the list's header or tabs may need them. */
  private askForOthers() {
    for (let { page } = this; page; page = page.hostPage) {
      for (const dataSet of page.datasets) if (dataSet.standing === 'failed' && !dataSet.getDirty()) void dataSet.reload();
    }
  }

  setCurRecord(record: ListRecord) {
    const dataSet = this.getDataset();
    if (dataSet?.getModel(record)) dataSet.setCurRecord(record);
    if (!this.props.rowSelectedStyle || record === this.pressed) return;
    const former = this.pressed;
    this.pressed = record;
    for (const cell of this.cells) if ([former, record].includes(cell.model)) cell.forceUpdate();
  }

  isPressed(record: ListRecord) {
    return record === this.pressed;
  }

  // Scrolling

  scrollToIndex(index: number, animated = true) {
    if (index < this.records.length) this.lines.current?.scrollToLine(Math.floor(index / this.columns), animated);
  }

  scrollToOffset(offset: number, animated = true) {
    this.lines.current?.context.scrollTo(offset, animated);
  }

  private filled = (line?: Line<ListRecord>) => {
    const { viewed } = this;
    const item = line?.rows[0];
    this.viewed = item && { item, key: item.id, index: line!.index, isViewable: true };
    const changed = [this.viewed, viewed && { ...viewed, isViewable: false }].filter((token) => token !== undefined);
    this.fire('onViewableItemsChanged', { viewableItems: this.viewed ? [this.viewed] : [], changed });
  };

  // Drawing

  /** Draws the rows anew as well, since their fields' rules may have changed. */
  forceUpdate(callback?: () => void) {
    this.version = {};
    super.forceUpdate(callback);
  }

  protected get isRefreshable() {
    return !!this.props.refreshable;
  }

  protected get columns() {
    const { horizontal, numColumns = 1 } = this.props;
    return horizontal ? 1 : numColumns;
  }

  protected toLines(records: ListRecord[]): Line<ListRecord>[] {
    const { columns } = this;
    if (this.props.waterfall) return records.length ? [{ rows: records, index: 0 }] : [];
    return Array.from({ length: Math.ceil(records.length / columns) }, (_, line) => ({
      rows: records.slice(line * columns, (line + 1) * columns),
      index: line * columns,
    }));
  }

  private drawLine = ({ rows, index, heading }: Line<ListRecord>, isLast: boolean) => {
    const { dataset, showSeparatorLine, separatorView = <View style={styles.separator} /> } = this.props;
    const cells = rows.map((record, column) => (
      <MbListViewItem
        key={record.id}
        // Plain rows bring ids of their own, which may be those of other members of the page.
        id={dataset && record.id}
        model={record}
        index={index + column}
        list={this}
        version={this.version}
      />
    ));
    return (
      <>
        {heading}
        {this.columns === 1 ? cells : <Columns count={this.columns}>{cells}</Columns>}
        {showSeparatorLine && !isLast && separatorView}
      </>
    );
  };

  private get endState() {
    const { data = this.given, pagination } = this.props;
    const { paging, status } = this;
    const isEmpty = !this.records.length;
    if (status === 0) return isEmpty ? 'loading' : 'more';
    if (!paging) return status === 2 ? 'end' : data ? 'waiting' : 'loading';
    if (isEmpty && paging.isLoading) return 'loading';
    if (paging.hasFailed) return 'failed';
    if (isEmpty && !paging.isAnswered) return 'waiting';
    if (!paging.hasMore) return 'end';
    return pagination ? 'more' : 'waiting';
  }

  render() {
    const { dataset, item, header, footer, pagination, showEmptyView = true, hiddenFootText } = this.props;
    const { horizontal, pagingEnabled, style, contentContainerStyle } = this.props;
    const { showsVerticalScrollIndicator, showsHorizontalScrollIndicator = false } = this.props;
    const { keyboardShouldPersistTaps, keyboardDismissMode, scrollEnabled, allLoadedText, waitingSpinnerText } = this.props;
    const { records } = this;
    const { version } = this;
    if (!dataset || item !== version.item || look.get() !== version.look) this.version = { item, look: look.get() };
    return (
      <ScrollArea
        horizontal={horizontal}
        pagingEnabled={pagingEnabled}
        scrollEnabled={scrollEnabled}
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
        keyboardDismissMode={keyboardDismissMode}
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
          lines={this.toLines(records)}
          keyOf={(line) => line.rows[0]?.id ?? `${line.index} `}
          draw={this.drawLine}
          isPaged={pagingEnabled}
          isLeaving={this.paging instanceof Paging && this.paging.isOutdated}
          onEndNear={pagination ? () => this.paging?.more() : undefined}
          onFilled={this.handles('onViewableItemsChanged') ? this.filled : undefined}
          refresh={this.isRefreshable ? this.onRefresh : undefined}
        />
        <ListEnd
          isEmpty={!records.length}
          state={this.endState}
          retry={this.retry}
          renderEmptyView={showEmptyView && this.props.renderEmptyView}
          hiddenFootText={hiddenFootText || horizontal}
          allLoadedText={allLoadedText}
          waitingSpinnerText={waitingSpinnerText}
          getFetchingView={this.props.getFetchingView}
        />
        {footer}
      </ScrollArea>
    );
  }
}

/** The cells of a line, each as wide as its column, also when the last line has fewer. Further cells wrap to the next line. */
const Columns = ({ count, children }: { count: number; children: ReactNode[] }) => (
  <View style={styles.columns}>
    {Array.from({ length: count }, (_, column) => (
      <View key={column} style={{ width: `${100 / count}%` }}>
        {children.filter((_cell, index) => index % count === column)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  columns: { flexDirection: 'row' },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: '#e6e6e6' },
});
