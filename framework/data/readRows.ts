import type { Row } from './entity';
import type { FieldConfig } from './fields';
import { dbType } from './values';

/** A plain value fits its field, whatever the server has made of it: pages need not ask again. */
function read(value: unknown, field?: FieldConfig) {
  if (!field || value === null || value === undefined || !(field.dbtype in dbType)) return value;
  if (typeof value === 'object') return null;
  return typeof value === 'number' && /String|Text/.test(field.dbtype) ? String(value) : value;
}

/** Which page a reply holds, and of how many rows in all. What is no number tells nothing: lists would ask without end. */
export const readPage = (page: Row): { factRecordSize?: number; pageNum?: number; pageSize?: number } =>
  Object.fromEntries(
    Object.entries(page)
      .map(([name, value]) => [name, parseInt(value, 10)] as const)
      .filter(([, value]) => !Number.isNaN(value)),
  );

/** The rows of a reply. What is no row is left out, and where rows come nested there is at least an empty list. */
export function readRows(rows: unknown, fields: Record<string, FieldConfig>, nested: string[] = []): Row[] {
  if (!Array.isArray(rows)) return [];
  const records = rows.filter((row) => row && typeof row === 'object' && !Array.isArray(row));
  for (const record of records) {
    for (const name in record) record[name] = read(record[name], fields[name]);
    for (const name of nested) record[name] = readRows(record[name], {});
  }
  return records;
}
