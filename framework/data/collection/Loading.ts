import { misnamed } from '#/framework/core/misnamed';
import type { DataSetConfig } from '../DataSetConfig';
import type { DataSetContainer, ContainerOptions } from '../DataSetContainer';
import type { Row } from '../entity';
import { isBlank, Params } from '../Params';
import { queryHelper, type Condition, type QueryOptions } from '../queryHelper';
import { readPage, readRows } from '../readRows';
import { Where, type WhereData } from '../Where';
import { announced } from './announced';
import { RecordSet } from './RecordSet';

interface LoadOptions {
  /** Adds the rows to those that are there. */
  append?: boolean;
  /** Ask another entity, or for another page, than the data set's own. */
  modelFile?: string;
  funcPath?: string;
  extParam?: Row;
  [requestOption: string]: any;
}

/** Asking the server for rows: conditions, pages, and which answer counts. */
export abstract class Loading extends RecordSet {
  pageIndex = 1;
  pageSize: number;
  /** How many rows the last query has on the server; 9999 when it does not say. */
  total = 0;
  loading = false;
  /** How the rows stand that were last asked for. Undefined before the first question, and after `clear`. */
  standing?: 'asked' | 'here' | 'failed';
  returnTotal: boolean;
  zcQuery: boolean;
  /** The question of the last successful load, without the parts that listeners and default conditions add each time. */
  lastParam?: Params;
  lastQueryOptions?: LoadOptions;
  /** The question of the newest load, whether it has succeeded or not. */
  asked?: Params;
  protected isOpenedByNumber = false;

  protected readonly queryOptions: QueryOptions;
  private hasSucceeded = false;
  private loads = 0;
  /** The number of the newest load that replaces the rows. Answers to older ones come too late, and are dropped. */
  private turn = 0;
  private newest?: Promise<unknown>;

  constructor(config: DataSetConfig, options: ContainerOptions, container: DataSetContainer) {
    super(config, container);
    const { pageSize, returnTotal, zcQuery, viewItemId } = this.config;
    this.pageSize = pageSize || 20;
    this.returnTotal = returnTotal ?? false;
    this.zcQuery = zcQuery ?? false;
    this.queryOptions = { request: options.request, url: options.queryUrl ?? '', viewItemId };
  }

  /**
   * The question behind the rows that are there or, while others are on their way, behind those. When these fail to come, the
   * former question counts again. Pages show by it what the member has chosen.
   */
  get question() {
    return this.standing === 'asked' ? this.asked : (this.lastParam ?? this.asked);
  }

  clear(notify = true) {
    this.standing = undefined;
    super.clear(notify);
  }

  /**
   * Loads rows in place of those that are there. The caller's condition stays as it is.
   * When loads overtake each other, the newest wins; an appended page belongs to the load that it continues.
   */
  load(condition?: Condition | null, options: LoadOptions = {}): Promise<any> {
    return announced(this.begin(condition, options));
  }

  private async begin(condition: Condition | null | undefined, options: LoadOptions) {
    this.cancel = false;
    const param = (this.asked = this.rememberable(condition));
    const query = param.copy();
    query.setPage(param.where.pageNum!, param.where.pageSize!);
    this.emit('beginload', query, this);
    if (this.cancel) return condition ?? query;
    this.narrow(query);
    return (this.newest = this.exchange(query, param, options));
  }

  private async exchange(query: Params, param: Params, options: LoadOptions) {
    const number = ++this.loads;
    if (!options.append) [this.turn, this.standing] = [number, 'asked'];
    const { turn } = this;
    const continued = options.append && this.loading ? this.newest : undefined;
    this.loading = true;
    let reply: any;
    try {
      reply = await this._query(query, options);
      await continued;
      if (turn === this.turn) this.takeRows(reply, param, options);
    } catch (error) {
      if (number === this.loads) this.loading = false;
      if (turn === this.turn) {
        if (!options.append) this.standing = 'failed';
        this.emit('loaderror', error, this);
      }
      if (!reply) throw error;
    }
    if (number === this.loads) this.loading = false;
    return reply;
  }

