import { projectPath } from '#/framework/core/projectPath';

/**
 * Record models: what the rows of one entity look like. They are plain data, shared by the app,
 * which builds data sets from them, and the local server, which reads their column types.
 */

/** The values of one row. The server shapes them. */
export type Row = Record<string, any>;

/** The values that can fill a new record's field by name: something about the signed-in member, the time, an id. */
export type DefaultName =
  | 'userId' | 'userName' | 'bzId' | 'bzOrgId' | 'bzOrgName' | 'proxyId' | 'proxyName' | 'bzProxyId'
  | 'bzOrgId+bzDeptId' | 'bzOrgName.bzDeptName' | 'now' | 'guid' | 'createNumber';

/** The value in a column, by the column's type. Times are texts. */
interface ValueTypes {
  dbString: string;
  dbInt: number;
  dbDouble: number;
  dbBoolean: boolean;
  dbDatetime: string;
  dbText: string;
}

type DbType = keyof ValueTypes;

export interface EntityField<Type extends DbType = DbType> {
  label: string;
  dbtype: Type;
  length?: number;
  required?: boolean;
  readonly?: boolean;
  /** Whether the field has one value for all rows of the data set. */
  redundant?: boolean;
  /** Stored columns have none. 'sql' is computed by the server; 'userParam' and 'cdionParam' belong to queries only. */
  fileType?: 'sql' | 'userParam' | 'cdionParam' | 'virtual';
  default?: DefaultName | { value: string | number | boolean };
}

export type Fields = Record<string, EntityField>;

export interface Entity<Own extends Fields = Fields, Children extends Record<string, Fields> = Record<string, Fields>> {
  entityid: string;
  /** The data set's id: the entity's and seven more characters. */
  id?: string;
  /** Where the entity lives on the server; queries and saves name it. */
  modelFile: string;
  primary: string[];
  fields: Own;
  /** Fields whose defaults come first when a record is made. */
  sortFields?: string[];
  /** Whether each query asks the server for the total. */
  returnTotal?: boolean;
  /** Which parent record's rows these are. */
  relation?: { type: 'ONE_MANY'; parentId: string; parentField: string[]; selfField: string[] };
  /** Rows that come nested in this entity's rows and have no data set of their own. */
  children?: Children;
}

type ValueOf<Field> = Field extends EntityField<infer Type> ? ValueTypes[Type] : never;

type RowWith<Own extends Fields, Given extends keyof Own> = { [Name in Given]: ValueOf<Own[Name]> } & {
  [Name in Exclude<keyof Own, Given>]?: ValueOf<Own[Name]> | null;
};

/**
 * A row of that model: `RowOf<typeof MyOrders, 'FNUMBER' | 'Fstate'>`. The named fields are there, the others may be
 * empty. Rows that come nested in it are added by hand: `& { oE3iEHHF: Line[] }`.
 */
export type RowOf<Model, Given extends FieldOf<Model> = never> =
  Model extends Entity<infer Own, any> ? RowWith<Own, Given & keyof Own> : never;

/** The names of a model's fields. */
export type FieldOf<Model> = Model extends Entity<infer Own, any> ? keyof Own & string : never;

/** A row that comes nested in those of a model: `NestedRowOf<typeof CartShops, 'lUH2GkSF', 'FgoodsId'>`. */
export type NestedRowOf<Model, Id extends string, Given extends string = never> =
  Model extends Entity<any, infer Children>
    ? Id extends keyof Children ? RowWith<Children[Id], Given & keyof Children[Id]> : never
    : never;

type More = Partial<Omit<EntityField, 'dbtype'>>;

const field =
  <Type extends DbType>(dbtype: Type, usualLength: number) =>
  (label: string, length: number | More = usualLength, more: More = {}): EntityField<Type> =>
    typeof length === 'number' ? { label, dbtype, length, ...more } : { label, dbtype, length: usualLength, ...length };

export const text = field('dbString', 50);
export const longText = field('dbText', 65535);
export const int = field('dbInt', 8);
export const double = field('dbDouble', 18);
export const bool = field('dbBoolean', 1);
export const datetime = field('dbDatetime', 8);

const auditFields = {
  SYS_FOPERATOR: text('制单人', { default: 'userId' }),
  SYS_FOPERATORBZ: text('制单岗位号', { default: 'bzId' }),
  SYS_FOPERATORNAME: text('制单人姓名', 100, { default: 'userName' }),
  SYS_FAGENT: text('代理人', { default: 'proxyId' }),
  SYS_FAGENTBZ: text('代理岗位号', { default: 'bzProxyId' }),
  SYS_FAGENTNAME: text('代理人姓名', 100, { default: 'proxyName' }),
  SYS_FORGID: text('制单人部门ID', { default: 'bzOrgId+bzDeptId' }),
  SYS_FORGNAME: text('制单人部门名称', 200, { default: 'bzOrgName.bzDeptName' }),
  SYS_FCOMPANY: text('公司ID', 100, { default: 'bzOrgId' }),
  SYS_FCOMPANYNAME: text('公司名称', 100, { default: 'bzOrgName' }),
  SYS_FWRITETIME: datetime('制单时间', { default: 'now' }),
  SYS_FEDITOR: text('修改人'),
  SYS_FEDITORNAME: text('修改人姓名'),
  SYS_FEDITTIME: datetime('修改时间'),
};

/** Who wrote a row, for whom and when: the same columns on nearly every entity. */
export const audit = <Name extends keyof typeof auditFields>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, auditFields[name]])) as Pick<typeof auditFields, Name>;

/** The audit columns of an entity that has them all. */
export const fullAudit = auditFields;

/** The columns of a table that the server joins to the rows: each name ends in the join's letters, and none has a default. */
export const joined = <Letters extends string, Own extends Fields>(letters: Letters, fields: Own, { isOptional = false } = {}) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, { default: _default, required, ...field }]) => [
      `${name}_${letters}`,
      required && !isOptional ? { ...field, required } : field,
    ]),
  ) as { [Name in keyof Own & string as `${Name}_${Letters}`]: Own[Name] };

type Declaration<Own extends Fields, Children extends Record<string, Fields>> = Omit<Entity<Own, Children>, 'entityid' | 'modelFile'>;

/** `path` is area, module and store, such as 'APP/GeRenZhongXin/DiZhiGuanLi/ShouHuoDiZhi'; kind 'Sql' marks a view. */
export function entity<Own extends Fields, Children extends Record<string, Fields>>(
  path: string,
  entityid: string,
  kind: 'Biz' | 'Sql',
  declaration: Declaration<Own, Children>,
): Entity<Own, Children> {
  const at = path.lastIndexOf('/');
  const file = `${path.slice(at + 1)}.bizstore|${entityid}.${kind}Entity~_extFile`;
  return { entityid, modelFile: projectPath(path.slice(0, at), 'dataset', file), ...declaration };
}
