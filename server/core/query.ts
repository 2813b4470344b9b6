import type { Entity } from '#/framework/data/entity';
import type { Call } from './call';
import { askedFor, asStored, Bindings, readTree, treeSql, type Tree } from './conditions';
import { badInput, isRecord } from './input';
import { limits } from './limits';
import { selectSql, type Column, type Plan } from './plan';
import { parseJson, refuse, signInFirst } from './refusal';
import type { View } from './view';

/** A cell in the type that the entity promises; absent is null. */
const asSent = (value: any, type: Column['type']) => {
  if (value === null || value === undefined) return null;
  if (type === 'dbBoolean') return Boolean(Number(value));
  return type === 'dbInt' || type === 'dbDouble' ? Number(value) : String(value);
};

const fromText = (value: any) => (typeof value === 'string' && value ? parseJson(value) : value) ?? {};

/** A short list of records. */
function few(value: unknown): any[] {
  if (!Array.isArray(value) || value.length > limits.conditions || !value.every(isRecord)) throw badInput();
  return value;
}

/** The conditions and the order of a request: JSON text inside JSON. */
function parse(request: any) {
  const body = fromText(request.__body ?? request.queryCdion);
  if (!isRecord(body)) throw badInput();
  const tree = readTree(fromText(body.queryCdions ?? (body.items ? body : {})));
  return { tree, orders: few(body.orderBy ?? []) };
}

/** A whole number that SQL can take. */
const whole = (number: number) => Math.min(Math.floor(number), Number.MAX_SAFE_INTEGER);

interface Selection {
  tree?: Tree;
  orders?: { name: string; type?: string }[];
  limit?: { size: number; offset: number };
  /** The only columns to read, where a whole list would be too much with all of them. */
  fields?: string[];
  /** Further SQL that the rows must meet. */
  only?: (bindings: Bindings) => string;
}

/** The rows of a view as the entity describes them, and with `count` how many there are in all. */
export function select(call: Call, plan: Plan, selection: Selection, count = false) {
  const { tree = { items: [] }, orders = [], limit, fields, only } = selection;
  const { view, columns } = plan;
  const bindings = new Bindings();
  const asked = askedFor(tree, view.parameters);
  const where = typeof view.where === 'function' ? view.where(asked) : view.where;
  const sorted = orders.map(({ name, type }) => {
    if (!Object.hasOwn(columns, name)) throw refuse(`排序字段"${name}"不存在`);
    // By its name: of a column that is always 2, SQL would take the 2 for the second column.
    return `"${name}" ${type === 'desc' ? 'desc' : 'asc'}`;
  });
  const all = selectSql(plan, [where, treeSql(tree, plan, bindings), only?.(bindings)], sorted);
  const sql = fields ? `select ${fields.join(', ')} from (${all})` : all;

  // Statements of figures read the parameters by name.
  const names = Object.keys(view.parameters ?? {});
  const parameters = names.map((name) => [name, asStored(asked[name], columns[name].type)]);
  const values = { ...Object.fromEntries(parameters), ...bindings.values };
  const rows: any[] = [];
  let characters = 0;
  for (const row of call.each(limit ? `${sql} limit ${whole(limit.size)} offset ${whole(limit.offset)}` : sql, values)) {
    for (const name in row) {
      row[name] = asSent(row[name], columns[name].type);
      characters += row[name]?.length ?? 0;
    }
    if (characters > limits.shownText) throw refuse('内容太多，请缩小范围后再试');
    rows.push(row);
  }
  return { rows, total: count ? call.row(`select count(*) total from (${sql})`, values).total : -1 };
}

/** The rows that a view shows to the member, for operations that answer them. */
export const rowsOf = (call: Call, { modelFile }: Entity, selection: Selection = {}) =>
  select(call, call.circumstances.plans!.get(modelFile)!, selection).rows;

/** Parent and child may hold the same key in different types: 1 and true. */
const keyOf = (row: any, fields: string[]) =>
  JSON.stringify(fields.map((name) => String(typeof row[name] === 'boolean' ? Number(row[name]) : row[name])));

/** Puts each row's children under the child's entity id, an empty list included. */
function addChildren(call: Call, plan: Plan, rows: any[], slaves: any[]) {
  for (const child of plan.children) {
    const { entity } = child.view;
    const { parentField, selfField } = entity.relation!;
    const { sql, type } = child.columns[selfField.at(-1)!];
    const parents = new Set(rows.map((row) => asStored(row[parentField.at(-1)!], type)));
    const { rows: all } = select(call, child, {
      ...parse(slaves.find(({ modelFilePath }) => modelFilePath === entity.modelFile) ?? {}),
      only: (bindings) => `${sql} in (select value from json_each(${bindings.add(JSON.stringify([...parents]))}))`,
    });
    const groups = Map.groupBy(all, (row) => keyOf(row, selfField));
    for (const row of rows) row[entity.entityid] = groups.get(keyOf(row, parentField)) ?? [];
    addChildren(call, child, all, slaves);
  }
}

/** Whether the rows are the member's own: when his sign-in has run out, they would look lost. Figures are for guests, too. */
const isOwn = ({ rows, parameters = {} }: View, tree: Tree) =>
  ['member', 'shop'].includes(rows)
  || Object.keys(askedFor(tree, parameters)).some((name) => parameters[name]?.includes(':member'));

/** `/data/query`. */
export function query(call: Call, plan: Plan, request: any) {
  const { view } = plan;
  const asked = parse(request);
  const isLost = call.circumstances.expired && isOwn(view, asked.tree);
  if (!call.member && (view.signIn || isLost)) throw signInFirst();

  const size = Math.min(Math.floor(Number(request.pageSize ?? -1)), limits.shownRows);
  const page = whole(Number(request.pageNum ?? 1));
  const paged = size > 0 && page > 0;
  const limit = paged ? { size, offset: size * (page - 1) } : { size: limits.shownRows, offset: 0 };
  const { rows, total } = select(call, plan, { ...asked, limit }, Boolean(request.__returnCount));
  if (request.__zcQuery) addChildren(call, plan, rows, few(fromText(request.__slaveEntities ?? '[]')));
  return {
    dataPack: { rows },
    outParameter: { factRecordSize: total, pageNum: paged ? page : 1, pageSize: paged ? size : 1000 },
  };
}
