import type { ChildCollection } from '../ChildCollection';
import { savedStructures } from '../children';
import type { Collection } from '../Collection';
import type { DataSetConfig } from '../DataSetConfig';
import type { DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';
import { Model, type RecordOptions } from '../Model';
import { createPlaceholder, isPlaceholder } from '../placeholder';
import { DataSetState } from './DataSetState';
import { KeyIndex, keyOf } from './KeyIndex';

/** The ways to name a record: by itself, its row, its key or its id. */
type RecordReference = Model | Row | string | number;

function insert<Item>(list: Item[], item: Item, at?: number) {
  if (at === undefined) list.push(item);
  else list.splice(at, 0, item);
}

/** The rows of a data set, their records, and the current one. */
export abstract class RecordSet extends DataSetState {
  /** The records of the shown rows, in the same order. */
  models: Model[] = [];
  /** All rows. More than are shown only while a filter in memory hides some. */
  sourceData: Row[] = [];
  /** The records as last loaded or saved: `reset` brings them back. */
  protected savedRecords: Model[] = [];
  /** Saved rows that the next save will delete. */
  removed: Row[] = [];

  readonly primary: string[];
  readonly autoTrim: boolean;
  /** The shared values of redundant fields, and those changed since the last save. */
  redundantData: Row = {};
  changeRedundantData: Row = {};

  protected records = new Map<Row, Model>();
  private readonly recordsById = new Map<string, Model>();
  readonly keys: KeyIndex;
  private readonly children: Record<string, ChildCollection> = {};

  constructor(config: DataSetConfig, container: DataSetContainer) {
    super(config, container);
    const { primary = [], autoTrim = false } = this.config;
    this.primary = primary;
    this.keys = new KeyIndex(primary.length ? primary : this.sortFields);
    this.autoTrim = autoTrim;
  }

  /** Each row as it was last loaded or saved. */
  get rawData(): Row[] {
    return this.savedRecords.map((record) => ({ ...record.rawData, ...savedStructures(record) }));
  }

  getRedundantRawData(): Row | undefined {
    const [first] = this.savedRecords;
    return first && Object.fromEntries(this.redundantFields.map((name) => [name, first.rawData[name]]));
  }

  get curRecord() {
    return this.current;
  }

  set curRecord(row: any) {
    this.setCurRecord(row);
  }

  /** Makes a row the current one. Without an argument, no row is current. */
  setCurRecord(reference?: RecordReference | null) {
    if (reference === undefined || reference === null) return this.clearCurrentRecord();
    if (reference === this.current) return;
    const record = this.getModel(reference);
    if (!record) {
      const sought = reference instanceof Model ? reference.values : reference;
      throw new Error(`${this.id}找不到Model在数据,请尝试设置主键字段,${JSON.stringify(sought)}`);
    }
    if (record.data === this.current) return;
    this.current = record.data;
    this.emit('recordchange', this, reference, record);
    if (!record.isNew) record.fetchRelated();
  }

  curRecordIsNull() {
    return isPlaceholder(this.current);
  }

  isEmptyRecord(row?: Row | null) {
    return isPlaceholder(row);
  }

  getCurModel() {
    return this.records.get(this.current);
  }

  getModel(reference?: RecordReference | null): Model | undefined {
    if (reference === undefined || reference === null) return undefined;
    if (typeof reference !== 'object') {
      return this.findByKey(String(reference)) ?? this.recordsById.get(String(reference));
    }
    if (reference instanceof Model) return this.records.get(reference.data);
    return this.records.get(reference) ?? this.findByKey(this.getPrimaryVal(reference));
  }

  /** All records, hidden ones too, in the order of their rows. */
  allRecords(): Model[] {
    return this.sourceData.map((row) => this.records.get(row)!);
  }

  /** The values that child rows take from their parent record. */
  relationValues(): Row | undefined {
    const { parent, relation } = this;
    if (!parent || !relation) return undefined;
    const { selfField = [], parentField = [] } = relation;
    return Object.fromEntries(selfField.map((field, index) => [field, parent.values[parentField[index]]]));
  }

  private findByKey(key: string) {
    return this.keys.find(key, this.records.values());
  }

  indexOf(reference: RecordReference) {
    const record = this.getModel(reference);
    return record ? this.models.indexOf(record) : -1;
  }

  /** The rows with their type: `rows<Order>()`. */
  rows<Own>() {
    return this.data as unknown as Own[];
  }

  getCount() {
    return this.data.length;
  }

  first(): Row | undefined {
    return this.data[0];
  }

  last(): Row | undefined {
    return this.data.at(-1);
  }

  at(index: number): Row | undefined {
    return this.data[index];
  }

  getPrimaryVal(row: Row) {
    return keyOf(row, this.primary.length ? this.primary : this.sortFields);
  }

  getPrimaryData(row: Row): Row {
    return Object.fromEntries(this.primary.map((field) => [field, row[field]]));
  }

  batchSetField(field: string, value: unknown, from = 0, to = this.sourceData.length) {
    for (const row of this.sourceData.slice(from, to)) row[field] = value;
  }

  /** Replaces the rows, or with `append` adds to them. */
  setData(rows: Row[], options: { append?: boolean; [more: string]: any } = {}) {
    const drawn = options.append ? [] : [...this.recordsById].map(([id, record]) => [id, record.getPrimaryVal()] as const);
    if (!options.append) this.clear(false);
    for (const row of rows) this.createRecord(row, { append: options.append });
    // Rows that come again keep their ids, so that the list leaves their lines drawn and in place.
    for (const [id, key] of drawn) {
      const record = this.findByKey(key);
      if (!record || record.uuid) continue;
      record.uuid = id;
      this.registerId(id, record);
    }
    if (this.curRecordIsNull() && this.data.length) this.setCurRecord(this.last());
    this.emit('datachange', this, rows, options);
  }

  /** Empties the data set. Nothing will be deleted on the server. */
  clear(notify = true) {
    this.forgetRows();
    this.savedRecords = [];
    this.clearCurrentRecord();
    if (notify) this.emit('datachange', this, this.data, {});
    this.emit('clear', this);
  }

  protected forgetRows() {
    this.data.length = 0;
    this.models = [];
    this.sourceData = [];
    this.removed = [];
    this.records = new Map();
    this.recordsById.clear();
    this.keys.clear();
    this.forgetRedundant();
  }

  /** Takes shown records out, and answers with those that were there. If the current row goes, another one becomes current. */
  protected takeOut(records: Model[]) {
    let gap = -1;
    const taken = records.filter((record) => {
      const index = this.models.indexOf(record);
      if (index < 0) return false;
      const row = record.data;
      this.models.splice(index, 1);
      this.data.splice(index, 1);
      this.sourceData.splice(this.sourceData.indexOf(row), 1);
      this.keys.remove(record);
      this.records.delete(row);
      if (record.uuid) this.recordsById.delete(record.uuid);
      if (!record.isNew) this.removed.push(record.getUpdateOldData());
      if (row === this.current) gap = index;
      else if (index < gap) gap--;
      return true;
    });
    if (gap >= 0) this.setCurRecord(this.data[gap] ?? this.data[gap - 1]);
    return taken;
  }

  protected forgetRedundant() {
    this.redundantData = {};
    this.changeRedundantData = {};
  }

  /** Makes a row's record and takes it in, unless a new row breaks a rule of its fields. */
  protected createRecord(row: Row, options: RecordOptions = {}) {
    const record = new Model(this.whole, row, options);
    if (record.isError) return undefined;
    if (!options.isNew && !options.append) this.savedRecords.push(record);
    insert(this.sourceData, record.data, options.at);
    insert(this.data, record.data, options.at);
    insert(this.models, record, options.at);
    this.records.set(record.data, record);
    this.keys.add(record);
    if (record.uuid) this.registerId(record.uuid, record);
    return record;
  }

  createEmptyData(withDefaults = false): Row {
    const empty = super.createEmptyData();
    if (!withDefaults) return empty;
    const { values } = new Model(this.whole, {}, { isNew: true });
    return createPlaceholder(this, values);
  }

  protected getById(id: string) {
    return this.recordsById.get(id);
  }

  /** Records are found by their id from the moment that someone has asked for it. */
  registerId(id: string, record: Model) {
    if (this.records.has(record.data)) this.recordsById.set(id, record);
  }

  getChildrenHelper(): Record<string, ChildCollection>;
  getChildrenHelper(key: string): ChildCollection | undefined;
  getChildrenHelper(key?: string): Record<string, ChildCollection> | ChildCollection | undefined {
    return key === undefined ? this.children : this.children[key];
  }

  setChildrenHelper(child: ChildCollection) {
    this.children[child.entityid] = child;
  }

  getFieldChildrenHelper(key: string) {
    return this.getChildrenHelper(key);
  }

  /** Gives all rows the one value of a redundant field. */
  shareValue(field: string, value: unknown) {
    if (field in this.redundantData && this.redundantData[field] === value) return;
    this.redundantData[field] = value;
    this.changeRedundantData[field] = value;
    for (const record of this.records.values()) record.put(field, value);
  }

  /** This data set as the finished class, which records and helpers know. `RecordSet` is only a layer of it. */
  protected get whole() {
    return this as unknown as Collection;
  }
}
