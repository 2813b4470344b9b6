import type { Params } from '#/framework/data/Params';
import type { LoadInfo } from '#/framework/runtime/page/DataStateManager';

/** Milliseconds before the present rows turn paler while another query is on its way. Most answers come sooner. */
const patience = 200;

/** How far a list has come in the rows that its data set has on the server, and how it goes on. */
export class Paging {
  /** Whether the server has more rows than are shown. */
  hasMore = false;
  /** Whether the first rows, or the next ones, could not be had. */
  hasFailed = false;
  /** Whether another query is on its way than the one behind the shown rows. */
  isOutdated = false;
  private outdating?: ReturnType<typeof setTimeout>;
  private isAskingMore = false;
  /** The query behind the shown rows. */
  private query?: string;
  private listening: { remove(): void };

  constructor(
    private readonly dataSet: any,
    private readonly changed: () => void,
  ) {
    this.listening = dataSet.on('beginload', (query: Params) => {
      this.awaitOthers(query);
      changed();
    });
  }

  stop() {
    this.listening.remove();
    clearTimeout(this.outdating);
  }

  private awaitOthers(query: Params) {
    clearTimeout(this.outdating);
    if (this.query === undefined || this.query === query.toStr()) return;
    this.outdating = setTimeout(() => {
      this.isOutdated = true;
      this.changed();
    }, patience);
  }

  private answered() {
    clearTimeout(this.outdating);
    this.isOutdated = this.isAskingMore = false;
  }

  /** The data set itself or, for child rows, the store of the current parent. */
  private get store() {
    return this.dataSet.curStore ?? this.dataSet;
  }

  get isLoading(): boolean {
    return !!this.store.loading;
  }

  /** Whether the rows, or their absence, are an answer of the server. */
  get isAnswered() {
    return !!this.store.lastParam;
  }

  /** Takes note of a load that left `count` rows. Tells whether it asked something new. */
  loaded(info: LoadInfo, count: number) {
    const { factRecordSize = -1, pageNum = 1, pageSize = 20, received = count - (pageNum - 1) * pageSize } = info;
    // Without a total, a full page means that more may follow.
    this.hasMore = factRecordSize < 0 ? received >= pageSize : received > 0 && count < factRecordSize;
    this.hasFailed = false;
    this.answered();
    const { query } = this;
    this.query = this.store.lastParam?.toStr();
    return query !== undefined && query !== this.query;
  }

  /** Notes a failure. The present rows stay, and the list's end offers to try again. */
  failed(count: number) {
    this.hasFailed = !count || this.isAskingMore;
    this.answered();
  }

  /** Asks the newest query again from its first page, whatever became of it. */
  refresh(): Promise<unknown> | undefined {
    const { store, dataSet } = this;
    const { asked } = store;
    if (asked) return this.load(asked, 1, asked.where.pageSize);
    // The page was told of no record, and has nothing to ask for: the list would show the rows of all.
    if (store.standing === 'here' && !store.lastParam) return undefined;
    return store.parent ? store.loadDataByParent() : dataSet.load(dataSet.conditionManager?.getCondition());
  }

  /** Loads the next page, unless one is on its way or has failed. */
  more() {
    if (!this.hasMore || this.hasFailed || this.isLoading) return;
    this.isAskingMore = true;
    this.load(this.store.lastParam, this.store.pageIndex + 1);
  }

  retry(count: number) {
    this.hasFailed = false;
    if (count) this.more();
    else this.refresh();
  }

  private load(query: Params, page: number, size = this.store.pageSize) {
    const param = query.copy();
    param.setPage(page, size);
    return this.store.load(param, { ...this.store.lastQueryOptions, append: page > 1 });
  }
}
