import type { Row } from '../entity';
import { Model } from '../Model';
import { checkFields, checkRules, type ValidateError } from '../validation';
import { Loading } from './Loading';

interface AddOptions {
  at?: number;
  isOverride?: boolean;
  /** `reset` adds these rows again. */
  isRaw?: boolean;
  [recordOption: string]: any;
}

/** Changing rows on the phone: adding, removing, undoing, ordering and checking them. */
export abstract class Editing extends Loading {
  /** The reason that a listener of "beforevalidateerror" gives for its refusal. */
  customError?: Partial<ValidateError>;
  /** Whether the rows come from a temporary save, with no successful save since. */
  protected isRestored = false;
  protected rawAdd?: Row[];

  /** Adds new records, each with its defaults. Rows added together at a position end up there in reverse order. */
  add(rows: Row | Row[], options: AddOptions = {}): Model[] | undefined {
    if (this.readonly) throw new Error(`${this.id}数据集只读,无法添加数据!`);
    const list: Row[] = [rows].flat();
    this.cancel = false;
    if (options.isRaw) this.rawAdd = JSON.parse(JSON.stringify(list));
    this.emit('beforeadd', list, this);
    if (this.cancel) return undefined;

    const { length } = this.data;
    const at = options.at !== undefined && options.at > length ? Math.max(length - 1, 0) : options.at;
    const added: Model[] = [];
    for (const row of list) {
      const record = this.createRecord(row, { ...options, at, isNew: true });
      if (record) added.push(record);
    }
    if (!added.length) return added;
    this.updateSummaries();
    this.setDirty(true);
    if (this.curRecordIsNull()) this.setCurRecord(this.last());
    this.emit('afteradd', added.map((record) => record.data), this, added);
    return added;
  }

  /** Begins the record of a form that is saved while it is empty, if that lacks something: then the checks say what. */
  beginForm() {
    if (this.asked || this.sourceData.length || this.removed.length || !this.allowAdd()) return;
    if (checkFields(this.whole, [new Model(this.whole, {}, { isNew: true })])) this.add({});
  }

  /** Takes rows out. The next save deletes those that the server knows. */
  remove(rows: Row | Model | (Row | Model)[], options?: Row) {
    if (this.readonly) throw new Error(`${this.id}数据集只读,无法删除数据!`);
    if (!this.data.length) return undefined;
    const list: (Row | Model)[] = [rows].flat();
    this.cancel = false;
    this.emit('beforeremove', list, this, options);
    if (this.cancel) return undefined;

    const removed = this.takeOut(list.flatMap((item) => this.getModel(item) ?? []));
    if (removed.length) {
      this.setDirty(true);
      this.emit('afterremove', removed, this, options);
    }
    if (!this.sourceData.length) this.forgetRedundant();
    this.updateSummaries();
    return list;
  }

  removeAll() {
    this.remove([...this.models]);
    this.forgetRedundant();
  }

  /** Empties the child data sets of every record, and theirs. */
  clearSlave() {
    for (const child of Object.values(this.getChildrenHelper())) {
      for (const store of child.storesOf(this.whole)) store.clearSlave();
      child.forgetStores((store) => store.parent!.store === this.whole);
    }
  }

  /** Restores the rows as they were last loaded or saved. */
  reset(to: Row | number = 0) {
    const position = typeof to === 'number' ? to : this.indexOf(to);
    this.clearSlave();
    const rows = this.rawData;
    this.forgetRows();
    this.savedRecords = [];
    for (const row of rows) this.createRecord(row, { restoreTemporary: this.isRestored });
    this.setCurRecord(this.data[position] ?? this.data[0]);
    if (!this.isRestored) this.setDirty(false);
    if (this.rawAdd) this.add(this.rawAdd);
    this.emit('reset', this);
  }

  /** Writes rows into the records that have their keys. */
  update(rows: Row | Row[]) {
    for (const row of [rows].flat()) this.getModel(row)?.set(row);
  }

  private updateSummaries() {
    const record = this.getCurModel() ?? this.models[0];
    if (record) for (const field of this.sortFields) record.summaryUpdate(field);
  }

  /** Checks the rows before a save. The callback hears of either outcome, listeners of "validateerror" hear of a failure. */
  validate(callback?: (passed: boolean, result: Partial<ValidateError>) => void) {
    return !this.check(callback);
  }

  protected check(callback?: (passed: boolean, result: Partial<ValidateError>) => void) {
    const failure = this.findFailure();
    callback?.call(this, !failure, failure ?? {});
    if (failure) this.emit('validateerror', this, failure);
    return failure;
  }

  private findFailure(): ValidateError | undefined {
    this.cancel = false;
    this.customError = undefined;
    this.emit('beforevalidateerror', this);
    if (this.cancel) return this.refusal();
    return checkFields(this.whole) ?? checkRules(this.whole);
  }

  private refusal() {
    return { ...this.customError, className: 'ValidateError' } as ValidateError;
  }

  validateModel() {
    return checkFields(this.whole) ?? {};
  }

  validateDs() {
    return checkRules(this.whole) ?? {};
  }

  swapIndex(one: number, other: number, { silent }: { silent?: boolean } = {}) {
    if (this.data.length !== this.sourceData.length) throw new Error('先释放本地过滤再进行索引交换');
    for (const list of [this.sourceData, this.data, this.models] as any[][]) {
      [list[one], list[other]] = [list[other], list[one]];
    }
    this.afterMove(silent);
    return [this.models[one], this.models[other]];
  }

  moveTop(row: Row | Model, options?: { silent?: boolean }) {
    this.moveTo(0, row, options);
  }

  moveBottom(row: Row | Model, options?: { silent?: boolean }) {
    this.moveTo(this.models.length - 1, row, options);
  }

  private moveTo(end: number, row: Row | Model, { silent }: { silent?: boolean } = {}) {
    const record = this.getModel(row);
    if (!record || this.models.indexOf(record) === end) return;
    const moves: [any[], any][] = [[this.sourceData, record.data], [this.data, record.data], [this.models, record]];
    for (const [list, item] of moves) {
      list.splice(list.indexOf(item), 1);
      if (end) list.push(item);
      else list.unshift(item);
    }
    this.afterMove(silent);
  }

  private afterMove(silent?: boolean) {
    this.numberRows(this.getInputOrderField()?.name);
    if (!silent) this.emit('datachange', this, this.data, {});
  }

  /** Writes each row's place into the field that keeps the order. Runs before every save. */
  setDataSort() {
    for (const child of Object.values(this.getChildrenHelper())) {
      for (const store of child.storesOf(this.whole)) store.setDataSort();
    }
    this.numberRows(this.elementField('eleSort')?.name);
  }

  private numberRows(field?: string) {
    if (field) this.sourceData.forEach((row, index) => (row[field] = index));
  }
}
