import { Collection, type Callback } from '#/framework/core/documents/Collection';
import type { Condition, Sorting } from '#/framework/core/documents/condition';
import type { Grouping } from '#/framework/core/documents/OrderedGroups';
import type { StoredDocument } from '#/platform/documents';
import { nextTurn } from '#/platform/nextTurn';

type OperationName = 'insert' | 'find' | 'update' | 'remove';

interface Operation {
  name: OperationName;
  args: any[];
  isPatient?: boolean;
}

interface Paging {
  sort?: Sorting;
  /** Counted from 1. */
  page?: number;
  limit?: number;
}

interface Queue {
  queue: Operation[];
  inProgress: boolean;
}

/** The queue of each collection: the same one, however often the collection is opened. */
const queues = new WeakMap<Collection, Queue>();

/**
 * A collection of JSON documents on the phone. Writes queue up and run in the order in which they were asked for;
 * reads run at once, unless they queue up too. A queued `find` can hold the queue until `startNext`. Who is `isPatient`
 * lets all others go first.
 */
export class Mongodb {
  readonly db: Collection;
  readonly txLocks: Queue;

  /** With a grouping, the documents of one group come at once in its order, however many there are. */
  constructor(
    fileName: string,
    grouping?: Grouping,
    private readonly isPatient = false,
  ) {
    this.db = Collection.named(fileName, grouping);
    this.txLocks = queues.get(this.db) ?? { queue: [], inProgress: false };
    queues.set(this.db, this.txLocks);
  }

  /** Lets the next operation begin: whoever holds the queue calls this when he is done. */
  startNext() {
    this.txLocks.inProgress = false;
    this.startNextTransaction();
  }

  insert(document: StoredDocument | StoredDocument[], callback?: Callback, queued = true) {
    if (queued) this._addOperateTransaction('insert', true, callback, document);
    else this.db.insert(document, callback);
  }

  /** Without a paging record every match comes. */
  query(condition: Condition = {}, paging?: Paging | null, callback?: Callback<StoredDocument[]>) {
    if (!paging) return this.find(condition, callback);
    const { sort = {}, page = 1, limit = 10 } = paging;
    if (page < 1) console.error('分页查询page不能小于1');
    this.db
      .find(condition)
      .sort(sort)
      .skip(page > 1 ? (page - 1) * limit : 0)
      .limit(limit)
      .exec(callback);
  }

  find(condition: Condition, callback?: Callback<StoredDocument[]>, queued = false, release = true) {
    if (typeof condition !== 'object' || !condition) {
      console.error('查询条件类型不正确，条件为json对象， eg:{id:"1"}');
    } else if (queued) this._addOperateTransaction('find', release, callback, condition);
    else this.db.find(condition).exec(callback);
  }

  count(condition: Condition, callback?: Callback<number>) {
    this.db.count(condition, callback);
  }

  update(
    query: Condition,
    values: Record<string, any>,
    operator = 'set',
    options = {},
    callback?: Callback<number>,
    queued = true,
  ) {
    this._update(query, { [`$${operator}`]: values }, options, callback, queued);
  }

  _update(query: Condition, update: Record<string, any>, options = {}, callback?: Callback<number>, queued = true) {
    if (queued) this._addOperateTransaction('update', true, callback, query, update, options);
    else this.db.update(query, update, options, callback);
  }

  remove(query: Condition, options = {}, callback?: Callback<number>) {
    this._addOperateTransaction('remove', true, callback, query, options);
  }

  _addOperateTransaction(name: OperationName, release = true, callback: Callback | undefined, ...args: any[]) {
    const complete: Callback = (...answer) => {
      if (release) this.startNext();
      callback?.(...answer);
    };
    this.addTransaction({ name, args: [...args, complete], isPatient: this.isPatient });
  }

  addTransaction(operation: Operation) {
    console.debug('*** addTransaction');
    const { queue } = this.txLocks;
    const patient = operation.isPatient ? -1 : queue.findIndex(({ isPatient }) => isPatient);
    queue.splice(patient < 0 ? queue.length : patient, 0, operation);
    this.startNextTransaction();
  }

  /** A turn later: whoever was just answered has its say before the next operation begins. */
  startNextTransaction() {
    nextTurn(() => {
      if (this.txLocks.inProgress) return;
      const next = this.txLocks.queue.shift();
      if (!next) return;
      this.txLocks.inProgress = true;
      this.run(next);
    });
  }

  run({ name, args }: Operation) {
    (this.db[name] as (...args: any[]) => void)(...args);
  }
}

export { Mongodb as MbMongodb };
