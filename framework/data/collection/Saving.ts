import { hooks } from '#/framework/core/hooks';
import type { Collection } from '../Collection';
import type { DataSetConfig } from '../DataSetConfig';
import type { ContainerOptions, DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';
import type { Model } from '../Model';
import { isSaved, SavePackHelper, type DataPack, type SavePackOptions } from '../SavePackHelper';
import { validateError, type ValidateError } from '../validation';
import { announced } from './announced';
import { Editing } from './Editing';
import { saveOverSocket } from './saveOverSocket';

export interface SaveOptions {
  /** Whether a save without changes is a mistake of the user. By default it is. */
  validaEmpty?: boolean;
  /** Further keys of the request. `showError: false` keeps failures out of the message bar, `isRepeated: true` lost answers. */
  requestParam?: Row;
  /** Whether the caller goes on after the save. The page then does not say "saved" itself. */
  isFollowed?: boolean;
  [more: string]: any;
}

/** The values that a running save has sent. Those that differ afterwards were typed meanwhile. */
interface Sent {
  /** The map of records at that time. Once the rows have been replaced, the data set has another one. */
  records: Map<Row, Model>;
  values: Map<Model, Row>;
  inserts: Model[];
  removed: Row[];
  shared: Row;
  children: Map<Collection, Sent>;
}

/** Sending the changes to the server and taking over its answer. */
export abstract class Saving extends Editing {
  saving = false;
  protected readonly saveOptions: SavePackOptions;
  /** Steps that a save waits for, such as uploads. If one fails, nothing is saved. */
  readonly waitsFor: (() => Promise<void>)[] = [];
  private waiting = false;
  private running?: Promise<any>;
  private socket?: WebSocket;

  constructor(config: DataSetConfig, options: ContainerOptions, container: DataSetContainer) {
    super(config, options, container);
    const { request, saveUrl = '', saveWsUrl } = options;
    this.saveOptions = { request, url: saveUrl, wsUrl: saveWsUrl, viewItemId: this.config.viewItemId };
  }

  /** Sends all changes in one packet. Asked again while a save runs, it answers with that save. */
  save(options: SaveOptions = {}): Promise<any> {
    if (!this.isBusySaving) this.running = announced(this.waitAndSave({ validaEmpty: true, ...options }));
    return this.running!;
  }

  /** Whether a save is under way, from the first upload that it waits for to the answer. */
  get isBusySaving() {
    return this.saving || this.waiting;
  }

  /** Waits for all that a save would wait for, and fails where the save would. */
  async settled() {
    await Promise.all(this.waitsFor.map((wait) => wait()));
  }

  private async waitAndSave(options: SaveOptions) {
    if (this.waitsFor.length) {
      this.waiting = true;
      await this.settled().finally(() => (this.waiting = false));
    }
    return this.runSave(options);
  }

  private async runSave(options: SaveOptions) {
    this.cancel = false;
    this.emit('beforesave', this, options);
    if (this.cancel) throw {};
    this.setDataSort();
    const pack = this.getSavePack();
    if (!(pack instanceof SavePackHelper)) throw pack;
    if (pack.isEmpty()) throw this.reportUnchanged(options);

    this.saving = true;
    const sent = this.snapshot();
    const finish = (reply: any) => this.finishSave(reply, sent, options);
    if (this.config.webSocketSave) return (this.socket = saveOverSocket(this.whole, pack, options, finish));

    let reply: any;
    try {
      reply = await pack.save(options.requestParam, this.beforeSubmitCallBack, this);
      assertSaved(reply, options);
    } catch (error) {
      this.saving = false;
      this.emit('saveerror', error, this, options);
      console.warn('保存失败:', (error as any)?.msg ?? (error as any)?.message);
      throw error;
    }
    await finish(reply);
    return reply;
  }

  private reportUnchanged(options: SaveOptions) {
    this.clearUp();
    const warning = validateError(this.whole, { level: 'warning', result: '数据未修改' });
    if (options.validaEmpty) this.emit('validateerror', this, warning);
    else this.emit('aftersave', warning, this, options);
    return warning;
  }

  private async finishSave(reply: any, sent: Sent, options: SaveOptions) {
    this.saving = false;
    if (this.config.afterSaveClear) {
      this.clear();
      this.clearUp();
    } else {
      this.settle(sent, reply.outParameter?.[this.entityid]);
    }
    this.isRestored = false;
    await this.forgetTemporary();
    this.emit('aftersave', reply, this, options);
  }

  /** Removes the temporary save, which is of no use any more. */
  protected async forgetTemporary() {}

  /** Makes the present state the saved one. */
  clearUp() {
    this.settle(this.snapshot());
  }

  private snapshot(): Sent {
    const { records, removed, changeRedundantData } = this;
    const isShared = Object.keys(changeRedundantData).length > 0;
    const changed = this.allRecords().filter((record) => isShared || record.getDirty());
    const children = changed.flatMap((record) => record.openChildren()).filter((child) => child.getDirty());
    return {
      records,
      values: new Map(changed.map((record) => [record, record.getModify()])),
      inserts: changed.filter((record) => record.isNew),
      removed: [...removed],
      shared: { ...changeRedundantData },
      children: new Map(children.map((child) => [child, child.snapshot()])),
    };
  }

  /** Marks the sent values as saved, and takes over the server's own. Values that were typed since stay unsaved. */
  private settle(sent: Sent, rows: Row[] = []) {
    this.markSaved(sent);
    this.syncData(rows, sent.inserts);
    this.refreshDirty(sent);
  }

  private markSaved(sent: Sent) {
    for (const [child, its] of sent.children) child.markSaved(its);
    if (sent.records !== this.records) return;
    this.removed = this.removed.filter((row) => !sent.removed.includes(row));
    for (const [record, values] of sent.values) record.markSaved(values);
    this.rawAdd = undefined;
    for (const [field, value] of Object.entries(sent.shared)) {
      if (this.changeRedundantData[field] === value) delete this.changeRedundantData[field];
    }
    if (!Object.keys(this.changeRedundantData).length) this.forgetRedundant();
  }

  private refreshDirty(sent: Sent) {
    for (const [child, its] of sent.children) child.refreshDirty(its);
    if (sent.records !== this.records) return;
    for (const record of sent.values.keys()) record.refreshDirty();
    // Records that were removed while their insert was under way: the server has them, so the next save deletes them.
    const dropped = sent.inserts.filter((record) => !this.records.has(record.data));
    this.removed.push(...dropped.map((record) => record.getUpdateOldData()));
    const records = this.allRecords();
    this.savedRecords = records.filter((record) => !record.isNew);
    if (!this.removed.length && !records.some((record) => record.getDirty())) this.setDirty(false);
  }

  /** Takes over saved rows of the server's answer: each finds its record by the id that it was sent with. */
  syncData(rows: Row[], inserted: Model[] = []) {
    for (const row of rows) {
      const record = this.getById(row.$id) ?? inserted.find(({ uuid }) => uuid === row.$id);
      record?.syncData(row);
    }
  }

  /** The changes as a packet, or why they may not be saved. */
  getSavePack(skipValidation = false, withUnchanged = false): SavePackHelper | ValidateError {
    const failure = skipValidation ? undefined : this.check();
    if (failure) return failure;

    const pack = new SavePackHelper(this.modelFile, this.funcPath, this.saveOptions);
    const isShared = Object.keys(this.changeRedundantData).length > 0;
    let isFirst = true;
    for (const [index, record] of this.allRecords().entries()) {
      const isDirty = record.getDirty();
      if (!isDirty && !isShared && !withUnchanged) continue;
      const children = isDirty ? this.getChildSavePack(record, isFirst, skipValidation, withUnchanged) : {};
      if (isValidateError(children)) return children;
      if (isDirty) isFirst = false;
      this.putIn(pack, record, { $index: index, $id: record.id, ...children }, withUnchanged);
    }
    for (const row of this.removed) pack.remove(row);
    return pack;
  }

  private putIn(pack: SavePackHelper, record: Model, marks: Row, withUnchanged: boolean) {
    if (record.isNew) {
      const row = { ...record.ownValues(), ...marks };
      if (record.isOverride) pack.override(row);
      else pack.add(row);
      return;
    }
    const old = record.getUpdateOldData();
    const changes = record.getModify();
    const hasChildren = Object.keys(marks).length > 2;
    if (Object.keys(changes).length || hasChildren) {
      pack[record.isOverride ? 'override' : 'update'](old, { ...changes, ...marks });
    } else if (withUnchanged) {
      pack.normal(old);
    }
  }

  /** The packets of a record's child data sets, by entity. Those shared by all records go with the first one. */
  getChildSavePack(
    record: Model,
    withShared = true,
    skipValidation = false,
    withUnchanged = false,
  ): Record<string, DataPack> | ValidateError {
    const packs: Record<string, DataPack> = {};
    for (const child of record.openChildren()) {
      if (child.relation?.type === 'VONE_MANY' && !withShared) continue;
      const pack = child.getSavePack(skipValidation, withUnchanged);
      if (!(pack instanceof SavePackHelper)) return pack;
      if (!pack.isEmpty()) packs[child.config.fieldOwner ?? child.entityid] = pack.getDataPack();
    }
    return packs;
  }

  beforeSubmitCallBack(requestParam: Row, body: Row, _text?: string, dataSet: Saving = this) {
    dataSet.emit('beforesavesubmit', dataSet, requestParam, body);
  }

  /** Asks the server to stop a save over a socket. */
  cancelWsSave() {
    if (!this.socket) return;
    this.socket.send(JSON.stringify({ progressStatus: 'cancel' }));
    this.saving = false;
  }
}

const isValidateError = (result: object): result is ValidateError => 'className' in result;

/**
 * Throws if an answer is a refusal, which nobody has been shown yet. Pages tell by the status alone whether the rows are
 * saved, so it must not say that they are.
 */
function assertSaved(reply: any, { requestParam }: SaveOptions) {
  if (isSaved(reply)) return;
  if (requestParam?.showError !== false) {
    hooks.showMessage({ msg: reply.msg || reply.message || '保存失败', detail: reply.detailMsg }, 'error');
  }
  throw Number(reply.status) === 200 ? { ...reply, status: 500 } : reply;
}
