import { Collection } from './Collection';
import { DataSetBase } from './DataSetBase';
import type { DataSetConfig, Listener } from './DataSetConfig';
import type { DataSetContainer } from './DataSetContainer';
import type { Row } from './entity';
import { Model, type Change } from './Model';
import { isPlaceholder } from './placeholder';
import { createRowList } from './rowList';

type Operations = {
  [Name in keyof Collection as Collection[Name] extends (...details: any[]) => any ? Name : never]: Collection[Name];
};

type OwnAnswers = 'on' | 'importData' | 'getCurModel' | 'setReadonly' | 'curRecordIsNull';

/** The operations that a child data set leaves to its current store are added at the end of this file. */
const WithOperations = DataSetBase as abstract new (
  ...details: ConstructorParameters<typeof DataSetBase>
) => DataSetBase & Omit<Operations, keyof DataSetBase | OwnAnswers>;

/**
 * The child rows of a parent data set's current record. Each parent record has a data set of its own, its store,
 * made when first needed; the child data set hands everything on to the store of the current one.
 */
export class ChildCollection extends WithOperations {
  readonly className = 'ChildCollection';
  curStore: Collection | null = null;
  /** The stores by their parent record's id. */
  childrenStore: Record<string, Collection> = {};
  parentModel?: Model | Row;
  private readonly listeners: Record<string, Listener[]> = {};
  /** The data set that holds the parent records. Where the parent is a child data set itself, that is its current store. */
  private parentRows?: Collection;
  private readonly followed = new Set<Collection>();
  private idle?: Collection;

  constructor(
    config: DataSetConfig,
    readonly parentStore: Collection | ChildCollection,
    container: DataSetContainer,
  ) {
    super(config, container);
    this.current = this.createEmptyData();
    if (parentStore instanceof ChildCollection) this.followChild(parentStore);
    else this.follow(parentStore);
  }

  private followChild(parent: ChildCollection) {
    for (const store of Object.values(parent.childrenStore)) store.setChildrenHelper(this);
    if (parent.curStore) this.follow(parent.curStore);
    parent.onEmit('createStore', (store: Collection) => store.setChildrenHelper(this));
    parent.onEmit('storechange', (store: Collection | null) => {
      if (store) this.follow(store);
      else this.bindStore();
    });
  }

  private follow(parent: Collection) {
    this.parentRows = parent;
    parent.setChildrenHelper(this);
    this.bindStore(parent.curRecord, parent);
    if (this.followed.has(parent)) return;
    this.followed.add(parent);
    parent.on('recordchange', () => {
      if (parent === this.parentRows) this.bindStore(parent.curRecord, parent);
    });
    parent.on('afterremove', (records: Model[]) => this.followRemoval(records, parent));
    parent.on('clear', () => this.forgetStores((store) => store.parent!.store === parent));
    parent.on('dirtychange', (_parent: Collection, isDirty: boolean, options?: Row) => {
      if (!isDirty) for (const store of this.storesOf(parent)) store.setDirty(false, options);
    });
    parent.on('readonlychange', (_parent: Collection, isReadonly: boolean) => this.setReadonly(isReadonly));
    parent.on('afterchange', (record: Model, _parent: Collection, change: Change) => this.followChange(record, change));
  }

  /** Child rows go with their parent record. Those that all parent records share go over to the first that is left. */
  private followRemoval(removed: Model[], parent: Collection) {
    const isOrphan = (store: Collection) => removed.includes(store.parent!);
    const [heir] = this.isShared ? parent.allRecords() : [];
    if (!heir) return this.forgetStores(isOrphan);
    for (const store of this.storesOf(parent).filter(isOrphan)) {
      store.parent = heir;
      heir.values[this.entityid] = store.data;
      if (store.getDirty()) heir.setDirty(true);
    }
  }

  /** Child rows carry values of their parent, such as the order's number, and change with it. */
  private followChange(parent: Model, { field, value, merged }: Change) {
    const { parentField = [], selfField = [] } = this.config.relation ?? {};
    const own = selfField[parentField.indexOf(field)];
    if (!own) return;
    for (const record of this.openStore(parent)?.models ?? []) {
      if (merged) record.merge(own, value);
      else record.data[own] = value;
    }
  }

  /** Shows the rows of that parent row. */
  bindStore(row?: Row, parent = this.parentRows) {
    if (!row || isPlaceholder(row)) {
      this.parentModel = row;
      this.setCurStore(null);
      this.current = this.createEmptyData();
      return;
    }
    this.parentModel = parent!.getModel(row);
    this.setCurStore(this.getDataSet(this.parentModel) ?? null);
  }

  /** The store of a parent record, made if there is none. */
  getDataSet(parent?: Model | Row): Collection | undefined {
    if (!parent) return this.parentModel instanceof Model ? this.openStore(this.parentModel) : undefined;
    const record = parent instanceof Model ? parent : this.parentRows?.getModel(parent);
    return record && (this.openStore(record) ?? this.createStore(record));
  }

  /** The store of a parent record, if there is one. */
  openStore(parent: Model): Collection | undefined {
    return this.childrenStore[this.storeKey(parent)];
  }

  storesOf(parent: Collection) {
    return Object.values(this.childrenStore).filter((store) => store.parent!.store === parent);
  }

  /** All stores, also the idle one if there is one. */
  private get stores() {
    return [...Object.values(this.childrenStore), this.idle ?? []].flat();
  }

