import { OrgFunc } from '#/framework/core/session';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { FormFunc } from '#/framework/core/values/FormFunc';
import { guid } from '#/framework/core/values/guid';
import type { Collection } from './Collection';
import type { DefaultName, EntityField, Row } from './entity';
import type { Model } from './Model';
import { dbType } from './values';

/** Gives a new record's field its value, and fills it anew when a field changes that names it in `fireTarget`. */
type DefaultExpression = (row: Row, record: Model, dataSet?: Collection) => unknown;

export interface DefaultRule {
  exps?: DefaultExpression;
  /** Takes the value of the first row or of the row before, if there is one. */
  rule?: 'first' | 'prior' | '';
  /** "emptyExec" also replaces "", 0 and false; "mustExec" replaces anything. */
  execPolicy?: 'emptyExec' | 'mustExec' | '';
}

export interface FieldCheck {
  /** False or an error refuses the value. Without `exprMsg`, false does so silently. */
  expr: (value: any, dataSet: Collection, row: Row, scratch: Row) => unknown;
  exprMsg?: FieldCheck['expr'];
}

interface FieldSummary {
  targetField: string;
  summaryType: 'sum' | 'custom';
  /** An entity further up. Without one, the sum stands in the same record. */
  targetEntity?: string;
}

/** What a page may say of a field in code, over what its model says. */
interface FieldExtras {
  default?: EntityField['default'] | DefaultRule | DefaultExpression;
  validateList?: FieldCheck[];
  /** These fields take their default anew when this one changes. */
  fireTarget?: string[];
  summaryTo?: string;
  summaryUpdates?: FieldSummary[];
  /** The comparison that a plain field value stands for in a query. */
  operate?: string;
  /** Further settings are for form fields, such as `lookup` and `format`. */
  [extra: string]: any;
}

export type FieldDeclaration = Partial<Omit<EntityField, 'default' | 'dbtype' | 'fileType'>> &
  FieldExtras & { dbtype?: string; fileType?: string };
export type FieldDeclarations = Record<string, FieldDeclaration | string>;

export interface FieldConfig extends FieldExtras {
  name: string;
  label: string;
  dbtype: string;
  /** "db" is a stored column. */
  fileType: string;
  length: number;
  decimal: number;
  hidden: boolean;
  readonly: boolean;
  required: boolean;
  redundant: boolean;
  operate: string;
  isNumber: boolean;
  default?: DefaultRule;
}

const usual = {
  dbtype: 'dbString',
  fileType: 'db',
  length: 50,
  decimal: 6,
  hidden: false,
  readonly: false,
  required: false,
  redundant: false,
  operate: '',
};

/** A data set's own definitions, and the order in which records fill them. */
export function setUpFields(declared: FieldDeclarations | string[] = {}, first: string[] = []) {
  const declarations: FieldDeclarations = Array.isArray(declared)
    ? Object.fromEntries(declared.map((name) => [name, name]))
    : declared;
  const fields: Record<string, FieldConfig> = {};
  for (const [key, declaration] of Object.entries(declarations)) {
    const field = define(key, typeof declaration === 'string' ? { name: declaration } : declaration);
    fields[field.name] = field;
  }
  const sortFields = [...new Set([...first, ...Object.keys(fields)])];
  for (const name of sortFields) fields[name] ??= define(name, {});
  return { fields, sortFields };
}

function define(key: string, declaration: FieldDeclaration): FieldConfig {
  const name = declaration.name ?? declaration.id ?? key;
  const field = { ...usual, label: name, ...declaration, name, default: defaultRule(declaration.default) };
  return { ...field, isNumber: !!dbType[field.dbtype]?.isNumber };
}

function defaultRule(declared: FieldDeclaration['default']): DefaultRule | undefined {
  if (typeof declared === 'string') return { exps: namedDefaults[declared as DefaultName] };
  if (typeof declared === 'function') return { exps: declared as DefaultExpression };
  if (declared && 'value' in declared) return { exps: () => declared.value };
  return declared as DefaultRule | undefined;
}

const namedDefaults: Record<DefaultName, () => unknown> = {
  userId: () => OrgFunc.userId(),
  userName: () => OrgFunc.userName(),
  bzId: () => OrgFunc.bzId(),
  bzOrgId: () => OrgFunc.bzOrgId(),
  bzOrgName: () => OrgFunc.bzOrgName(),
  proxyId: () => OrgFunc.proxyId(),
  proxyName: () => OrgFunc.proxyName(),
  bzProxyId: () => OrgFunc.bzProxyId(),
  'bzOrgId+bzDeptId': () => `${OrgFunc.bzOrgId() ?? ''}+${OrgFunc.bzDeptId() ?? ''}`,
  'bzOrgName.bzDeptName': () => `${OrgFunc.bzOrgName() ?? ''}.${OrgFunc.bzDeptName() ?? ''}`,
  now: () => DateFunc.now(),
  guid,
  createNumber: () => FormFunc.createNumber(),
};

/** The fields to fill anew after a change, with those that depend on them in turn. */
export function dependentFields(fields: Record<string, FieldConfig>, changed: string, found = new Set<string>()) {
  const { fireTarget, summaryTo } = fields[changed] ?? {};
  if (!fireTarget?.length) return found;
  for (const name of summaryTo ? [summaryTo, ...fireTarget] : fireTarget) {
    if (found.has(name)) continue;
    found.add(name);
    if (name !== summaryTo) dependentFields(fields, name, found);
  }
  return found;
}
