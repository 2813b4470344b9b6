import type { DataSetBase } from './DataSetBase';
import type { Row } from './entity';

type Rows = Row | Row[];

/** The shown rows of a data set. Its own operations add and remove through the data set. */
interface RowList extends Array<Row> {
  koPush(rows: Rows): number;
  koUnshift(rows: Rows): number;
  koPop(): unknown;
  koShift(): unknown;
  koSplice(start: number, count: number, rows?: Rows): void;
}

export function createRowList(dataSet: Pick<DataSetBase, 'add' | 'remove'>): RowList {
  const list = [] as unknown as RowList;
  const removeIfAny = (row?: Row) => (row ? dataSet.remove(row) : undefined);
  const operations: Partial<RowList> = {
    koPush: (rows) => (dataSet.add(rows), list.length),
    koUnshift: (rows) => (dataSet.add(rows, { at: 0 }), list.length),
    koPop: () => removeIfAny(list.at(-1)),
    koShift: () => removeIfAny(list[0]),
    koSplice(start, count, rows) {
      if (count > 0) dataSet.remove(list.slice(start, start + count));
      if (rows) dataSet.add(rows, { at: start });
    },
  };
  // The operations are hidden, so that copies and comparisons see nothing but rows.
  for (const [name, value] of Object.entries(operations)) Object.defineProperty(list, name, { value });
  return list;
}
