import { nextTurn } from './nextTurn';

/** This many entries are read at once. Then the screen has its turn. */
const portion = 500;

/**
 * A map that outlives the page, for the browser's side of a service. The browser's database takes what localStorage
 * cannot: blobs, and keys that scripts cannot read out. Without a database (Node) it lasts as long as the process.
 */
export class KeptMap<Value, Key extends string | number = string> {
  /** What is known now: all of it once `ready` has settled. */
  readonly values = new Map<Key, Value>();
  readonly ready: Promise<void>;
  /** Why the browser could not open its database. What is written then lasts as long as the page. */
  failure?: Error;
  private database?: IDBDatabase;

  constructor(private readonly name: string, keep = 'indexedDB' in globalThis) {
    const failed = (error?: Error) => {
      this.failure = new Error(`The browser keeps no ${name} beyond this page: ${error?.message}`);
      console.warn(this.failure.message);
    };
    this.ready = keep ? this.load().catch(failed) : Promise.resolve();
  }

  /** Looks into the database for what this page does not know: another tab may have written it meanwhile. */
  async get(key: Key) {
    await this.ready;
    return this.values.get(key) ?? this.getAnew(key);
  }

  /** Asks the database also for what this page knows: another tab may have changed or removed it meanwhile. */
  async getAnew(key: Key) {
    await this.ready;
    if (this.database) {
      const value = await result<Value | undefined>(this.database.transaction('records').objectStore('records').get(key));
      value === undefined ? this.values.delete(key) : this.values.set(key, value);
    }
    return this.values.get(key);
  }

  /** Writes all changes or none. An undefined value removes its key. */
  async write(...changes: [key: Key, value: Value | undefined][]) {
    await this.ready;
    if (this.database) {
      const transaction = this.database.transaction('records', 'readwrite');
      const records = transaction.objectStore('records');
      for (const [key, value] of changes) value === undefined ? records.delete(key) : records.put(value, key);
      await new Promise<void>((resolve, reject) => {
        transaction.oncomplete = () => resolve();
        transaction.onabort = () =>
          reject(new Error(`The browser could not keep ${this.name}: ${transaction.error?.message}`));
      });
    }
    for (const [key, value] of changes) value === undefined ? this.values.delete(key) : this.values.set(key, value);
  }

  /** All keys, also of what another tab has written since this page began. */
  async keys() {
    await this.ready;
    const records = this.database?.transaction('records').objectStore('records');
    return records ? ((await result(records.getAllKeys())) as Key[]) : [...this.values.keys()];
  }

  async clear() {
    await this.write(...(await this.keys()).map((key): [Key, undefined] => [key, undefined]));
  }

  private async load() {
    const opening = indexedDB.open(this.name);
    opening.onupgradeneeded = () => opening.result.createObjectStore('records');
    const database = await result(opening);
    for (let rest: IDBKeyRange | undefined; ; ) {
      const records = database.transaction('records').objectStore('records');
      const asked = [result(records.getAllKeys(rest, portion)), result<Value[]>(records.getAll(rest, portion))] as const;
      const [keys, values] = await Promise.all(asked);
      keys.forEach((key, index) => this.values.set(key as Key, values[index]!));
      if (keys.length < portion) break;
      rest = IDBKeyRange.lowerBound(keys.at(-1), true);
      await new Promise<void>(nextTurn);
    }
    this.database = database;
  }
}

const result = <Answer>(request: IDBRequest<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
