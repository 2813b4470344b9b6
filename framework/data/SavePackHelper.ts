import type { Row } from './entity';
import { rowPerChange, rowPerValue, type PivotFields } from './pivot';
import { errorOption, withQuery, type Request } from './request';
import { timeText } from './values';

/** Keys of the save interface, and the states that a row can be in. */
export const paramKey = {
  body: '__body',
  version: '__version',
  data: 'data',
  funcPath: '__funcpath',
  modelFilePath: 'modelFilePath',
  fpath: 'fpath',
  state: '$state',
  old: '$old',
  insert: 'rsInsert',
  update: 'rsUpdate',
  delete: 'rsDelete',
  override: 'rsOverride',
  normal: 'rsNormal',
  viewItemId: 'viewItemId',
} as const;

export interface DataPack {
  data: Row[];
  modelFilePath?: string;
}

export interface SavePackOptions {
  request: Request;
  url: string;
  /** Address of the socket that reports a long save; "{id}" becomes the save's number. */
  wsUrl?: string;
  pn?: string;
  viewItemId?: string;
  extParam?: Row;
  colToRow?: PivotFields;
}

type BeforeSubmit = (requestParam: Row, body: Row, text: string) => void;

/** Whether an answer says that the rows are saved: the request layer lets some refusals pass as answers. */
export const isSaved = ({ success, status }: Row) => success !== false && Number(status ?? 200) === 200;

/** The changed rows of one data set, each marked with what happened to it. */
export class SavePackHelper {
  readonly className = 'SavePackHelper';
  private pack: DataPack;
  private others: DataPack[] = [];

  constructor(
    modelFilePath?: string,
    private readonly funcPath = '',
    private readonly options = {} as SavePackOptions,
  ) {
    this.pack = { data: [], modelFilePath };
  }

  add(row: Row) {
    this.push({ ...this.conversion(row), $state: paramKey.insert });
  }

  update(old: Row, row: Row) {
    this.push({ ...this.conversion(row), $state: paramKey.update, $old: this.conversion(old) }, rowPerChange);
  }

  /** Adds a row that replaces the one with its key on the server, or is new there. */
  override(...rows: [old: Row, row: Row] | [row: Row]) {
    const row = { ...this.conversion(rows.at(-1)!), $state: paramKey.override };
    if (rows.length > 1) this.push({ ...row, $old: this.conversion(rows[0]) }, rowPerChange);
    else this.push(row);
  }

  remove(row: Row) {
    this.push({ ...this.conversion(row), $state: paramKey.delete });
  }

  /** Adds an unchanged row. Only temporary saves hold such rows. */
  normal(row: Row) {
    this.push({ ...this.conversion(row), $state: paramKey.normal });
  }

  private push(row: Row, perValue = rowPerValue) {
    this.pack.data.push(...this.asSent(row, perValue));
  }

  /** A row as the entity stores it: some keep one row for each value. */
  private asSent(row: Row, perValue: typeof rowPerValue) {
    const { colToRow } = this.options;
    return colToRow?.rowField ? perValue(row, colToRow) : [row];
  }

  insertOrDeletePackageColToRow(row: Row) {
    return this.asSent(row, rowPerValue);
  }

  updatePackageColToRow(row: Row) {
    return this.asSent(row, rowPerChange);
  }

  /** Does nothing: each record brings the shared values among its changes. */
  setRedundant(_saved?: Row, _current?: Row) {}

  /** Absent values are left out, child packets stay records, any other list or record becomes its JSON text. */
  conversion(row: Row): Row;
  conversion(row?: Row): Row | undefined;
  conversion(row?: Row) {
    if (!row) return undefined;
    const converted: Row = {};
    for (const [key, value] of Object.entries(row)) {
      if (value !== undefined) converted[key] = convert(value);
    }
    return converted;
  }

  getDataPack() {
    return this.pack;
  }

  isEmpty() {
    return !this.pack.data?.length;
  }

  toString() {
    return JSON.stringify(this.pack);
  }

  clear() {
    this.pack = {} as DataPack;
  }

  /** Another data set's packet, saved together with this one. */
  appendSavePack(pack: DataPack) {
    this.others.push(pack);
  }

  save(requestParam: Row = {}, beforeSubmit?: BeforeSubmit, receiver?: unknown): Promise<any> {
    const { request, url, pn, viewItemId, extParam } = this.options;
    const text = JSON.stringify([this.pack, ...this.others]);
    const { isRepeated, ...more } = requestParam;
    const data = { __body: text, __funcpath: this.funcPath, viewItemId, ...extParam, ...more };
    beforeSubmit?.call(receiver, requestParam, data, text);
    return request({
      url: withQuery(withQuery(url, 'pn', pn), 'wsid', requestParam.wsid),
      method: 'post',
      data,
      isRepeated,
      ...errorOption(requestParam.showError),
    });
  }

  /** Saves as soon as a socket is open; progress and reply come over the socket. */
  wsSave(requestParam: Row = {}, beforeSubmit?: BeforeSubmit, receiver?: unknown) {
    const { wsUrl } = this.options;
    if (!wsUrl) throw new Error('未配置webscoket保存地址[saveWsUrl]');
    const wsid = Date.now();
    const socket = new WebSocket(wsUrl.replace('{id}', String(wsid)));
    socket.addEventListener('open', () => {
      this.save({ ...requestParam, wsid, showError: false }, beforeSubmit, receiver).catch(() => socket.close());
    });
    return socket;
  }
}

function convert(value: any) {
  if (value instanceof Date) return timeText(value);
  if (value === null || typeof value !== 'object' || value.modelFilePath) return value;
  return JSON.stringify(value);
}
