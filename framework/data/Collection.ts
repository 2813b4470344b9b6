import { Ends } from './collection/Ends';
import { TemporarySaves } from './collection/TemporarySaves';
import type { DataSetConfig } from './DataSetConfig';
import type { ContainerOptions, DataSetContainer } from './DataSetContainer';
import type { Row } from './entity';
import { exportRows } from './exportRows';
import { passes } from './filter';
import { importRows } from './importRows';
import type { Condition } from './queryHelper';
import { createStructures } from './createStructures';
import { Where } from './Where';

/**
 * A data set: the rows of one entity on a page. Its layers stand in `collection/`, each on those before it:
 * RecordSet (rows, records, events), Loading, Editing, Saving, TemporarySaves.
 */
export class Collection extends TemporarySaves {
  private refreshTimer?: ReturnType<typeof setInterval>;
  private readonly ends?: Ends;

  constructor(config: DataSetConfig, private readonly options: ContainerOptions, container: DataSetContainer) {
    super(config, options, container);
    const { listening = {}, handler = {}, data, autoRefresh, ends } = this.config;
    // Listeners go in before the steps below, so that they hear what those emit, such as
    // `recordchange` from `clearCurrentRecord`.
    for (const [event, listeners] of Object.entries(listening)) {
      for (const listener of [listeners].flat()) this.on(event, listener);
    }
    for (const [event, listener] of Object.entries(handler)) this.on(event, listener);
    createStructures(this);
    this.clearCurrentRecord();
    if (data) this.setData(data);
    if (ends) this.ends = new Ends(this, ends);
    this.runAction();
    this.enableAutoRefresh(autoRefresh);
    this.startTemporarySaves();
  }

  get className() {
    return 'Collection';
  }

  /** Shows only the rows that pass, without asking the server. Without a filter, all rows. */
  localQuery(filter?: Condition | ((this: Collection, row: Row) => unknown)) {
    // A condition object is completed first and gives only its `where`; a function is used as it
    // stands.
    const accept = filter && typeof filter !== 'function' ? this.complete(filter).where : filter;
    const shown = this.allRecords().filter((record) => passes(this, accept as Where | undefined, record.values));
    this.models = shown;
    // The array is emptied and refilled rather than replaced, so whoever holds `data` sees the new
    // rows.
    this.data.length = 0;
    this.data.push(...shown.map((record) => record.data));
    if (shown.length) this.setCurRecord(shown[0]);
  }

  exportData(subject?: Row[] | Condition, sheetStyle?: Row, options: Row = {}) {
    const { request, exportPathUrl, exportUrl: url = '' } = this.options;
    const addresses = { request, exportPathUrl, url, viewItemId: this.config.viewItemId };
    // Styles merge key by key: the call's win over the configured ones, and the result replaces
    // any `sheetStyle` within `options`.
    const extras = { ...options, sheetStyle: { ...this.config.sheetStyle, ...sheetStyle } };
    return exportRows(this, subject, (condition) => this.complete(condition), addresses, extras);
  }

  importData(rows: Row[], override = false, removeMissing = false, mergeNew = true) {
    return importRows(this, rows, override, removeMissing, mergeNew);
  }

  enableAutoRefresh(period = this.config.autoRefresh ?? 0) {
    // Stopping the old timer first keeps it to one timer per data set. A period of 0 or less
    // therefore just switches refreshing off.
    this.closeAutoRefresh();
    if (period > 0) this.refreshTimer = setInterval(() => this.reload(), period);
  }

  closeAutoRefresh() {
    clearInterval(this.refreshTimer);
  }

  dispose() {
    super.dispose();
    this.closeAutoRefresh();
    this.ends?.stop();
  }
}
