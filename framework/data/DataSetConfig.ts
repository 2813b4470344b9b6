import type { Time } from '#/framework/core/values/DateFunc';
import type { Entity, Row } from './entity';
import type { FieldConfig, FieldDeclaration, FieldDeclarations } from './fields';
import type { Collection } from './Collection';
import type { Model } from './Model';
import type { WhereData } from './Where';

export type Listener = (...args: any[]) => void;

/** The subjects that members change in one place and see in others, such as orders. The app names them. */
export interface Subjects {}
export type Subject = keyof Subjects;

type NameOf<Told> = keyof Told & string;

/**
 * What a page says about a data set. The model says most of it. What only code can say stands in `fields`,
 * where each member lies over the model's:
 *
 *   { model: NewAfterSales,
 *     fields: {
 *       FM1: { fireTarget: ['FM2'] },            // when the first amount changes,
 *       FM2: { default: (row) => row.FM1 },      // the second follows it
 *       FPHONE: { validateList: [{ expr: (phone) => isPhone(phone), exprMsg: () => '请输入正确手机格式' }] },
 *       FC1: { lookup: reasons, format: 'yyyy-MM-dd' },
 *     } }
 */
export interface DataSetConfig<Told = any> {
  model?: Entity;
  id?: string;
  entityid?: string;
  /** The page's name for the data set. */
  aliasName?: string;
  modelFile?: string;
  funcPath?: string;
  viewItemId?: string;
  desc?: string;
  fields?: FieldDeclarations | string[];
  sortFields?: string[];
  primary?: string[];
  /** The fields that hold the document's number, the order of input and the order of rows. */
  element?: Partial<Record<'eleNumber' | 'eleInputOrder' | 'eleSort', { field: string }>>;
  /** What may be done: insert, update, delete. Without any of them the data set is read-only. */
  operation?: string[];
  readonly?: boolean;

  pageSize?: number;
  returnTotal?: boolean;
  /** Rows come with their child rows. */
  zcQuery?: boolean;
  /** Child rows that are loaded on their own come in pages. */
  zcPaging?: boolean;
  /** "autoAction" loads the first page at once; the others build a condition from `actionParam`. */
  action?: '' | 'autoAction' | 'paramAction' | 'orderNumberAction';
  /**
   * Loads the rows that the opener has named: `{ Fid: 'goodsId' }` those whose `Fid` came as its `goodsId`, 'FNUMBER'
   * where both are called so. An opener that names none gets no rows.
   */
  given?: NameOf<Told> | Record<string, NameOf<Told>>;
  /**
   * The subjects that the data set shows and that may change elsewhere. It loads anew when somebody says that they have
   * (`changed('orders')`), when somebody signs in, and each time its page is seen again.
   */
  follows?: Subject | Subject[];
  /** When a row's time runs out, such as an offer's. The data set loads anew as soon as the next row's time is over. */
  ends?: (row: any) => Time;
  actionParam?: { field: string; expr: (dataSet: Collection) => unknown }[];
  /**
   * The values that the fields of every row must have: `{ Fstate: ['2', '3'], Fgift: false }`. A list names several values. A
   * function is asked each time, with the data set, and undefined is no condition.
   */
  where?: Row;
  /** Conditions with other comparisons than `where` knows, written out. */
  defaultCdions?: { queryCdions: WhereData | null };
  /** With "autoAction" the default conditions count until a query has succeeded, and in queries that repeat or continue it. */
  defaultCdionsTiming?: '' | 'always' | 'autoAction';

  relation?: { type?: 'ONE_MANY' | 'VONE_MANY'; parentId?: string; parentField?: string[]; selfField?: string[] };
  /** The record whose child rows these are. */
  parent?: Model;
  listening?: Record<string, Listener | Listener[]>;
  handler?: Record<string, Listener>;
  data?: Row[];

  isCheckAllRec?: boolean;
  /** Rules over whole rows, checked before a save. */
  validateList?: DataSetRule[];
  requiredValidateMessage?: (field: FieldConfig, row: Row, index: number, dataSet: Collection) => string | undefined;
  autoTrim?: boolean;
  afterSaveClear?: boolean;
  webSocketSave?: boolean;

  autoRefresh?: number;
  autoTemporary?: boolean;
  temporaryTime?: number;
  saveNewTemporary?: boolean | null;
  wakeupTempData?: boolean | null;

  sheetStyle?: Row;
  collectionType?: 'jsonSubset' | 'arraySubset';
  fieldOwner?: string;
  /** The keys under which further rows come nested in the rows. */
  nested?: string[];
  dynamic?: Row;
}

type RuleExpression = (dataSet: Collection, row: Row, index: number, scratch: Row) => unknown;
export type DataSetRule = { expr: RuleExpression; exprMsg?: RuleExpression; [more: string]: any };

/** Lays the configuration over its model. */
export function withModel({ model, ...config }: DataSetConfig): DataSetConfig {
  if (!model) return config;
  const fields: FieldDeclarations = { ...(model.fields as FieldDeclarations) };
  for (const [name, extras] of Object.entries((config.fields ?? {}) as Record<string, FieldDeclaration>)) {
    fields[name] = { ...(fields[name] as FieldDeclaration), ...extras };
  }
  const { children = {}, ...settings } = model;
  return { ...settings, nested: Object.keys(children), ...config, fields };
}
