import { hooks } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { misnamed } from '#/framework/core/misnamed';
import { isNothing } from '#/framework/core/values/isNothing';
import { alert2 } from '#/framework/runtime/overlays/Alert5';
import { ConditionManager } from '#/framework/runtime/page/ConditionManager';
import { handlerName } from '#/framework/runtime/page/handlers';
import { membersOf } from '#/framework/runtime/page/holder';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** What a list control learns with its records; `{}` means that rows changed in place. */
export interface LoadInfo {
  factRecordSize?: number;
  pageNum?: number;
  pageSize?: number;
  /** How many rows came. Some rows of a further page may have been in the list already. */
  received?: number;
  success?: boolean;
  type?: 'load';
  event?: 'clear';
  response?: any;
}

const loaded = (info: LoadInfo): LoadInfo => ({ ...info, success: true, type: 'load' });

/** The controls bound to one data set, by their ids. */
class Bindings {
  fields = new Map<string, Set<string>>();
  lists = new Set<string>();
  /** Control id to field; for fields inside list rows, record id to such a table. */
  attachments = new Map<string, string | Map<string, string>>();
}

/**
 * Ties a page's data sets to its controls: each event of a data set reaches the page's handler of that name
 * ('afterload_dnec1UUI') and the controls bound to the data set, in a fixed order.
 */
export class DataStateManager {
  /** The data sets, each under its alias. */
  [alias: string]: any;

  private bindings = new Map<string, Bindings>();
  private subscriptions: ({ remove(): void } | undefined)[] = [];

  constructor(readonly context: MbComponent) {}

  // What controls call

  registerComponent(alias: string, field: string, id: string) {
    if (this.isDeclared(alias, id) && this[alias] && !this[alias].getField(field)) {
      misnamed(this.context.name, `no field ${field} in ${alias}, for ${id}`);
    }
    const { fields } = this.of(alias);
    fields.set(field, (fields.get(field) ?? new Set()).add(id));
    if (this[alias]?.data.length) this.updateComponentData(id, this[alias].curRecord?.[field]);
  }

  removeRegisteredCustomCc(alias: string, id: string) {
    for (const ids of this.of(alias).fields.values()) ids.delete(id);
  }

  registerDataComponent(alias: string, id: string, control?: any) {
    this.isDeclared(alias, id);
    this.of(alias).lists.add(id);
    const dataSet = this[alias];
    if (!dataSet) return;
    const { total: factRecordSize, pageIndex: pageNum, pageSize } = dataSet;
    const list = control ?? this.context.getCmp(id);
    list?.addData?.(dataSet.models, loaded({ factRecordSize, pageNum, pageSize }));
    if (dataSet.standing === 'failed') list?.loadError?.();
  }

  removeRegisteredDataCc(alias: string, id: string) {
    this.of(alias).lists.delete(id);
  }

  registerAttachmentComponent(alias: string, field: string, id: string, recordId?: string) {
    const { attachments } = this.of(alias);
    if (!recordId) attachments.set(id, field);
    else attachments.set(recordId, new Map(attachments.get(recordId) as Map<string, string>).set(id, field));
  }

  /** Whether all files of the data set's records are on the server, also those of rows that are not drawn. */
  checkIsAttachmentAllUploaded(alias: string) {
    if (!hooks.areFilesUploaded(this[alias]?.allRecords() ?? [])) return false;
    return [...this.of(alias).attachments].every(([id, entry]) =>
      typeof entry === 'string'
        ? membersOf(this.context)[id]?.checkIsAllFileUploaded() !== false
        : [...entry.keys()].every((inner) => membersOf(this.context)[id]?.[inner]?.checkIsAllFileUploaded() !== false),
    );
  }

  // What pages call

  /** Runs the page's handler of a data-set event; answers whether there is one. */
  executeDatesetEvent(alias: string, event: string, ...args: any[]) {
    const name = handlerName(event, alias);
    if (!this.context.hasHandler(name)) return false;
    this.context.callEventFunc(name, ...args);
    return true;
  }

  renderPageComponent(alias: string, dataSet: any) {
    this.showRows(alias, dataSet, {});
    if (dataSet.data.length) this.renderModel(dataSet.data[0], alias, dataSet);
  }

  /**
   * Hands every field control of the data set its value of the record. A new record has nothing yet for the field in which
   * the member is typing: that text stays.
   */
  renderModel(record: Record<string, any> | null | undefined, alias: string, dataSet?: any, isNew = false) {
    const isTyping = (id: string) => membersOf(this.context)[id]?.isFocused?.();
    for (const [field, ids] of this.fieldsOf(alias, dataSet)) {
      const value = record ? record[field] : null;
      for (const id of ids) if (!isNew || !isNothing(value) || !isTyping(id)) this.updateComponentData(id, value);
    }
  }

