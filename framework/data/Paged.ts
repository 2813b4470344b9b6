/** Page and page size of a query: a condition tree can carry them, and so can a query parameter. */
export class Paged {
  pageNum?: number;
  pageSize?: number;

  /** -1 for either asks for all rows at once. */
  setPage(index: number, size: number) {
    const all = index === -1 || size === -1;
    this.pageNum = all ? -1 : index;
    this.pageSize = all ? -1 : size;
  }

  getPageIndex() {
    return this.pageNum === -1 ? 1 : this.pageNum;
  }

  getPageSize() {
    return this.pageSize === -1 ? 1000 : this.pageSize;
  }

  isPaging() {
    return this.pageNum !== undefined && this.pageSize !== undefined;
  }
}
