import type { DataSetBase } from './DataSetBase';
import type { Row } from './entity';

/** What stands as the current record while no row is current. */
export const isPlaceholder = (row?: Row | null) => !row || row.__temp === true;

/** Controls can be bound to it like to a row: the first value entered makes the row. */
export function createPlaceholder(dataSet: DataSetBase, values: Row): Row {
  const placeholder: Row = new Proxy({ ...values, __temp: true } as Row, {
    set(target, field: string, value) {
      if (value !== undefined && value !== null) {
        const current = dataSet.curRecord;
        // A control may still hold an older placeholder: it means the row that has become current since.
        if (current !== placeholder) current[field] = value;
        else if (!dataSet.add({ [field]: value })?.length) return true;
      }
      target[field] = value;
      return true;
    },
  });
  return placeholder;
}
