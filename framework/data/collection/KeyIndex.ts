import type { Row } from '../entity';
import type { Model } from '../Model';

/** Stands between the values of a key, so that "1" and "23" are not taken for "12" and "3". */
const SEPARATOR = '\u001f';

export const keyOf = (row: Row, keyFields: string[]) => keyFields.map((field) => row[field] ?? '').join(SEPARATOR);

/**
 * Finds records by their key fields. It is filled when someone first looks: most data sets are never asked.
 * Keys need not be unique, so each can lead to several records, the oldest first.
 */
export class KeyIndex {
  private sharers?: Map<string, Set<Model>>;

  constructor(private readonly keyFields: string[]) {}

  isKey(field: string) {
    return this.keyFields.includes(field);
  }

  find(key: string, all: Iterable<Model>): Model | undefined {
    if (!this.sharers) {
      this.sharers = new Map();
      for (const record of all) this.add(record);
    }
    return this.sharers.get(key)?.values().next().value;
  }

  add(record: Model) {
    if (!this.sharers) return;
    const key = keyOf(record.values, this.keyFields);
    const sharers = this.sharers.get(key);
    if (sharers) sharers.add(record);
    else this.sharers.set(key, new Set([record]));
  }

  remove(record: Model) {
    this.sharers?.get(keyOf(record.values, this.keyFields))?.delete(record);
  }

  clear() {
    this.sharers = undefined;
  }
}
