import type { Row } from './entity';
import { dependentFields, type DefaultRule, type FieldConfig } from './fields';
import type { Model } from './Model';
import { meansTrue } from './values';

/** A text without blanks around it, where the data set wants that. */
export function trimmed({ store }: Model, field: string, value: any) {
  const isTrimmed = store.autoTrim && (store.fields[field]?.dbtype ?? 'dbString') === 'dbString';
  return isTrimmed && typeof value === 'string' ? value.trim() : value;
}

/** A given value as its field keeps it. */
export function normalised(record: Model, field: string, value: any) {
  const dbtype = record.fields[field]?.dbtype;
  if (dbtype !== 'dbBoolean' && dbtype !== 'bool') return trimmed(record, field, value);
  if (value === '') return null;
  return typeof value === 'string' ? meansTrue(value) : value == 1;
}

/** Gives a new record the values that it came without. Later fields can build on earlier ones. */
export function fillDefaults(record: Model, at?: number) {
  const { store, values } = record;
  for (const field of store.sortFields) {
    const { default: rule, redundant } = store.fields[field];
    const value = normalised(record, field, values[field]);
    const isOpen = isLeftOpen(value, rule?.execPolicy);
    record.put(field, isOpen ? trimmed(record, field, defaultValue(record, field, at) ?? value) : value);
    if (redundant && values[field] !== undefined && (!isOpen || rule)) store.shareValue(field, values[field]);
  }
}

function isLeftOpen(value: any, policy?: DefaultRule['execPolicy']) {
  if (value === undefined || value === null || policy === 'mustExec') return true;
  return policy === 'emptyExec' && (!value || (Array.isArray(value) && !value.length));
}

function defaultValue(record: Model, field: string, at?: number) {
  const { store, values } = record;
  const { default: rule, redundant } = store.fields[field];
  const rows: Row[] = store.data;
  if (rows.length && (redundant || rule?.rule === 'first')) return rows[0][field];
  if (rows.length && rule?.rule === 'prior') return rows[(at ?? rows.length) - 1]?.[field];
  return rule?.exps?.call(record, values, record, store);
}

/** After a change of this field, the fields that depend on it take their default anew. */
export function fillDependents(changed: Model, { name, redundant, fireTarget }: FieldConfig) {
  if (changed.isFilling || !fireTarget) return;
  const { store } = changed;
  const found = dependentFields(store.fields, name);
  const dependents = store.sortFields.filter((field) => found.has(field) && store.fields[field].default?.exps);
  for (const record of redundant ? store.allRecords() : [changed]) {
    record.isFilling = true;
    try {
      for (const field of dependents) {
        record.write(field, store.fields[field].default!.exps!.call(record, record.data, record));
      }
    } finally {
      record.isFilling = false;
    }
  }
}
