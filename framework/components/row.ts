import type { Holder } from '#/framework/runtime/page/holder';

/** A row of a list, which holds the controls drawn in it. */
export interface RowHolder extends Holder {
  /** The row's record, or whatever else the list was given. */
  readonly model: { data: Record<string, any> };
  readonly data: any;
  readonly index: number;
  readonly listView: object;
  /** Makes its record the current one of the list's data set. */
  setCurRecord?(): void;
}

/** The list row that holds these controls; undefined where a page holds them itself. */
export const rowOf = (holder?: Holder | null) =>
  holder && holder.page !== holder ? (holder as RowHolder) : undefined;
