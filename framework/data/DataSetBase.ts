import { Emitter } from '#/framework/core/emitter';
import type { ChildCollection } from './ChildCollection';
import { withModel, type DataSetConfig } from './DataSetConfig';
import type { DataSetContainer } from './DataSetContainer';
import type { Row } from './entity';
import { setUpFields, type FieldConfig } from './fields';
import type { Model } from './Model';
import { createPlaceholder } from './placeholder';
import { createRowList } from './rowList';

type Flag = 'required' | 'readonly';

/** What data sets and child data sets share before there is any row: fields, and a stand-in for the current record. */
export abstract class DataSetBase {
  abstract readonly className: string;
  readonly config: DataSetConfig;
  id: string;
  entityid: string;
  readonly modelFile: string;
  readonly funcPath: string;
  readonly desc: string;

  fields!: Record<string, FieldConfig>;
  /** All fields, in the order in which new records fill them. */
  sortFields!: string[];
  /** Every defined field, without a value. */
  emptyRow!: Row;
  /** Fields that hold one value for all rows. */
  redundantFields!: string[];
  /** Data sets that hold the structured value of a field. */
  readonly fieldDs: Record<string, ChildCollection> = {};

  /** The conditions that page and controls set on this data set. The runtime adds it. */
  conditionManager?: any;

  readonly emitter = new Emitter();
  /** The prefix of event names in the emitter. It is empty, since each data set has an emitter of its own. */
  readonly _eventid = '';

  data = createRowList(this);
  protected current: Row = {};

  constructor(
    config: DataSetConfig,
    readonly container: DataSetContainer,
  ) {
    this.config = withModel(config);
    this.id = this.config.id ?? String(Date.now() + Math.floor(Math.random() * 100000));
    this.entityid = this.config.entityid ?? this.id;
    this.modelFile = this.config.modelFile ?? '';
    this.funcPath = this.config.funcPath ?? '';
    this.desc = this.config.desc ?? this.config.aliasName ?? this.id;
    this.defineFields(this.config.fields);
  }

  protected defineFields(declared: DataSetConfig['fields']) {
    const { fields, sortFields } = setUpFields(declared, this.config.sortFields);
    this.fields = fields;
    this.sortFields = sortFields;
    this.emptyRow = Object.fromEntries(sortFields.map((name) => [name, undefined]));
    this.redundantFields = sortFields.filter((name) => fields[name].redundant);
  }

  abstract get curRecord(): Row;
  abstract set curRecord(row: any);
  abstract add(rows: Row | Row[], options?: Row): Model[] | undefined;
  abstract remove(rows: any, options?: Row): unknown;
  abstract emit(event: string, ...details: any[]): void;

  get action() {
    return this.config.action ?? '';
  }

  getFields() {
    return this.fields;
  }

  getField(name: string): FieldConfig | undefined {
    return this.fields[name];
  }

  setFieldRequired(names: string | string[], required: boolean) {
    const changed = this.setFlag('required', names, required);
    if (changed.length) this.emit('fieldrequiredchange', this, changed, required);
    return changed;
  }

  setFieldReadonly(names: string | string[], readonly: boolean, notify = true) {
    const changed = this.setFlag('readonly', names, readonly);
    if (notify) this.emit('fieldreadonlychange', this, changed, readonly);
    return changed;
  }

  private setFlag(flag: Flag, names: string | string[], value: boolean) {
    const changed = [names]
      .flat()
      .map((name) => this.fields[name])
      .filter((field) => field && field[flag] !== value);
    for (const field of changed) field[flag] = value;
    return changed;
  }

  clearCurrentRecord(notify = true) {
    this.current = this.createEmptyData();
    if (notify) this.emit('recordchange', this, this.current, undefined);
  }

  createEmptyData(_withDefaults = false): Row {
    return createPlaceholder(this, this.emptyRow);
  }
}
