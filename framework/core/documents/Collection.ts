import { inOrderOf, matches, type Condition, type Sorting } from '#/framework/core/documents/condition';
import { OrderedGroups, type Grouping } from '#/framework/core/documents/OrderedGroups';
import { documents, type StoredDocument } from '#/platform/documents';
import { inOrder } from '#/platform/inOrder';
import { nextTurn } from '#/platform/nextTurn';

/** The error is null on success. */
export type Callback<Result = any> = (error: Error | null, result?: Result) => void;

/** Documents are JSON: what comes in and goes out are copies that nobody else holds. */
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

const portion = 500;

/** Takes a step on a portion of the documents after the other. In between the screen has its turn. */
async function inPortions(documents: StoredDocument[], step: (some: StoredDocument[]) => void) {
  for (let from = 0; from < documents.length; from += portion) {
    if (from) await new Promise<void>(nextTurn);
    step(documents.slice(from, from + portion));
  }
}

/** JSON documents that outlive the app's run. Writes happen one after the other, each wholly or not at all. */
export class Collection {
  private static readonly open = new Map<string, Collection>();

  /** Everyone who opens a collection works on the same one. */
  static named(name: string, grouping?: Grouping) {
    const collection = Collection.open.get(name) ?? new Collection(name, grouping);
    Collection.open.set(name, collection);
    return collection;
  }

  private readonly documents = new Map<StoredDocument['_id'], StoredDocument>();
  private readonly groups?: OrderedGroups;
  private loading?: Promise<void>;
  private readonly oneByOne = inOrder();

  private constructor(
    private readonly name: string,
    grouping?: Grouping,
  ) {
    this.groups = grouping && new OrderedGroups(grouping);
    this.load().catch(() => {});
  }

  /** What could not be read is asked for again: a phone that was full may have room by then. */
  private load() {
    this.loading ??= this.read().catch((error) => {
      this.loading = undefined;
      throw error;
    });
    return this.loading;
  }

  private async read() {
    await inPortions(await documents.read(this.name), (some) => some.forEach((document) => this.hold(document._id, document)));
  }

  /** Keeps a document under its id or, without a document, removes the one that is there. */
  private hold(id: StoredDocument['_id'], document?: StoredDocument) {
    this.groups?.replace(this.documents.get(id), document);
    if (document) this.documents.set(id, document);
    else this.documents.delete(id);
  }

  /** One document or a list. An `_id` that is taken refuses the whole list. */
  insert(given: StoredDocument | StoredDocument[], callback?: Callback) {
    this.write('write', callback, () => {
      const changed = copy([given].flat());
      const ids = new Set();
      for (const { _id } of changed) {
        const isTaken = ids.has(_id) || this.documents.has(_id);
        if (_id == null || isTaken) throw new Error(`A document needs an _id of its own, not ${_id}`);
        ids.add(_id);
      }
      return { changed, result: copy(given) };
    });
  }

  /** Without a callback it gives a cursor: sort, skip, limit, then `exec`. */
  find(condition: Condition, callback?: Callback<StoredDocument[]>) {
    let sorting: Sorting = {};
    let from = 0;
    let most = Infinity;
    const cursor = {
      sort: (by: Sorting) => ((sorting = by), cursor),
      skip: (count: number) => ((from = Math.max(0, count)), cursor),
      limit: (count: number) => ((most = count), cursor),
      exec: (done?: Callback<StoredDocument[]>) =>
        this.answer(done, async () => {
          const sorted =
            this.groups?.find(condition, sorting, from + most) ?? this.matching(condition).sort(inOrderOf(sorting));
          const copies: StoredDocument[] = [];
          await inPortions(sorted.slice(from, from + most), (some) => copies.push(...copy(some)));
          return copies;
        }),
    };
    if (callback) cursor.exec(callback);
    return cursor;
  }

  count(condition: Condition, callback?: Callback<number>) {
    this.answer(callback, () => this.matching(condition).length);
  }

  /** Changes the first match, or all with `multi`, and answers how many. */
  update(
    condition: Condition,
    { $set, ...others }: Record<string, any>,
    { multi = false } = {},
    callback?: Callback<number>,
  ) {
    this.write('write', callback, () => {
      if (!$set || Object.keys(others).length) throw new Error('The document store updates with $set alone');
      const found = this.matching(condition).slice(0, multi ? undefined : 1);
      const changed = found.map((document) => ({ ...document, ...copy($set), _id: document._id }));
      return { changed, result: changed.length };
    });
  }

  remove(condition: Condition, { multi = false } = {}, callback?: Callback<number>) {
    this.write('remove', callback, () => {
      const changed = this.matching(condition).slice(0, multi ? undefined : 1);
      return { changed, result: changed.length };
    });
  }

  private matching(condition: Condition) {
    const isOne = typeof condition._id === 'string' || typeof condition._id === 'number';
    const documents = isOne ? [this.documents.get(condition._id)] : [...this.documents.values()];
    return documents.filter((document): document is StoredDocument => !!document && matches(document, condition));
  }

  private answer<Result>(callback: Callback<Result> | undefined, read: () => Result | Promise<Result>) {
    this.load().then(read).then(
      (result) => callback?.(null, result),
      (error) => callback?.(error),
    );
  }

  /** Memory follows the disk: what could not be written has not happened. */
  private write<Result>(
    change: 'write' | 'remove',
    callback: Callback<Result> | undefined,
    step: () => { changed: StoredDocument[]; result: Result },
  ) {
    const run = async () => {
      const { changed, result } = step();
      if (changed.length) await documents[change](this.name, changed);
      for (const document of changed) this.hold(document._id, change === 'write' ? document : undefined);
      return result;
    };
    this.answer(callback, () => this.oneByOne(run));
  }
}
