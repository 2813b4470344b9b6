import { guid } from '#/framework/core/values/guid';
import { adoptChildren } from './children';
import type { Collection } from './Collection';
import { copyRow, isSame } from './copy';
import type { Row } from './entity';
import { fillDefaults, fillDependents, normalised, trimmed } from './filling';
import type { FieldConfig } from './fields';
import { updateSummaries } from './summaries';
import { passesChecks } from './validation';

export interface RecordOptions {
  isNew?: boolean;
  isOverride?: boolean;
  /** Whether the record is rebuilt from a temporary save. */
  restoreTemporary?: boolean;
  append?: boolean;
  at?: number;
  isRelationLoad?: Record<string, boolean>;
  /** Unsaved changes, laid over the values. */
  modifyData?: Row;
}

export interface Change {
  field: string;
  oldValue: any;
  value: any;
  /** Whether the value came with the server's answer to a save. */
  merged?: boolean;
}

/** One row of a data set, which knows what has changed in it since it was loaded or saved. */
export class Model {
  readonly className = 'Model';
  readonly store: Collection;
  /** The row as everyone uses it: reading is plain, writing runs `write`. */
  data!: Row;
  /** The plain values behind the row. */
  values!: Row;
  isNew: boolean;
  /** Whether the next save replaces the row that has the same key on the server. */
  isOverride: boolean;
  readonly restoreTemporary: boolean;
  readonly append: boolean;
  /** Whether a new record's values break a rule of their fields. The data set then drops the record. */
  isError = false;
  /** Set by a listener of "beforechange" to refuse the write. */
  cancel = false;
  selected = false;
  /** The child data sets whose rows are here already. */
  readonly isRelationLoad: Record<string, boolean>;
  /** Fields that are read-only in this row alone. */
  readonlyCfg: Record<string, boolean> = {};
  /** The id, once someone has asked for it. */
  uuid?: string;
  /** The data sets that hold its structured fields. A removed record keeps them: `reset` may bring it back. */
  structures?: Record<string, Collection>;
  /** The old values of all fields that have changed since the last load or save. */
  private original: Row = {};
  private isDirty: boolean;
  /** Whether dependent fields are being filled. Their changes fill no further ones. */
  isFilling = false;

  constructor(store: Collection, data: Row, options: RecordOptions = {}) {
    const { isNew = false, restoreTemporary = false, modifyData } = options;
    this.store = store;
    this.isNew = isNew;
    this.isOverride = options.isOverride ?? false;
    this.restoreTemporary = restoreTemporary;
    this.append = options.append ?? false;
    this.isRelationLoad = { ...options.isRelationLoad };
    this.isDirty = isNew || restoreTemporary;

    const values = copyRow(data);
    if ('__temp' in values) delete values.__temp;
    if (isNew && !this.accepts(values)) {
      this.isError = true;
      return;
    }
    Object.assign(values, store.relationValues());
    this.values = values;
    this.data = new Proxy(values, new RowView(this));
    if (isNew) fillDefaults(this, options.at);
    else if (store.autoTrim) for (const name of store.sortFields) this.put(name, trimmed(this, name, values[name]));
    for (const name of store.redundantFields) {
      if (name in store.redundantData) this.put(name, store.redundantData[name]);
    }
    if (modifyData) for (const [name, value] of Object.entries(modifyData)) this.put(name, value);
    adoptChildren(this);
  }

  /** The record's id, made when first asked for: few records ever need one, and random numbers are slow on a phone. */
  get id(): string {
    if (!this.uuid) {
      this.uuid = guid();
      this.store.registerId(this.uuid, this);
    }
    return this.uuid;
  }

  /** The values as last loaded or saved, without the rows that other data sets hold. */
  get rawData(): Row {
    return { ...this.ownValues(), ...this.original };
  }

  get fields(): Record<string, FieldConfig> {
    return this.store.fields;
  }

  get at() {
    return this.getIndex();
  }

