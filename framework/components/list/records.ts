/** What a list shows: a record of a data set, or a plain row in a like form. */
export interface ListRecord {
  readonly id: string;
  readonly data: any;
}

const known = new WeakMap<object, ListRecord>();

/** Rows without an id of their own, and those whose id is taken, go by their place. */
export function recordsOf(rows: any[], idField = 'id'): ListRecord[] {
  const ids = new Set<string>();
  return rows.map((row, index) => {
    if (row?.className === 'Model') return row;
    const own = String(row?.[idField] ?? index);
    const id = ids.has(own) ? `${own} ${index}` : own;
    ids.add(id);
    if (typeof row !== 'object' || !row) return { id, data: row };
    const record = known.get(row);
    if (record?.id === id) return record;
    known.set(row, { id, data: row });
    return known.get(row)!;
  });
}