  /** Takes the rows of an answer. `isRepeated` was meant for this question alone: later pages report a lost answer again. */
  private takeRows(reply: any, param: Params, { isRepeated: _quiet, ...options }: LoadOptions) {
    const { dataPack, outParameter } = reply;
    if (!dataPack || !outParameter) throw new Error(reply.msg || reply.message || `${this.desc}查询结果无效`);
    this.lastParam = param;
    this.lastQueryOptions = options;
    this.hasSucceeded = true;
    const { factRecordSize = -1, pageNum, pageSize } = (reply.outParameter = readPage(outParameter));
    this.total = factRecordSize === -1 ? 9999 : factRecordSize;
    this.pageIndex = pageNum ?? param.where.getPageIndex() ?? 1;
    // The answer to a query without pages names 1000 as its page size, which is none to go on with.
    if (param.where.pageSize !== -1) this.pageSize = pageSize || this.pageSize;
    const rows = readRows(dataPack.rows, this.fields, this.config.nested);
    this.setData(options.append ? this.withoutKnown(rows) : rows, options);
    this.standing = 'here';
    if (!options.append) this.setDirty(false);
    this.emit('afterload', reply, rows, this);
  }

  /** Leaves out rows that are there already: new ones on the server have pushed them onto the next page. */
  private withoutKnown(rows: Row[]) {
    const nameOf = (row: Row) => `${row.FGUID} ${this.getPrimaryVal(row)}`;
    const known = new Set(this.sourceData.map(nameOf));
    return rows.filter((row) => !row.FGUID || !known.has(nameOf(row)));
  }

  /** Repeats the last question. A list that has grown page by page starts over. */
  reload() {
    const { append, ...options } = this.lastQueryOptions ?? {};
    const param = this.question?.copy();
    if (append) param?.where.setPage(1, param.where.pageSize!);
    return this.load(param, options);
  }

  /**
   * Asks anew for all rows that are there, in one page, so that a member who has scrolled down stays where he is. Where nothing
   * has been asked for, nothing is: a page that was told of no record would get the first one of all.
   */
  refresh(options?: LoadOptions) {
    if (!this.question) return Promise.resolve();
    if (this.standing === 'asked' || !this.lastParam) return this.reload();
    const param = this.lastParam.copy();
    param.where.setPage(1, this.pageIndex * this.pageSize);
    return this.load(param, options);
  }

  turnPage(page: number, size?: number) {
    const param = this.lastParam?.copy() ?? new Params();
    param.setPage(page, size ?? param.where.getPageSize() ?? this.pageSize);
    return this.load(param, this.lastQueryOptions);
  }

  nextPage() {
    return this.turnPage(this.pageIndex + 1);
  }

  /** The child rows of the parent record, all at once unless they are paged. */
  loadDataByParent() {
    const values = this.relationValues();
    if (!values || this.parent!.isNew) return undefined;
    const where = new Where();
    for (const [field, value] of Object.entries(values)) where.eq(field, value);
    if (this.config.zcPaging) where.setPage(1, this.pageSize);
    else where.setPage(-1, -1);
    return this.load(where);
  }

  /** Asks the server without touching the rows. */
  _query(condition?: Condition | null, options: LoadOptions = {}): Promise<any> {
    const { modelFile = this.modelFile, funcPath = this.funcPath, append: _unsent, ...more } = options;
    const param = condition instanceof Params ? condition.copy() : this.complete(condition);
    param.zcQuery ??= this.zcQuery;
    param.slaveEntities = this.getSelfSlaveEntities(param.slaveEntities);
    return queryHelper.query(param, modelFile, funcPath, { ...more, ...this.queryOptions });
  }

  /** A parameter with paging and default conditions. */
  protected complete(condition?: Condition | null) {
    const param = this.rememberable(condition);
    this.narrow(param);
    return param;
  }

