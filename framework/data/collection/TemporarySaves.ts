import type { DataSetConfig } from '../DataSetConfig';
import type { ContainerOptions, DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';
import { paramKey, type DataPack, type SavePackHelper } from '../SavePackHelper';
import { timeText } from '../values';
import { Saving } from './Saving';

/** Where a page keeps the unsaved rows of its data sets. */
export interface TemporaryStore {
  /** The name of this page's saves. Without it, the func path serves. */
  keyExrp?(): string;
  save?(key: string, modelFile: string, pack: DataPack): Promise<unknown> | void;
  get?(key: string, modelFile: string): Promise<DataPack | undefined | null>;
  remove?(key: string, modelFile: string): Promise<unknown>;
}

/** Unsaved work is stored every now and then, and can be taken up again when the page is next opened. */
export abstract class TemporarySaves extends Saving {
  private readonly temporary?: TemporaryStore;
  private temporaryTimer?: ReturnType<typeof setInterval>;
  private lastStored = '';

  constructor(config: DataSetConfig, options: ContainerOptions, container: DataSetContainer) {
    super(config, options, container);
    this.temporary = options.temporary;
  }

  protected startTemporarySaves() {
    const { autoTemporary, temporaryTime, wakeupTempData } = this.config;
    // Child rows travel inside their parent's.
    if (!autoTemporary || this.relation?.selfField) return;
    if (wakeupTempData !== false && !this.isOpenedByNumber) {
      this.getTemporary().then(
        (pack) => pack && this.emit('checktemporarydata', this, pack),
        () => {},
      );
    }
    const period = temporaryTime || 30000;
    console.info(`${this.id}启动了自动暂存,每${period}毫秒暂存一次`);
    this.temporaryTimer = setInterval(() => {
      console.info(`${timeText(new Date())}:${this.id}发起了自动暂存`);
      this.saveTemporary();
    }, period);
  }

  saveTemporary() {
    const onlyNew = this.config.saveNewTemporary !== false;
    if (!this.getDirty()) return console.info(`${this.id}数据未修改,无需暂存`);
    if (onlyNew && this.removed.length) return console.info(`${this.id}有删除数据,无需暂存`);
    if (onlyNew && this.allRecords().some((record) => !record.isNew)) return;
    const pack = this.getSavePack(true, !onlyNew) as SavePackHelper;
    if (!pack.isEmpty()) this.setTemporary(pack.getDataPack());
  }

  setTemporary(pack: DataPack) {
    const text = JSON.stringify(pack);
    if (!this.temporary?.save) throw new Error('没有配置暂存信息,无法保存');
    if (text === this.lastStored) return console.info(`${this.id}暂存数据未变化`);
    const storing = this.temporary.save(this.temporaryKey(), this.modelFile, pack);
    storing?.then(
      () => {
        this.lastStored = text;
        console.info(`${this.id}暂存数据成功`);
      },
      (error) => console.warn('暂存失败:', error),
    );
  }

  async getTemporary() {
    if (!this.temporary?.get) throw new Error('没有配置暂存信息,无取读取');
    return this.temporary.get(this.temporaryKey(), this.modelFile);
  }

  async deleteTemporary() {
    if (!this.temporary?.remove) return console.info('没有配置暂存信息,无法删除');
    this.lastStored = '';
    await this.temporary.remove(this.temporaryKey(), this.modelFile);
  }

  /** Removes the temporary save. If that fails, the save itself has succeeded all the same. */
  protected async forgetTemporary() {
    if (this.config.autoTemporary) await this.deleteTemporary().catch(() => {});
  }

  private temporaryKey() {
    const { temporary } = this;
    return (temporary?.keyExrp ? (0, temporary.keyExrp)() : this.funcPath) || '';
  }

  /** Takes up unsaved work in place of the present rows: the given one, or what is stored. */
  restoreData(pack?: DataPack) {
    this.clear();
    this.clearUp();
    if (pack) this.restoreRows(pack.data);
    else this.getTemporary().then((stored) => this.restoreRows(stored?.data), () => {});
  }

  /** Rebuilds records, with what was changed in them, from the rows of a save packet. */
  restoreRows(rows: Row[] = []) {
    if (!rows.length) return;
    this.isRestored = true;
    for (const row of rows) this.restoreRow(row);
    this.setDirty(true);
    if (this.curRecordIsNull() && this.data.length) this.setCurRecord(this.data[0]);
  }

  private restoreRow({ $state, $old, $index: _index, $id: _id, ...values }: Row) {
    if ($state === paramKey.delete) this.removed.push(values);
    if ($state === paramKey.insert) this.createRecord(values, { isNew: true, restoreTemporary: true });
    if ($state === paramKey.normal) this.createRecord(values);
    if ($state === paramKey.update || $state === paramKey.override) {
      // Child rows are no change of this row: its child data sets find them among the saved values.
      const isNested = ([, value]: [string, any]) => value !== null && typeof value === 'object';
      const entries = Object.entries(values);
      this.createRecord(
        { ...Object.fromEntries(entries.filter(isNested)), ...$old },
        {
          isOverride: $state === paramKey.override,
          restoreTemporary: true,
          modifyData: Object.fromEntries(entries.filter((entry) => !isNested(entry))),
        },
      );
    }
  }

  /** Ends the regular saves. */
  dispose() {
    clearInterval(this.temporaryTimer);
  }
}