  updateComponentData(id: string, value: any) {
    membersOf(this.context)[id]?.setValue?.(value);
  }

  updateComponentReadonly(id: string, flag: boolean) {
    membersOf(this.context)[id]?.setReadonly?.(flag);
  }

  updateComponentRequired(id: string, flag: boolean) {
    membersOf(this.context)[id]?.setRequired?.(flag);
  }

  /** Draws a control anew after the rules of its field have changed, such as whether it can be edited. */
  private redrawComponent = (id: string) => membersOf(this.context)[id]?.forceUpdate?.();

  updateDataComponent(id: string, records: any[], info: LoadInfo) {
    const control = membersOf(this.context)[id];
    if (info.success === false) control?.loadError?.(records, info);
    else control?.addData?.(records, info);
  }

  updateListCellComponentData(recordId?: string) {
    if (recordId) membersOf(this.context)[recordId]?.forceUpdate?.();
  }

  updateDatasetData(alias: string, values: Record<string, any>) {
    Object.assign(this[alias].data[0], values);
  }

  getDatasetRegisteredComponent(alias: string, kind: '' | 'data' | 'attachment' = '', dataSet?: any) {
    const { fields, lists, attachments } = this.isCurrent(dataSet) ? this.of(alias) : new Bindings();
    return kind === 'data' ? lists : kind === 'attachment' ? attachments : fields;
  }

  registerDateset(dataSet: any, alias: string = dataSet.id) {
    dataSet.conditionManager ??= new ConditionManager();
    if (!alias) return;
    this[alias] = dataSet;
    this.subscriptions.push(dataSet.onEmit?.('storechange', (store: any) => this.showStore(alias, store)));
    for (const [event, react] of Object.entries(this.reactions(alias))) {
      this.subscriptions.push(dataSet.on(event, react));
    }
  }

  /** Leaves the data sets. Those that the page shares with its host keep the host's own listeners. */
  cleanDatasetListener() {
    for (const subscription of this.subscriptions) subscription?.remove();
    this.subscriptions = [];
  }

  // How it works

  private isDeclared(alias: string, id: string) {
    const isDeclared = alias in this.context.datasetConfig;
    if (!isDeclared) misnamed(this.context.name, `no data set ${alias}, for ${id}`);
    return isDeclared;
  }

  private of(alias: string) {
    if (!this.bindings.has(alias)) this.bindings.set(alias, new Bindings());
    return this.bindings.get(alias)!;
  }

  /** Rows that belong to one parent record count only while that record is current: a slow load may be late. */
  private isCurrent(dataSet?: any) {
    const owner = dataSet?.relation?.type === 'VONE_MANY' ? undefined : dataSet?.parent;
    return !owner || owner.store.curRecordIsNull() || owner.store.getCurModel() === owner;
  }

  private fieldsOf(alias: string, dataSet?: any) {
    return this.isCurrent(dataSet) ? this.of(alias).fields : new Map<string, Set<string>>();
  }

  private showRows(alias: string, dataSet: any, info: LoadInfo, records = dataSet.models) {
    if (!this.isCurrent(dataSet)) return;
    for (const id of this.of(alias).lists) this.updateDataComponent(id, records, info);
  }

  /** A child data set now shows the children of another parent record. */
  private showStore(alias: string, store?: any) {
    const info = loaded({ factRecordSize: store?.total || -1, pageNum: 1, pageSize: store?.pageSize || 20 });
    for (const id of this.of(alias).lists) this.updateDataComponent(id, store?.models ?? [], info);
    this.renderModel(store?.data.length ? store.curRecord : null, alias);
  }