  /** A copy of the question without the parts that are added anew to each request. Its condition tree holds the page. */
  protected rememberable(condition?: Condition | null): Params {
    const param = condition instanceof Params ? condition.copy() : new Params({ where: this.toWhere(condition) });
    param.returnTotal ??= this.returnTotal;
    param.zcQuery ??= this.zcQuery;
    param.withDefaults ||= this.config.defaultCdionsTiming !== 'autoAction' || !this.hasSucceeded;
    if (param.isPaging()) param.where.setPage(param.pageNum!, param.pageSize!);
    else if (!param.where.isPaging()) param.where.setPage(1, this.pageSize);
    param.pageNum = param.pageSize = undefined;
    return param;
  }

  private toWhere(condition?: Where | Row | null) {
    if (condition instanceof Where) return condition.copy();
    const where = new Where();
    for (const [name, value] of Object.entries(condition ?? {})) {
      if (isBlank(value)) continue;
      const field = this.fields[name];
      if (field) where.addCondition(name, value, undefined, field.operate);
      else where.addValue(name, value);
    }
    return where;
  }

  /** Adds what holds for every query of this data set: whose child rows these are, and the default conditions. */
  private narrow(param: Params) {
    const defaults = param.withDefaults ? [this.ownConditions(), this.defaultConditions()] : [];
    const groups = [this.parentCondition(param.where), ...defaults];
    if (!groups.some(Boolean)) return;
    // In a tree joined by "or", further conditions would let more rows in, not fewer.
    if (param.where.join !== 'and') {
      const asked = param.where;
      param.where = new Where();
      param.where.addWhere(asked);
      if (asked.isPaging()) param.where.setPage(asked.pageNum!, asked.pageSize!);
    }
    for (const group of groups) param.where.addWhere(group);
  }

  private parentCondition(asked: Where) {
    const where = new Where();
    for (const [field, value] of Object.entries(this.relationValues() ?? {})) {
      if (!asked.getConditionByKey(field)) where.eq(field, value);
    }
    return where.items.length ? where : undefined;
  }

  private ownConditions() {
    const values = Object.entries(this.config.where ?? {}).map(([name, value]) => {
      if (!this.fields[name]) misnamed(this.config.aliasName ?? this.id, `no field ${name}`);
      return [name, typeof value === 'function' ? value(this) : value];
    });
    const where = Where.of(Object.fromEntries(values));
    return where.items.length ? where : undefined;
  }

  /** The default conditions, read anew each time, since functions may stand in them as values. */
  private defaultConditions() {
    const { defaultCdions } = this.config;
    if (!defaultCdions?.queryCdions) return undefined;
    const where = new Where({ criterionData: this.evaluated(defaultCdions.queryCdions) });
    return where.items.length ? where : undefined;
  }

  private evaluated({ join, items }: WhereData): WhereData {
    const evaluated = (items ?? []).flatMap((item: any) => {
      if (item.items) return this.evaluated(item);
      const { ignoreNull, ...condition } = item;
      const value = typeof item.value === 'function' ? item.value(this) : item.value;
      return ignoreNull && (value ?? null) === null ? [] : { ...condition, value };
    });
    return { join, items: evaluated };
  }

  /** Runs the configured action of a data set that has just been created. */
  protected runAction() {
    const { action, actionParam = [] } = this.config;
    if (action === 'autoAction') this.load();
    if (action === 'paramAction') {
      const where = new Where();
      for (const { field, expr } of actionParam) this.addExpected(where, field, expr);
      if (where.items.length) this.load(where);
    }
    if (action === 'orderNumberAction' && actionParam.length) {
      const where = new Where();
      const number = this.getNumberField();
      if (number) this.addExpected(where, number.name, actionParam[0].expr);
      this.isOpenedByNumber = where.items.length > 0;
      if (this.isOpenedByNumber) this.load(where);
    }
  }

  private addExpected(where: Where, name: string, expr: (dataSet: any) => unknown) {
    const value = expr.call(this, this);
    if (value) where.addCondition(name, value, undefined, this.fields[name].operate);
  }

  /** Of the queries for child entities, those that are about this data set's own descendants. */
  getSelfSlaveEntities(entities: Params[] = []) {
    if (!entities.length) return entities;
    const own = this.getAllChildrenModelFile();
    return entities.filter((entity) => own.includes(entity.modelFilePath));
  }

  getAllChildrenModelFile() {
    return this.container.descendants(this.modelFile);
  }
}