  /** Whether all parent records have the same child rows. */
  private get isShared() {
    return this.config.relation?.type === 'VONE_MANY';
  }

  private storeKey(parent: Model) {
    return this.isShared ? `${this.id}_VONE_MANY` : parent.id;
  }

  private createStore(parent: Model) {
    const key = this.storeKey(parent);
    const id = `${this.id}_${key}`;
    const store = this.container.createDataSet({ ...this.storeConfig(), id, parent }) as Collection;
    this.childrenStore[key] = store;
    parent.values[this.entityid] = store.data;
    this.emitter.emit('createStore', store, this);
    return store;
  }

  /** The parent decides when its child rows load. */
  private storeConfig(): DataSetConfig {
    const { listening = {} } = this.config;
    const events = new Set([...Object.keys(listening), ...Object.keys(this.listeners)]);
    const all = [...events].map((event) => [event, [listening[event] ?? [], this.listeners[event] ?? []].flat()]);
    const own = { entityid: this.entityid, fields: { ...this.fields }, listening: Object.fromEntries(all) };
    return { ...this.config, ...own, action: '' };
  }

  setCurStore(store: Collection | null) {
    if (store === this.curStore) return;
    this.curStore = store;
    this.data = store?.data ?? createRowList(this);
    this.emitter.emit('storechange', store, this);
  }

  clearChildrenStore() {
    this.forgetStores();
    this.parentModel = undefined;
  }

  forgetStores(isMeant?: (store: Collection) => boolean) {
    for (const [key, store] of Object.entries(this.childrenStore)) {
      if (isMeant && !isMeant(store)) continue;
      delete this.childrenStore[key];
      // Nobody wants to hear of a load that may still be on its way.
      store.emitter.removeAllListeners();
      store.dispose();
      this.container.removeDataSet(store.id);
      if (store === this.curStore) this.setCurStore(null);
    }
  }

  /** Hears the events of every store, present and future. */
  on(event: string, listener: Listener) {
    (this.listeners[event] ??= []).push(listener);
    const subscriptions = this.stores.map((store) => store.on(event, listener));
    return {
      remove: () => {
        this.listeners[event] = this.listeners[event].filter((other) => other !== listener);
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  }

  /** Hears the events of this data set itself: "storechange" and "createStore". */
  onEmit(event: 'storechange' | 'createStore', listener: Listener) {
    return this.emitter.on(event, listener);
  }

  emit(event: string, ...details: any[]) {
    this.handOn().emit(event, ...details);
  }

  /**
   * The current store. While there is none, an idle one answers as an empty data set does:
   * it has no rows, and a load of it finds none without asking the server.
   */
  handOn(): Collection {
    if (this.curStore) return this.curStore;
    const noRows = { dataPack: { rows: [] }, outParameter: { factRecordSize: 0, pageNum: 1 } };
    const request = async () => ({ success: true, status: 200, ...noRows });
    this.idle ??= new Collection({ ...this.storeConfig(), id: `${this.id}_idle` }, { request }, this.container);
    return this.idle;
  }

  add(rows: Row | Row[], options?: Row) {
    this.ensureParent();
    return this.curStore?.add(rows, options);
  }

  importData(...details: Parameters<Collection['importData']>) {
    this.ensureParent();
    return this.handOn().importData(...details);
  }

  /** A child row needs a parent row to belong to. */
  private ensureParent() {
    if (this.parentStore.curRecordIsNull()) this.parentStore.add({});
  }

  remove(rows: any, options?: Row) {
    return this.handOn().remove(rows, options);
  }

  get curRecord() {
    return this.curStore?.curRecord ?? this.current;
  }

  set curRecord(row: any) {
    if (!this.curStore) throw new Error(`${this.id}没有当前主记录`);
    this.curStore.setCurRecord(row);
  }

  curRecordIsNull() {
    return isPlaceholder(this.curRecord);
  }

  get models() {
    return this.curStore?.models ?? [];
  }

  get total() {
    return this.curStore?.total ?? 0;
  }

  get pageIndex() {
    return this.curStore?.pageIndex ?? 1;
  }

  get pageSize() {
    return this.curStore?.pageSize ?? null;
  }

  set pageSize(size: number | null) {
    if (this.curStore && size) this.curStore.pageSize = size;
  }

  get operation() {
    return this.config.operation ?? ['insert', 'delete', 'update'];
  }

  get readonly() {
    return this.isReadonly();
  }

  getCurModel() {
    return this.curStore?.getCurModel();
  }

  setReadonly(readonly: boolean) {
    this.config.readonly = readonly;
    for (const store of this.stores) store.setReadonly(readonly);
  }

  setFieldRequired(names: string | string[], required: boolean) {
    const changed = super.setFieldRequired(names, required);
    for (const store of this.stores) store.setFieldRequired(names, required);
    return changed;
  }

  setFieldReadonly(names: string | string[], readonly: boolean, notify = true) {
    for (const store of this.stores) store.setFieldReadonly(names, readonly, false);
    return super.setFieldReadonly(names, readonly, notify);
  }
}

for (let layer = Collection.prototype; layer !== DataSetBase.prototype; layer = Object.getPrototypeOf(layer)) {
  for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(layer))) {
    if (typeof value !== 'function' || name.startsWith('_') || name in ChildCollection.prototype) continue;
    Object.defineProperty(ChildCollection.prototype, name, {
      value(this: ChildCollection, ...details: any[]) {
        return (this.handOn() as any)[name](...details);
      },
    });
  }
}
