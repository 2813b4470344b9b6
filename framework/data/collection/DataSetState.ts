import { DataSetBase } from '../DataSetBase';
import type { DataSetConfig, Listener } from '../DataSetConfig';
import type { DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';
import type { Model } from '../Model';

const changes = ['insert', 'delete', 'update'];

/** A data set as a whole: its events, its parent record, what may be done with it, and whether it has changed. */
export abstract class DataSetState extends DataSetBase {
  /** Set by a listener to stop the step that an event announces. */
  cancel = false;
  /** The record whose child rows these are. */
  parent?: Model;
  readonly relation: DataSetConfig['relation'];
  readonly element: NonNullable<DataSetConfig['element']>;
  readonly operation: string[];
  /** The data set's own flag; `isReadonly` also asks the parent. */
  readonly: boolean;
  private isDirty = false;

  constructor(config: DataSetConfig, container: DataSetContainer) {
    super(config, container);
    const { parent, relation, element = {}, operation = changes, readonly } = this.config;
    this.parent = parent;
    this.relation = relation?.parentField ? { type: 'ONE_MANY', ...relation } : undefined;
    this.element = element;
    this.operation = operation;
    this.readonly = readonly || !changes.some((name) => operation.includes(name));
  }

  on(event: string, listener: Listener) {
    if (typeof listener !== 'function') {
      throw new Error(`${this.desc}数据集绑定${event}事件的方法未找到或不是一个函数`);
    }
    return this.emitter.on(this._eventid + event, listener);
  }

  emit(event: string, ...details: any[]) {
    this.emitter.emit(this._eventid + event, ...details);
  }

  listenerCount(event: string) {
    return this.emitter.listenerCount(this._eventid + event);
  }

  getDirty() {
    return this.isDirty;
  }

  /** Unsaved changes here are unsaved changes of the parent record too. */
  setDirty(dirty: boolean, options?: Row) {
    if (dirty !== this.isDirty) {
      this.isDirty = dirty;
      this.emit('dirtychange', this, dirty, options);
    }
    if (dirty) this.parent?.setDirty(true);
  }

  isReadonly(): boolean {
    return this.readonly || !!this.parent?.isReadonly();
  }

  setReadonly(readonly: boolean) {
    if (readonly === this.readonly) return;
    this.readonly = readonly;
    this.emit('readonlychange', this, readonly);
  }

  fieldIsReadonly(name: string) {
    return this.isReadonly() || !!this.fields[name]?.readonly;
  }

  allowAdd() {
    return this.allows('insert');
  }

  allowRemove() {
    return this.allows('delete');
  }

  allowUpdate() {
    return this.allows('update');
  }

  private allows(operation: string) {
    return !this.isReadonly() && this.operation.includes(operation);
  }

  getNumberField() {
    return this.elementField('eleNumber');
  }

  getInputOrderField() {
    return this.elementField('eleInputOrder');
  }

  protected elementField(element: keyof DataSetState['element']) {
    const name = this.element[element]?.field;
    return name ? this.fields[name] : undefined;
  }
}
