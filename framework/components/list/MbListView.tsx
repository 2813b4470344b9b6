import { createRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { handles } from '#/framework/components/list/handles';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { ListEnd } from '#/framework/components/list/ListEnd';
import { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { Paging } from '#/framework/components/list/Paging';
import { recordsOf, type ListRecord } from '#/framework/components/list/records';
import { RowsControl, type RowsProps } from '#/framework/components/list/RowsControl';
import { ScrollArea } from '#/framework/components/list/Scroll';
import type { PressProps } from '#/framework/components/press';
import type { LoadInfo } from '#/framework/runtime/DataStateManager';

export interface MbListViewProps extends PressProps, RowsProps {
  /** Plain rows, shown without a data set until `postRefresh` brings others. Not there yet, they are being loaded. */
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

/** The row that takes up at least four fifths of the screen, and which row came and which one went. */
interface ViewInfo {
  viewableItems: ViewToken[];
  changed: ViewToken[];
}

/**
 * Rows of a data set, or plain ones. Tapped, a row becomes the data set's current record and runs the page's handler
 * `onPress_<list>` with its record and index. In a scroll view the list leaves the scrolling, and pulls, to it.
 */
export class MbListView<Props = {}> extends RowsControl<MbListViewProps & Props> {
  /** The rows that are drawn at the moment. */
  readonly cells = new Set<MbListViewItem>();

  protected lines = createRef<Lines>();
  private loaded: ListRecord[] = [];
  private given?: any[];
  private paging?: Paging;
  private selected: string[] = [];
  /** Another one has all rows drawn anew. */
  private version: { item?: unknown } = {};
  private viewed?: ViewToken;

  componentDidMount() {
    const dataSet = this.getDataset();
    if (dataSet) this.paging = new Paging(dataSet, () => this.setState({}));
    super.componentDidMount();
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

  protected get records() {
    return this.props.dataset ? this.loaded : recordsOf(this.given ?? this.props.data ?? []);
  }

  getRows(): any[] {
    return this.records;
  }

  getCount() {
    return this.getRows().length;
  }

  /** Shows these plain rows from now on. */
  postRefresh(rows: any[]) {
    this.given = rows;
    this.setState({});
  }

  /** All records of the data set, after every change. */
  addData(records: ListRecord[], info: LoadInfo = {}) {
    const isNew = info.type === 'load' && this.paging?.loaded(info, records.length, this.loaded.length);
    if (isNew) this.lines.current?.returnToStart();
    this.loaded = [...records];
    this.setState({});
  }

  loadError() {
    this.paging?.failed(this.loaded.length);
    this.setState({});
  }

  /** Loads the first rows anew, or has the page refresh. */
  onRefresh = () => {
    if (handles(this, 'onRefresh')) return this.fire('onRefresh');
    this.selectedItemIds = [];
    return this.paging?.refresh();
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

  /** In a single selection the record becomes the one. In a multiple one it does as asked, or else turns over. */
  selectItem(record: ListRecord, asked?: boolean) {
    const { multiSelect } = this.props;
    const isSelected = this.isItemSelected(record);
    const becomes = !multiSelect || (asked ?? !isSelected);
    if (becomes === isSelected) return;
    const others = multiSelect ? this.selected.filter((id) => id !== record.id) : [];
    this.selectedItemIds = becomes ? [...others, record.id] : others;
    this.fire('onSelectedStateChanged', record, this.records.indexOf(record));
  }

  getSelectedData(): any[] {
    return this.records.filter((record) => this.isItemSelected(record)).map(({ data }) => data);
  }

  // Scrolling

  scrollToIndex(index: number, animated = true) {
    if (index < this.records.length) this.lines.current?.scrollToLine(Math.floor(index / this.columns), animated);
  }

  private filled = (line?: Line<ListRecord>) => {
    const { viewed } = this;
    const item = line?.rows[0];
    this.viewed = item && { item, key: item.id, index: line!.index, isViewable: true };
    const changed = [this.viewed, viewed && { ...viewed, isViewable: false }].filter((token) => token !== undefined);
    this.fire('onViewableItemsChanged', { viewableItems: this.viewed ? [this.viewed] : [], changed });
  };

  // Drawing

  /** Draws the rows anew, too: what they may do has changed. */
  forceUpdate(callback?: () => void) {
    this.version = {};
    super.forceUpdate(callback);
  }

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

  private drawLine = ({ rows, index, heading }: Line<ListRecord>, isLast: boolean) => {
    const { dataset, showSeparatorLine } = this.props;
    const cells = rows.map((record, column) => (
      <MbListViewItem
        key={record.id}
        // Plain rows name themselves, perhaps like a member that the page has already.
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
        {showSeparatorLine && !isLast && <View style={styles.separator} />}
      </>
    );
  };

  private get endState() {
    const { data = this.given, pagination } = this.props;
    const { paging } = this;
    const isEmpty = !this.records.length;
    if (!paging) return data ? 'waiting' : 'loading';
    if (isEmpty && paging.isLoading) return 'loading';
    if (paging.hasFailed) return 'failed';
    if (isEmpty && !paging.isAnswered) return 'waiting';
    if (!paging.hasMore) return 'end';
    return pagination ? 'more' : 'waiting';
  }

  render() {
    const { dataset, item, header, footer, refreshable, pagination, showEmptyView = true, hiddenFootText } = this.props;
    const { horizontal, pagingEnabled, style, contentContainerStyle } = this.props;
    const { showsVerticalScrollIndicator, showsHorizontalScrollIndicator = false } = this.props;
    const { records } = this;
    if (!dataset || item !== this.version.item) this.version = { item };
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
          lines={this.toLines(records)}
          keyOf={(line) => line.rows[0]?.id ?? `${line.index} `}
          draw={this.drawLine}
          lineStyle={pagingEnabled && styles.page}
          onEndNear={pagination ? () => this.paging?.more() : undefined}
          onFilled={handles(this, 'onViewableItemsChanged') ? this.filled : undefined}
          refresh={refreshable ? this.onRefresh : undefined}
        />
        <ListEnd
          isEmpty={!records.length}
          state={this.endState}
          retry={() => this.paging?.retry(this.loaded.length)}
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
