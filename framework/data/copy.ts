import type { Row } from './entity';

/** A plain copy, lists and records inside it too. */
export function deepCopy(value: any): any {
  if (value === null || typeof value !== 'object') return value;
  if (value instanceof Date) return new Date(value);
  return Array.isArray(value) ? value.map(deepCopy) : copyRow(value);
}

export function copyRow(row: Row): Row {
  const copy = { ...row };
  // Most rows are flat: they cost one spread.
  for (const key in copy) {
    if (copy[key] !== null && typeof copy[key] === 'object') copy[key] = deepCopy(copy[key]);
  }
  return copy;
}

/** Whether two values are the same. Null equals undefined; lists, records and dates are the same when their texts are. */
export function isSame(one: any, other: any) {
  if ((one ?? null) === (other ?? null)) return true;
  if (!one || !other || typeof one !== 'object' || typeof other !== 'object') return false;
  return JSON.stringify(one) === JSON.stringify(other);
}
