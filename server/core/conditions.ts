import { badInput, isPlain, isRecord } from './input';
import { limits } from './limits';
import type { Column, Plan } from './plan';
import { refuse } from './refusal';

/** Values that a statement is given by name. */
export class Bindings {
  readonly values: Record<string, any> = {};
  private count = 0;

  add(value: any) {
    if (this.count === limits.values) throw badInput();
    const name = `v${this.count++}`;
    this.values[name] = value;
    return `:${name}`;
  }
}

interface Condition {
  sign?: string;
  name: string;
  value?: any;
}

export interface Tree {
  join?: string;
  items: (Tree | Condition)[];
}

const isTree = (item: Tree | Condition): item is Tree => 'items' in item;

/** The conditions of a request. Without items they restrict nothing. */
export function readTree(sent: unknown, count = { items: 0 }): Tree {
  if (!isRecord(sent)) throw badInput();
  const { join } = sent;
  const items = sent.items ?? [];
  if (!Array.isArray(items) || (count.items += items.length) > limits.conditions) throw badInput();
  return {
    join,
    items: items.map((item: unknown) => {
      if (!isRecord(item)) throw badInput();
      if (item.items || item.join) return readTree(item, count);
      const { sign = 'eq', name, value } = item;
      const isValue = isPlain(value) || (Array.isArray(value) && value.every(isPlain));
      if (typeof sign !== 'string' || typeof name !== 'string' || !isValue) throw badInput();
      return { sign, name, value };
    }),
  };
}

/** A value as the column's type stores it: pages send numbers and truth values as texts too. */
export function asStored(value: any, type: Column['type']): string | number | null {
  if (value === null || value === undefined) return null;
  if (type === 'dbBoolean') return Number([true, 1, '1', 'true'].includes(value));
  if (type !== 'dbInt' && type !== 'dbDouble') return String(value);
  return value === '' || Number.isNaN(Number(value)) ? null : Number(value);
}

const list = (value: any): any[] => (Array.isArray(value) ? value : String(value ?? '').split(',').filter(Boolean));

type Sign = (column: string, value: any, bind: (value: any) => string) => string;

const compare = (operator: string): Sign => (column, value, bind) => `${column} ${operator} ${bind(value)}`;
/** Looks for a text within a column. SQL's own `like` takes too long with long texts. */
const holds = (before = '', after = ''): Sign => (column, value, bind) => {
  const text = String(value ?? '');
  if (text.length > limits.search) return '0';
  return `instr('${before}' || lower(${column}) || '${after}', lower(${bind(before + text + after)}))`;
};
/** Stands for the beginning and the end of a text: a search that includes it finds words only there. */
const edge = '\u0001';

const signs: Record<string, Sign> = {
  eq: compare('='), gt: compare('>'), gteq: compare('>='), lt: compare('<'), lteq: compare('<='),
  noteq: compare('is not'),
  like: holds(), likeLeft: holds(edge), likeRight: holds('', edge),
  in: (column, value, bind) => `${column} in (select value from json_each(${bind(list(value))}))`,
  notIn: (column, value, bind) =>
    `(${column} is null or ${column} not in (select value from json_each(${bind(list(value))})))`,
  between(column, value, bind) {
    const [first, ...others] = Array.isArray(value) ? value : String(value).split('到');
    const last = others.at(-1);
    const from = `${column} >= ${bind(first)}`;
    if (last === undefined || last === '') return from;
    // The last day counts as a whole.
    const isDay = /^\d{4}-\d\d-\d\d$/.test(last);
    return `(${from} and ${column} <= ${bind(isDay ? `${last} 23:59:59` : last)})`;
  },
  isnull: (column) => `${column} is null`,
  isnotnull: (column) => `${column} is not null`,
};

/** Computed texts may come out as numbers, which equal no text: they are compared as texts. Columns have their own type. */
const comparable = ({ sql, type }: Column) =>
  type === 'dbString' && sql.startsWith('(') ? `cast(${sql} as text)` : sql;

function conditionSql({ sign = 'eq', name, value }: Condition, { columns, view }: Plan, bindings: Bindings): string {
  if (!Object.hasOwn(columns, name)) throw refuse(`查询条件"${name}"不存在`);
  const column = columns[name];
  const isNull = sign === 'isnull' || (sign === 'eq' && (value === null || value === undefined));

  const parameter = view.parameters?.[name];
  if (parameter !== undefined) {
    // A parameter without a value finds nothing.
    if (isNull || value === null || value === undefined) return '0';
    const asked = sign === 'in' ? list(value) : [value];
    if (!asked.length) return '0';
    const values = asked.map((item) => bindings.add(asStored(item, column.type)));
    return `(${values.map((item) => parameter.replaceAll(':value', item) || '1').join(' or ')})`;
  }

  if (!Object.hasOwn(signs, sign)) throw refuse(`不支持的查询方式"${sign}"`);
  const stored = (item: any) => (sign.startsWith('like') ? item : asStored(item, column.type));
  const bind = (item: any) => bindings.add(Array.isArray(item) ? JSON.stringify(item.map(stored)) : stored(item));
  return signs[isNull ? 'isnull' : sign](comparable(column), value, bind);
}

/** The SQL of conditions. Names come from the entity alone and values are bound: nothing that was sent becomes SQL. */
export function treeSql({ join, items }: Tree, plan: Plan, bindings: Bindings): string {
  const texts = items
    .map((item) => (isTree(item) ? treeSql(item, plan, bindings) : conditionSql(item, plan, bindings)))
    .filter(Boolean);
  return texts.length ? `(${texts.join(join === 'or' ? ' or ' : ' and ')})` : '';
}

/** The values that every row must equal, and those of the view's parameters, whatever their sign. */
export function askedFor({ join, items }: Tree, parameters: object = {}): Record<string, any> {
  if (join === 'or') return {};
  return Object.assign({}, ...items.map((item) => {
    if (isTree(item)) return askedFor(item, parameters);
    return item.sign === 'eq' || Object.hasOwn(parameters, item.name) ? { [item.name]: item.value } : {};
  }));
}
