import { projectPath } from '#/framework/core/projectPath';

/**
 * Record models: what the rows of one entity look like. They are plain data, shared by the app,
 * which builds data sets from them, and the local server, which reads their column types.
 */

/** The values of one row. The server shapes them. */
export type Row = Record<string, any>;

/** Names what fills a new record's field: something about the signed-in member, the time, an id. */
export type DefaultName =
  | 'userId' | 'userName' | 'bzId' | 'bzOrgId' | 'bzOrgName' | 'proxyId' | 'proxyName' | 'bzProxyId'
  | 'bzOrgId+bzDeptId' | 'bzOrgName.bzDeptName' | 'now' | 'guid' | 'createNumber';

export interface EntityField {
  label: string;
  dbtype: 'dbString' | 'dbInt' | 'dbDouble' | 'dbBoolean' | 'dbDatetime' | 'dbText';
  length?: number;
  required?: boolean;
  readonly?: boolean;
  /** One value for all rows of the data set. */
  redundant?: boolean;
  /** Stored columns have none. 'sql' is computed by the server; 'userParam' and 'cdionParam' belong to queries only. */
  fileType?: 'sql' | 'userParam' | 'cdionParam' | 'virtual';
  default?: DefaultName | { value: string | number | boolean };
}

export type Fields = Record<string, EntityField>;

export interface Entity {
  entityid: string;
  /** The data set's id: the entity's and seven more characters. */
  id?: string;
  /** Where the entity lives on the server; queries and saves name it. */
  modelFile: string;
  primary: string[];
  fields: Fields;
  /** Fields whose defaults come first when a record is made. */
  sortFields?: string[];
  /** Ask the server for the total with each query. */
  returnTotal?: boolean;
  /** Which parent record's rows these are. */
  relation?: { type: 'ONE_MANY'; parentId: string; parentField: string[]; selfField: string[] };
  /** Rows that come nested in this entity's rows and have no data set of their own. */
  children?: Record<string, Fields>;
}

type More = Partial<EntityField>;

const field =
  (dbtype: EntityField['dbtype'], usualLength: number) =>
  (label: string, length: number | More = usualLength, more: More = {}): EntityField =>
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
export const audit = (...names: (keyof typeof auditFields)[]) =>
  Object.fromEntries(names.map((name) => [name, auditFields[name]])) as Fields;

/** The audit columns of an entity that has them all. */
export const fullAudit: Fields = auditFields;

/** The columns of a table that the server joins to the rows: each name ends in the join's letters, and nothing fills them. */
export const joined = (letters: string, fields: Fields, { isOptional = false } = {}): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, { default: _default, required, ...field }]) => [
      `${name}_${letters}`,
      required && !isOptional ? { ...field, required } : field,
    ]),
  );

type Declaration = Omit<Entity, 'entityid' | 'modelFile'>;

/** `path` is area, module and store, such as 'APP/GeRenZhongXin/DiZhiGuanLi/ShouHuoDiZhi'; kind 'Sql' marks a view. */
export function entity(path: string, entityid: string, kind: 'Biz' | 'Sql', declaration: Declaration): Entity {
  const at = path.lastIndexOf('/');
  const file = `${path.slice(at + 1)}.bizstore|${entityid}.${kind}Entity~_extFile`;
  return { entityid, modelFile: projectPath(path.slice(0, at), 'dataset', file), ...declaration };
}
