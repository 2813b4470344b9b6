import type { Row } from './entity';

/**
 * Some entities store one row for each value of a record: the record's key, the column's name and the value.
 * These turn such rows into records and back.
 */
export interface PivotFields {
  rowField: string;
  colField: string;
  valField: string;
}

/** Makes records of rows. The rows of one record must stand together, since a new key begins a new record. */
export function rowToCol(rows: Row[], rowField: string, colField: string, valField: string): Row[] {
  const records: Row[] = [];
  for (const row of rows) {
    let record = records.at(-1);
    if (!record || record[rowField] !== row[rowField]) records.push((record = { [rowField]: row[rowField] }));
    record[row[colField]] = row[valField];
  }
  return records;
}

const isMark = (key: string) => key.startsWith('$');
const marksOf = (row: Row) => Object.fromEntries(Object.entries(row).filter(([key]) => isMark(key)));

/** A new or removed record as one row for each of its values, the key itself included. */
export function rowPerValue(row: Row, { rowField, colField, valField }: PivotFields): Row[] {
  const base = { [rowField]: row[rowField] || Date.now(), ...marksOf(row) };
  return Object.entries(row)
    .filter(([key]) => !isMark(key))
    .map(([key, value]) => ({ ...base, [colField]: key, [valField]: value }));
}

/** A changed record: each new value goes out with the row that it replaces. */
export function rowPerChange(row: Row, { rowField, colField, valField }: PivotFields): Row[] {
  const base = marksOf(row);
  const old = row.$old ?? {};
  return Object.entries(row)
    .filter(([key]) => !isMark(key))
    .map(([key, value]) => ({
      ...base,
      [valField]: value,
      $old: { [rowField]: old[rowField], [valField]: old[key], [colField]: key },
    }));
}
