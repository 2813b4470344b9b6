import type { Holder } from '#/framework/runtime/page/holder';

/** A row of a list, which holds the controls drawn in it. */
export interface RowHolder extends Holder {
  /** Its record, or whatever else the list was given. */
  readonly model: { data: Record<string, any> };
  readonly data: any;
  readonly index: number;
  readonly listView: object;
  /** Makes its record the current one of the list's data set. */
  setCurRecord?(): void;
}

/** The row, when the controls of this holder stand in one; nothing in a page itself. */
export const rowOf = (holder?: Holder | null) =>
  holder && holder.page !== holder ? (holder as RowHolder) : undefined;
