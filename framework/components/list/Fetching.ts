export type Deliver = (rows: any[], pageSize?: number) => void;

/** Asks for a page. Its rows come through the first function; the second one says that none will. */
export type OnFetch = (page: number, startFetch: Deliver, abortFetch: () => void) => void;

interface Taker {
  /** Two ways to show fetched rows: in place of the present ones, and after them. */
  postRefresh: Deliver;
  postPaginate: Deliver;
}

/**
 * How far a list has come in rows that its owner fetches page by page, and how it goes on. The owner may also have the
 * list's data set load them.
 */
export class Fetching {
  hasMore = false;
  hasFailed = false;
  isLoading = false;
  /** Whether rows, or their absence, have been delivered. */
  isAnswered = false;
  private page = 0;
  private asked = 1;
  private turn = 0;
  /** Ends the busy sign of the request that is on its way. */
  private answered?: () => void;

  constructor(
    private readonly ask: OnFetch,
    private readonly list: Taker,
    private readonly changed: () => void,
  ) {}

  stop() {
    this.turn++;
  }

  /** Takes note of rows that have arrived. A page that is not full is the last one. */
  took(page: number, count: number, pageSize = 1) {
    this.page = page;
    this.hasMore = count > 0 && count >= pageSize;
    this.hasFailed = this.isLoading = false;
    this.isAnswered = true;
    this.answered?.();
  }

  failed() {
    this.isLoading = false;
    this.hasFailed = true;
    this.answered?.();
  }

  get next() {
    return this.page + 1;
  }

  refresh() {
    return this.fetch(1);
  }

  more() {
    if (this.hasMore && !this.hasFailed && !this.isLoading) void this.fetch(this.next);
  }

  retry() {
    this.hasFailed = false;
    void this.fetch(this.asked);
  }

  /** Asks for a page. Rows of an earlier request that come after this are dropped. */
  private fetch(page: number) {
    const turn = ++this.turn;
    this.asked = page;
    this.isLoading = true;
    this.changed();
    return new Promise<void>((resolve) => {
      this.answered?.();
      this.answered = resolve;
      const settle = (work: () => void) => {
        if (turn === this.turn) work();
      };
      const take = page === 1 ? this.list.postRefresh : this.list.postPaginate;
      this.ask(
        page,
        (rows, pageSize) => settle(() => take(rows, pageSize)),
        () =>
          settle(() => {
            this.failed();
            this.changed();
          }),
      );
    });
  }
}
