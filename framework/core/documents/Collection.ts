import {
  change,
  CollectionFile,
  type Change,
  type Documents,
  type StoredDocument,
} from '#/framework/core/documents/CollectionFile';
import { inOrderOf, matches, type Condition, type Sorting } from '#/framework/core/documents/condition';
import { OrderedGroups, type Grouping } from '#/framework/core/documents/OrderedGroups';
import { inOrder } from '#/platform/inOrder';

/** The error is null on success. */
export type Callback<Result = any> = (error: Error | null, result?: Result) => void;

/** Documents are JSON: what comes in and goes out are copies that nobody else holds. */
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/** JSON documents that outlive the app's run. Writes happen one after the other, each wholly or not at all. */
export class Collection {
  private static readonly open = new Map<string, Collection>();

  /** Everyone who opens a collection works on the same one. */
  static named(name: string, grouping?: Grouping) {
    const collection = Collection.open.get(name) ?? new Collection(name, grouping);
    Collection.open.set(name, collection);
    return collection;
  }

  private readonly file: CollectionFile;
  private documents!: Documents;
  private groups?: OrderedGroups;
  private readonly loaded: Promise<void>;
  private readonly oneByOne = inOrder();

  private constructor(name: string, grouping?: Grouping) {
    this.file = new CollectionFile(name);
    this.loaded = this.file.read().then((documents) => {
      this.documents = documents;
      if (grouping) this.groups = new OrderedGroups(grouping, documents.values());
    });
    this.loaded.catch(() => {});
  }

  /** One document or a list. An `_id` that is taken refuses the whole list. */
  insert(given: StoredDocument | StoredDocument[], callback?: Callback) {
    this.write(callback, () => {
      const documents = copy([given].flat());
      const ids = new Set();
      for (const { _id } of documents) {
        const isTaken = ids.has(_id) || this.documents.has(_id);
        if (_id == null || isTaken) throw new Error(`A document needs an _id of its own, not ${_id}`);
        ids.add(_id);
      }
      return { changes: documents.map((document) => [document._id, document]), result: copy(given) };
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
        this.answer(done, () => {
          const sorted =
            this.groups?.find(condition, sorting, from + most) ?? this.matching(condition).sort(inOrderOf(sorting));
          return copy(sorted.slice(from, from + most));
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
    this.write(callback, () => {
      if (!$set || Object.keys(others).length) throw new Error('The document store updates with $set alone');
      const found = this.matching(condition).slice(0, multi ? undefined : 1);
      const changes = found.map((document): Change => [
        document._id,
        { ...document, ...copy($set), _id: document._id },
      ]);
      return { changes, result: changes.length };
    });
  }

  remove(condition: Condition, { multi = false } = {}, callback?: Callback<number>) {
    this.write(callback, () => {
      const found = this.matching(condition).slice(0, multi ? undefined : 1);
      return { changes: found.map(({ _id }): Change => [_id, null]), result: found.length };
    });
  }

  private matching(condition: Condition) {
    const isOne = typeof condition._id === 'string' || typeof condition._id === 'number';
    const documents = isOne ? [this.documents.get(condition._id)] : [...this.documents.values()];
    return documents.filter((document): document is StoredDocument => !!document && matches(document, condition));
  }

  private answer<Result>(callback: Callback<Result> | undefined, read: () => Result | Promise<Result>) {
    this.loaded.then(read).then(
      (result) => callback?.(null, result),
      (error) => callback?.(error),
    );
  }

  private write<Result>(callback: Callback<Result> | undefined, step: () => { changes: Change[]; result: Result }) {
    const run = async () => {
      const { changes, result } = step();
      if (changes.length) await this.file.write(this.documents, changes);
      for (const [id, document] of changes) this.groups?.replace(this.documents.get(id), document);
      change(this.documents, changes);
      return result;
    };
    this.answer(callback, () => this.oneByOne(run));
  }
}
