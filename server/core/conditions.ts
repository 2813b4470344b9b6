import type { Column, Plan } from './plan';
import { refuse } from './refusal';

/** Values that a statement is given by name. */
export class Bindings {
  readonly values: Record<string, any> = {};

  add(value: any) {
    const name = `v${Object.keys(this.values).length}`;
    this.values[name] = value;
    return `:${name}`;
  }
}

/** A value as the column's type stores it: pages send numbers and truth values as texts too. */
export function asStored(value: any, type: Column['type']): string | number | null {
  if (value === null || value === undefined) return null;
  if (type === 'dbBoolean') return Number([true, 1, '1', 'true'].includes(value));
  if (type !== 'dbInt' && type !== 'dbDouble') return String(value);
  return value === '' || Number.isNaN(Number(value)) ? null : Number(value);
}

const list = (value: any): any[] => (Array.isArray(value) ? value : String(value ?? '').split(','));
const contains = (text: any) => String(text ?? '').replace(/[\\%_]/g, '\\$&');

type Sign = (column: string, value: any, bind: (value: any) => string) => string;

const compare = (operator: string): Sign => (column, value, bind) => `${column} ${operator} ${bind(value)}`;
const like = (before: string, after: string): Sign => (column, value, bind) =>
  `${column} like ${bind(before + contains(value) + after)} escape '\\'`;

const signs: Record<string, Sign> = {
  eq: compare('='), gt: compare('>'), gteq: compare('>='), lt: compare('<'), lteq: compare('<='),
  noteq: compare('is not'),
  like: like('%', '%'), likeLeft: like('', '%'), likeRight: like('%', ''),
  in: (column, value, bind) => `${column} in (${list(value).map(bind).join(', ')})`,
  notIn: (column, value, bind) => `(${column} is null or ${column} not in (${list(value).map(bind).join(', ')}))`,
  between(column, value, bind) {
    const [first, last] = Array.isArray(value) ? value : String(value).split('到');
    const from = `${column} >= ${bind(first)}`;
    if (last === undefined || last === '') return from;
    // The last day counts as a whole.
    const isDay = /^\d{4}-\d\d-\d\d$/.test(last);
    return `(${from} and ${column} <= ${bind(isDay ? `${last} 23:59:59` : last)})`;
  },
  isnull: (column) => `${column} is null`,
  isnotnull: (column) => `${column} is not null`,
};

/** A computed text may be a number to the tables; a column compares by its own type. */
const comparable = ({ sql, type }: Column) =>
  type === 'dbString' && sql.startsWith('(') ? `cast(${sql} as text)` : sql;

interface Condition {
  sign?: string;
  name: string;
  value?: any;
}

function conditionSql({ sign = 'eq', name, value }: Condition, { columns, view }: Plan, bindings: Bindings): string {
  if (!Object.hasOwn(columns, name)) throw refuse(`查询条件"${name}"不存在`);
  const column = columns[name];
  const isNull = sign === 'isnull' || (sign === 'eq' && (value === null || value === undefined));

  const parameter = view.parameters?.[name];
  if (parameter !== undefined) {
    // Without a value nothing is asked for, and nothing is found.
    if (isNull || value === null || value === undefined) return '0';
    const values = (sign === 'in' ? list(value) : [value]).map((item) => bindings.add(asStored(item, column.type)));
    return `(${values.map((item) => parameter.replaceAll(':value', item) || '1').join(' or ')})`;
  }

  if (!Object.hasOwn(signs, sign)) throw refuse(`不支持的查询方式"${sign}"`);
  const bind = (item: any) => bindings.add(sign.startsWith('like') ? item : asStored(item, column.type));
  return signs[isNull ? 'isnull' : sign](comparable(column), value, bind);
}

/** A tree without items restricts nothing. Names come from the entity alone, values are bound. */
export function treeSql(tree: any, plan: Plan, bindings: Bindings): string {
  const items: any[] = tree?.items ?? [];
  const texts = items
    .map((item) => (item.items || item.join ? treeSql : conditionSql)(item, plan, bindings))
    .filter(Boolean);
  return texts.length ? `(${texts.join(tree.join === 'or' ? ' or ' : ' and ')})` : '';
}

/** What every row must equal. */
export function askedFor(tree: any): Record<string, any> {
  if (!tree?.items || tree.join === 'or') return {};
  return Object.assign({}, ...tree.items.map((item: any) =>
    item.items ? askedFor(item) : (item.sign ?? 'eq') === 'eq' ? { [item.name]: item.value } : {}));
}