  /** What each event does, in the order in which pages and controls rely on it. */
  private reactions(alias: string): Record<string, (...args: any[]) => void> {
    const page = this.context;
    const handle = (event: string, ...args: any[]) => this.executeDatesetEvent(alias, event, ...args);
    const forPageOnly = (event: string) => ({ [event]: (...args: any[]) => void handle(event, ...args) });

    const flagged = (event: string) => ({
      [event]: (dataSet: any, fields: { name: string }[], flag: boolean) => {
        handle(event, dataSet, fields, flag);
        for (const { name } of fields) {
          for (const id of this.fieldsOf(alias, dataSet).get(name) ?? []) this.redrawComponent(id);
          this.updateListCellComponentData(dataSet.getCurModel?.()?.id);
        }
      },
    });

    return {
      ...forPageOnly('beforeadd'),
      ...forPageOnly('beforeremove'),
      ...forPageOnly('beforechange'),
      ...flagged('fieldrequiredchange'),
      ...flagged('fieldreadonlychange'),

      beginload: (query, dataSet) => {
        handle('beginload', query, dataSet);
        page.redraw();
      },
      afteradd: (rows, dataSet, records) => {
        handle('afteradd', rows, dataSet, records);
        this.showRows(alias, dataSet, {});
        this.renderModel(records.at(-1)?.data, alias, dataSet, true);
      },
      afterload: (reply, rows, dataSet) => {
        page.dismissHUD();
        handle('afterload', reply, rows, dataSet);
        page.redraw();
        if (!reply.outParameter) return;
        const { factRecordSize, pageNum, pageSize } = reply.outParameter;
        this.showRows(alias, dataSet, loaded({ factRecordSize, pageNum, pageSize, received: rows.length }));
        this.renderModel(dataSet.curRecord, alias, dataSet);
      },
      // Children that came nested in their parent's rows have no load of their own to announce them.
      datachange: (dataSet, data, options) => {
        if (this[alias]?.className !== 'ChildCollection' || dataSet.lastParam) return;
        handle('datachange', data, dataSet, options);
        this.renderPageComponent(alias, dataSet);
      },
      afterremove: (records, dataSet, options) => {
        handle('afterremove', records, dataSet, options);
        this.renderModel(dataSet.curRecord, alias, dataSet);
        this.showRows(alias, dataSet, {});
      },
      afterchange: (record, dataSet, change) => {
        for (const id of this.fieldsOf(alias, dataSet).get(change.field) ?? []) this.updateComponentData(id, change.value);
        this.updateListCellComponentData(record.id);
        handle('afterchange', record, dataSet, change);
      },
      recordchange: (dataSet, row, record) => {
        handle('recordchange', dataSet, row, record);
        this.renderModel(record?.data, alias, dataSet, record?.isNew);
      },
      reset: (dataSet) => {
        handle('reset', dataSet);
        this.renderModel(dataSet.curRecord, alias, dataSet);
        this.showRows(alias, dataSet, loaded({ pageNum: 1 }));
      },
      clear: (dataSet) => {
        handle('clear', dataSet);
        this.renderModel(null, alias, dataSet);
        this.showRows(alias, dataSet, loaded({ pageNum: 1, event: 'clear' }), []);
        page.redraw();
      },
      loaderror: (error, dataSet) => {
        handle('loaderror', error, dataSet);
        this.showRows(alias, dataSet, { success: false, type: 'load', response: error });
        page.redraw();
      },
      listfieldreadonlychange: (record) => this.updateListCellComponentData(record.id),
      readonlychange: (dataSet, flag) => {
        handle('readonlychange', dataSet, flag);
        for (const ids of this.fieldsOf(alias, dataSet).values()) ids.forEach(this.redrawComponent);
        for (const id of this.of(alias).lists) membersOf(page)[id]?.forceUpdate?.();
      },

      beforesave: (dataSet, options) => {
        if (options) page._setFlowSaveExtraParam(options);
        if (this.of(alias).fields.size) dataSet.beginForm();
        handle('beforesave', dataSet, options);
      },
      saveerror: (error, dataSet, options) => void handle('aftersave', error, dataSet, options),
      aftersave: (reply, dataSet, options) => {
        if (!handle('aftersave', reply, dataSet, options) && !options?.isFollowed) this.reportSave(reply, dataSet);
      },
      fieldvalidateerror: (_nothing, dataSet, record, { result }) => {
        page.dismissHUD();
        hooks.showMessage(result.message, 'error');
        this.renderModel(record.data, alias, dataSet);
        this.updateListCellComponentData(record.id);
      },
      validateerror: (_dataSet, error) => {
        page.dismissHUD();
        hooks.showMessage(...validationMessage(error));
      },
      checktemporarydata: (dataSet, saved) => page.showTempDataHUD(dataSet, saved),
    };
  }

  /** The answer to a save on pages without a handler of their own. */
  private reportSave(reply: any, dataSet: any) {
    const page = this.context;
    page.getNodeParent().dismissHUD();
    if (dataSet.listenerCount('aftersave') > 1) return;
    const done = Number(reply.status) === 200;
    const refusal = Array.isArray(reply.msg) ? reply.msg.join('') : reply.msg;
    if (page.isRemoved && done) return page.pushDataCallback();
    const close = () => {
      page.pushDataCallback();
      page.goBack();
    };
    alert2(
      t(done ? 'common_hint' : 'DataStore_hintSaveFailed'),
      done ? t('DataStore_hintSaveSuccess') : refusal,
      [{ text: t('common_confirm'), onPress: done ? close : undefined }],
    );
  }
}

function validationMessage({ errorType, validate, result, level }: any): [message: string, type: string] {
  const label = validate?.label ? `"${validate.label}"` : '';
  if (errorType === 'cannot be empty') return [label + t('DataStore_hintFieldEmpty'), 'error'];
  if (errorType === 'out of range') return [label + t('DataStore_hintFieldOutOfRange'), 'error'];
  return [result?.message ?? '', level ?? 'error'];
}