  getIndex() {
    return this.store.indexOf(this);
  }

  getPrimaryVal() {
    return this.store.getPrimaryVal(this.values);
  }

  isReadonly(): boolean {
    return this.store.isReadonly();
  }

  setSelect(selected: boolean) {
    this.selected = selected;
  }

  setListFieldReadonly(field: string, readonly: boolean) {
    this.readonlyCfg[field] = readonly;
    this.store.emit('listfieldreadonlychange', this, this.store, field, readonly);
  }

  getListFieldReadonly(field: string) {
    return !!this.readonlyCfg[field];
  }

  get(field: string, fallback?: unknown) {
    return this.values[field] || fallback;
  }

  /** Writes one field, or several. Child rows are matched with those that are there; `childrenClear` replaces them. */
  set(field: string, value: unknown, options?: { childrenClear?: boolean }): void;
  set(values: Row, options?: { childrenClear?: boolean }): void;
  set(target: string | Row, ...rest: any[]) {
    const [values, options] = typeof target === 'string' ? [{ [target]: rest[0] }, rest[1]] : [target, rest[0]];
    for (const [field, value] of Object.entries(values as Row)) {
      if (field.startsWith('$') || value === this.values[field]) continue;
      const children = value && typeof value === 'object' ? this.getChildStore(field) : null;
      if (!children) {
        this.write(field, value);
        continue;
      }
      if (options?.childrenClear) children.removeAll();
      for (const row of [value].flat()) {
        const child = children.getModel(row);
        if (child) child.set(row, options);
        else children.add(row);
      }
    }
  }

  /** Every write to the row comes through here. A refused one leaves the old value. */
  write(field: string, given: unknown) {
    if (!field) throw new Error(`${given}:设置值时字段不能为空`);
    const { store } = this;
    const definition = this.fields[field];
    const value = normalised(this, field, given);
    const oldValue = this.values[field];
    if (value === oldValue) return;

    const change: Change = { field, oldValue, value };
    this.cancel = store.cancel = false;
    store.emit('beforechange', this, store, change);
    if (!definition) {
      this.put(field, value);
      store.emit('afterchange', this, store, change);
      return;
    }
    if (this.cancel || store.cancel || !passesChecks(this, field, value, this.data)) return;

    this.put(field, value);
    this.setDirty(true);
    if (definition.redundant) store.shareValue(field, value);
    this.summaryUpdate(field);
    store.cancel = false;
    store.emit('afterchange', this, store, change);
    if (!store.cancel) fillDependents(this, definition);
  }

  /** Stores a value without checks and events. */
  put(field: string, value: unknown) {
    const { values, original } = this;
    if (value === values[field]) return;
    if (!(field in original)) original[field] = values[field];
    const { keys } = this.store;
    const isKey = keys.isKey(field);
    if (isKey) keys.remove(this);
    values[field] = value;
    if (isKey) keys.add(this);
  }

  /** Whether a new record's first values keep the rules of their fields. */
  private accepts(values: Row) {
    const given = Object.entries(values).filter(([, value]) => value !== undefined);
    return given.every(([field, value]) => passesChecks(this, field, value, values));
  }

  summaryUpdate(field: string) {
    if (this.fields[field]?.summaryUpdates) updateSummaries(this, field);
  }

  getDirty() {
    return this.isDirty;
  }

  setDirty(dirty: boolean) {
    this.isDirty = dirty;
    if (dirty) this.store.setDirty(true);
  }

  /** The changes that a save sends of this record: shared values, and its own. */
  getModify(): Row {
    return { ...this.getRedundantModify(), ...this.changes() };
  }

  getRedundantModify(): Row {
    return { ...this.store.changeRedundantData };
  }

  private changes(): Row {
    const { original, values } = this;
    const changed = Object.keys(original).filter((field) => !isSame(values[field], original[field]));
    return Object.fromEntries(changed.map((field) => [field, values[field]]));
  }

  /** The values by which the server knows the row. */
  getUpdateOldData(): Row {
    return this.rawData;
  }

