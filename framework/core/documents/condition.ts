/*
 * Decides which documents a query selects and in what order they come. A document must meet the
 * condition on each named field, while `$or` is content with one of its conditions. The comparator
 * treats an absent field as an empty string, and `OrderedGroups` does the same in its binary
 * searches, so the two must change together.
 */
import { isRecord } from '#/framework/core/values/record';
import type { StoredDocument } from '#/platform/documents';

/** Fields and the values they must have, or records of operators for them; `$or` holds a list of conditions. */
export type Condition = Record<string, any>;

/** 1 for ascending, -1 or "-1" for descending; the first field counts most. */
export type Sorting = Record<string, 1 | -1 | '1' | '-1'>;

/**
 * Values of different types are never in range: a missing field or the text "5" fails `$lt: 10`.
 */
const comparable = (a: unknown, b: unknown) => typeof a === typeof b && ['number', 'string'].includes(typeof a);

const operators: Record<string, (value: any, limit: any) => boolean> = {
  $lt: (value, limit) => comparable(value, limit) && value < limit,
  $lte: (value, limit) => comparable(value, limit) && value <= limit,
  $gt: (value, limit) => comparable(value, limit) && value > limit,
  $regex: (value, pattern) => typeof value === 'string' && new RegExp(pattern).test(value),
};

function fits(value: unknown, wanted: unknown): boolean {
  const names = isRecord(wanted) ? Object.keys(wanted) : [];
  if (names.length && names.every((name) => name.startsWith('$'))) {
    return names.every((name) => {
      if (!operators[name]) throw new Error(`The document store does not know the operator ${name}`);
      return operators[name](value, (wanted as Condition)[name]);
    });
  }
  // Objects and lists are equal when their JSON is, so the order of keys counts. Asking for null
  // does not find a document that lacks the field.
  return value === wanted || (typeof value === 'object' && JSON.stringify(value) === JSON.stringify(wanted));
}

export const matches = (document: StoredDocument, condition: Condition): boolean =>
  Object.entries(condition).every(([name, wanted]) =>
    name === '$or' ? wanted.some((other: Condition) => matches(document, other)) : fits(document[name], wanted),
  );

/** Documents without the field come first. */
export const inOrderOf = (sorting: Sorting) => (a: StoredDocument, b: StoredDocument) => {
  for (const [name, direction] of Object.entries(sorting)) {
    const [first, second] = [a[name] ?? '', b[name] ?? ''];
    if (first !== second) return (first < second ? -1 : 1) * Number(direction);
  }
  return 0;
};
