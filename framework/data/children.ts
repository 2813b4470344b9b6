import type { Row } from './entity';
import type { Model } from './Model';

/** Hands the child rows that came inside a new record's values to its child data sets. */
export function adoptChildren(record: Model) {
  const { store, values } = record;
  for (const [key, child] of Object.entries(store.getChildrenHelper())) {
    const rows = values[key];
    if (record.isNew) record.isRelationLoad[key] = true;
    if (!rows || typeof rows !== 'object') continue;
    const children = child.getDataSet(record)!;
    record.setRelationLoaded(children, key, true);
    if (record.restoreTemporary) children.restoreRows(rows.data);
    else if (record.isNew) children.add(rows);
    else children.setData([rows].flat());
  }
  for (const field of Object.keys(store.fieldDs)) adoptStructure(record, field);
}

/** A field of type "json" shows its data set's current row, one of type "array" all rows. */
function adoptStructure(record: Model, field: string) {
  const { store, values } = record;
  const value = values[field];
  const structure = store.fieldDs[field].getDataSet(record)!;
  (record.structures ??= {})[field] = structure;
  if (value && typeof value === 'object') {
    if (record.restoreTemporary && value.data) structure.restoreRows(value.data);
    else if (record.isNew) structure.add(value);
    else structure.setData([value].flat());
  }
  if (store.fields[field].dbtype === 'array') {
    values[field] = structure.data;
    return;
  }
  values[field] = structure.curRecord;
  structure.on('recordchange', (_store: unknown, row: Row) => (values[field] = row));
}

/** The structured fields of a record as last loaded or saved. */
export function savedStructures({ store, structures = {} }: Model): Row {
  const values = Object.entries(structures).map(([field, { rawData }]) => {
    return [field, store.fields[field].dbtype === 'array' ? rawData : rawData[0]];
  });
  return Object.fromEntries(values);
}