  /** All values but the rows that other data sets hold. */
  ownValues(): Row {
    const own = { ...this.values };
    for (const key in this.store.getChildrenHelper()) delete own[key];
    for (const key in this.store.fieldDs) delete own[key];
    return own;
  }

  /** Notes that the server has these changes. Values that differ from them were typed since, and stay unsaved. */
  markSaved(changes: Row) {
    for (const [field, value] of Object.entries(changes)) {
      if (isSame(this.values[field], value)) delete this.original[field];
      else this.original[field] = value;
    }
    this.isNew = false;
  }

  refreshDirty() {
    this.isDirty = !!Object.keys(this.changes()).length || this.openChildren().some((child) => child.getDirty());
  }

  /** Makes the present state the saved one. */
  clearUp() {
    if (!this.isDirty) return;
    this.markSaved(this.changes());
    for (const child of this.openChildren()) child.clearUp();
    this.isDirty = false;
  }

  /** Takes over a row of the server's answer to a save. */
  syncData(row: Row) {
    for (const [field, value] of Object.entries(row)) {
      if (field.startsWith('$')) continue;
      const children = value && typeof value === 'object' ? this.getChildStore(field) : null;
      if (children) children.syncData([value].flat());
      else this.merge(field, value);
    }
  }

  /**
   * The server's value is right as it is: nothing checks it, and no other field is computed from it.
   * A value typed since the save was sent stays.
   */
  merge(field: string, value: unknown) {
    const oldValue = this.values[field];
    if (field in this.original && !isSame(oldValue, this.original[field])) {
      this.original[field] = value;
      return;
    }
    if (isSame(value, oldValue)) return;
    this.put(field, value);
    delete this.original[field];
    this.store.emit('afterchange', this, this.store, { field, oldValue, value, merged: true } satisfies Change);
  }

  /** This record's own child rows, in a data set that is made when first asked for. */
  getChildStore(key: string): Collection | null {
    return this.store.getChildrenHelper(key)?.getDataSet(this) ?? null;
  }

  getFieldChildStore(id: string) {
    return this.getChildStore(id);
  }

  getChildStores(): Record<string, Collection> {
    const keys = Object.keys(this.store.getChildrenHelper());
    return Object.fromEntries(keys.map((key) => [key, this.getChildStore(key)!]));
  }

  /** The child data sets that exist by now. */
  openChildren(): Collection[] {
    return Object.values(this.store.getChildrenHelper()).flatMap((child) => child.openStore(this) ?? []);
  }

  /** Loads the child rows that are not here yet, of one child data set or of all. */
  fetchRelated(only?: string) {
    for (const key of only ? [only] : Object.keys(this.store.getChildrenHelper())) {
      if (this.isRelationLoad[key]) continue;
      const children = this.getChildStore(key);
      if (!children || !['Collection', 'DynamicCollection'].includes(children.className)) continue;
      this.setRelationLoaded(children, key, true);
      children.loadDataByParent()?.catch(() => this.setRelationLoaded(children, key, false));
    }
  }

  setRelationLoaded(children: Collection, key: string, isLoaded: boolean) {
    const others = children.relation?.type === 'VONE_MANY' ? this.store.allRecords() : [];
    for (const record of [this, ...others]) record.isRelationLoad[key] = isLoaded;
  }

  moveUp(options?: Row) {
    const { at } = this;
    if (at > 0) this.store.swapIndex(at, at - 1, options);
  }

  moveDown(options?: Row) {
    const { at } = this;
    if (at < this.store.getCount() - 1) this.store.swapIndex(at, at + 1, options);
  }

  moveTop() {
    this.store.moveTop(this);
  }

  moveBottom() {
    this.store.moveBottom(this);
  }
}

class RowView implements ProxyHandler<Row> {
  constructor(private readonly record: Model) {}

  set(_values: Row, field: string, value: unknown) {
    this.record.write(field, value);
    return true;
  }
}
