import { isRecord } from '#/framework/core/values/record';
import type { Row } from './entity';
import type { FieldConfig } from './fields';
import { dbType } from './values';

/** Converts plain values to their fields' types, so that pages need not check what the server has sent. */
function fit(records: Row[], fields: FieldConfig[]) {
  const plain = fields.filter(({ dbtype }) => dbtype in dbType);
  const names = new Set(plain.map(({ name }) => name));
  const texts = new Set(plain.filter(({ dbtype }) => /String|Text/.test(dbtype)).map(({ name }) => name));
  for (const record of records) {
    for (const name in record) {
      const value = record[name];
      if (typeof value === 'number' && texts.has(name)) record[name] = String(value);
      else if (value && typeof value === 'object' && names.has(name)) record[name] = null;
    }
  }
}

/** The page that a reply holds, and the number of all rows. Values must be numbers, or lists would ask without end. */
export const readPage = (page: Row): { factRecordSize?: number; pageNum?: number; pageSize?: number } =>
  Object.fromEntries(
    Object.entries(page)
      .map(([name, value]) => [name, parseInt(value, 10)] as const)
      .filter(([, value]) => !Number.isNaN(value)),
  );

/** The rows of a reply. Anything else is left out, and nested rows are a list, if only an empty one. */
export function readRows(rows: unknown, fields: Record<string, FieldConfig>, nested: string[] = []): Row[] {
  if (!Array.isArray(rows)) return [];
  const records = rows.filter(isRecord);
  fit(records, Object.values(fields));
  for (const name of nested) {
    for (const record of records) record[name] = readRows(record[name], {});
  }
  return records;
}
