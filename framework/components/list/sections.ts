import type { ListRecord } from '#/framework/components/list/records';

export interface Section {
  key: string;
  data: ListRecord[];
  /** The section's place among the others. */
  index: number;
}

/** How a tree names its rows: those under `rootVal` head the sections, and their children fill them. */
export interface TreeFields {
  rootVal: unknown;
  idField: string;
  parentField: string;
  nameField: string;
}

function groups<Key>(records: ListRecord[], keyOf: (row: any) => Key) {
  const found = new Map<Key, ListRecord[]>();
  for (const record of records) {
    const key = keyOf(record.data);
    if (!found.has(key)) found.set(key, []);
    found.get(key)!.push(record);
  }
  return found;
}

/** Sections stand in the order of their first records. */
export function sectionsByField(records: ListRecord[], field = ''): Section[] {
  const found = groups(records, (row) => String(row[field] ?? ''));
  return [...found].map(([key, data], index) => ({ key, data, index }));
}

export function sectionsOfTree(records: ListRecord[], fields: TreeFields): Section[] {
  const { rootVal, idField, parentField, nameField } = fields;
  const children = groups(records, (row) => row[parentField]);
  const roots = children.get(rootVal) ?? [];
  return roots.map(({ data }, index) => ({ key: data[nameField], data: children.get(data[idField]) ?? [], index }));
}
