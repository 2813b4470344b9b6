import type { DatabaseSync } from 'node:sqlite';
import { fullAudit, type Entity, type EntityField } from '#/framework/data/entity';
import { fieldSql, fill, storedIn } from './columns';
import { isTable, joins, ownerOf, reference } from './joins';
import { refuse } from './refusal';
import { tables } from './schema';
import type { View } from './view';

export interface Column {
  name: string;
  sql: string;
  type: EntityField['dbtype'];
}

/** A view turned into SQL, once, when the server starts: a mistake in a declaration shows there and then. */
export interface Plan {
  view: View;
  /** The base table; statements have none. */
  table?: string;
  columns: Record<string, Column>;
  from: string;
  /** The condition that leaves each member his own rows; empty where everybody sees all. */
  owned: string;
  order: string;
  children: Plan[];
}

/** What a view reads from. Its row goes by `it`. */
interface Base {
  table?: string;
  from: string;
  owner: string;
  order: string[];
  /** The SQL of an entity field. */
  field(name: string): string | undefined;
  /** The SQL of the value that names a row of another table. */
  link(name: string): string | undefined;
}

const tableBase = (table: string): Base => ({
  table,
  from: `${table} it`,
  owner: ownerOf(table),
  order: ['it.written desc', 'it.guid'],
  field: (name) => fieldSql(table, name),
  link: (name) => reference(table, name),
});

/** The columns of a statement bear the names of the entity's fields, or of the tables that they lead to. */
function statementBase(statement: string, outputs: string[], primary: string[]): Base {
  const output = (name: string) => (outputs.includes(name) ? `it.${name}` : undefined);
  return {
    from: `(${statement}) it`,
    owner: 'it.owner',
    order: ['', primary.filter(output).join(', ')],
    field: output,
    link: (name) => output(name) ?? (name === 'member' ? ':member' : undefined),
  };
}

/** SQL about `it`, turned to the row that is joined under these letters. */
const about = (letters: string, sql: string) => sql.replace(/\bit\./g, `"${letters}".`);

function planOf(database: DatabaseSync, view: View): Plan {
  const { entity, source, joined } = view;
  const fail = (text: string): never => {
    throw new Error(`${entity.entityid}: ${text}`);
  };
  const prepare = (sql: string) => {
    try {
      return database.prepare(sql);
    } catch (error) {
      return fail(`${error}\n${sql}`);
    }
  };

  const base = isTable(source)
    ? tableBase(source)
    : statementBase(source, prepare(source).columns().map(({ name }) => name), entity.primary);
  const link = (name: string) => base.link(name) ?? fail(`its rows lead to no ${name}`);
  const unfed = (name: string) => fail(`nothing feeds the field ${name}`);

  const tableOf: Record<string, string> = {};
  const joinsSql = Object.entries(joined).map(([letters, name]) => {
    const used = Object.keys(entity.fields).some((field) => field.endsWith(`_${letters}`));
    if (!used) fail(`no field ends in _${letters}`);
    const [table, condition] = Object.hasOwn(joins, name)
      ? joins[name as keyof typeof joins]
      : isTable(name) ? [name, `it.${tables[name].key[0]} = row.${name}`] : fail(`there is no join "${name}"`);
    tableOf[letters] = table;
    const on = about(letters, condition).replace(/\brow\.(\w+)/g, (_, to) => link(to));
    return `left join ${table} "${letters}" on ${on}`;
  });

  const sqlOf = (name: string): string | undefined => {
    const own = view.columns?.[name];
    if (own) return `(${fill(own, (other) => (other === name ? base.field(name) : sqlOf(other)) ?? unfed(other))})`;
    const [, field, letters] = /^(\w+)_(\w+)$/.exec(name) ?? [];
    const sql = Object.hasOwn(tableOf, letters) && fieldSql(tableOf[letters], field);
    if (!sql) return base.field(name);
    // Where nothing is joined, computed fields are absent too.
    return about(letters, sql.startsWith('it.') ? sql : `(iif(it.guid is null, null, ${sql}))`);
  };
  const parameters = view.parameters ?? {};
  for (const name in { ...view.columns, ...parameters }) if (!entity.fields[name]) fail(`there is no field ${name}`);
  checkWrites(view, base.table, fail);
  const columns = Object.fromEntries(
    Object.entries(entity.fields).map(([name, { dbtype: type }]) => [name, { name, sql: sqlOf(name) ?? 'null', type }]),
  );

  const owned = {
    all: () => '',
    one: () => '',
    member: () => `${base.owner} = :member`,
    shop: () => `${link('shop')} in (select id from shop where owner = :member)`,
  }[view.rows]();
  const [usual, last] = base.order;
  const order = [view.order ?? usual, last].filter(Boolean).join(', ');
  const from = [base.from, ...joinsSql].join(' ');
  const plan: Plan = { view, table: base.table, columns, from, owned, order, children: [] };
  const where = typeof view.where === 'function' ? view.where({}) : view.where;
  const texts = [where, ...Object.values(parameters)];
  for (const text of [order, ...texts]) if (text) fill(text, (name) => fedSql(plan, name) ?? unfed(name));
  prepare(selectSql(plan, texts));
  return plan;
}

/** The SQL of a field, if it shows anything. */
const fedSql = ({ columns }: Plan, name: string) =>
  Object.hasOwn(columns, name) && columns[name].sql !== 'null' ? columns[name].sql : undefined;

/** Checks that fields which a page may save have a column, or a rule that finds them a place. */
function checkWrites({ entity, writes }: View, table: string | undefined, fail: (text: string) => never) {
  if (!writes) return;
  if (!table) return fail('rows of a statement cannot be written');
  // The server itself says who has written a row. Joined fields end in two letters.
  const isOwn = (name: string) => !entity.fields[name]!.fileType && !(name in fullAudit) && !/_\w\w$/.test(name);
  const all = Object.keys(entity.fields).filter(isOwn);
  const named = `${writes.insert ?? ''} ${writes.update ?? ''}`.split(' ').filter(Boolean);
  for (const name of named.flatMap((name) => (name === 'all' ? all : name))) {
    if (!entity.fields[name]) fail(`there is no field ${name}`);
    if (!writes.rule && !storedIn(table, name)) fail(`nothing stores the field ${name}`);
  }
}

/** The statement that reads a view's rows. */
export function selectSql(plan: Plan, conditions: (string | undefined)[], sorted: string[] = []) {
  const { columns, from, owned, order } = plan;
  const filled = (text?: string) => text && fill(text, (name) => columns[name]?.sql);
  const cells = Object.values(columns).map(({ name, sql }) => `${sql} "${name}"`);
  const where = ['go_on()', owned, ...conditions.map(filled)].filter(Boolean).join(' and ');
  const by = [...sorted, filled(order)].filter(Boolean).join(', ');
  return `select ${cells.join(', ')} from ${from} where ${where} ${by && `order by ${by}`}`;
}

export function planFor(plans: Map<string, Plan>, modelFile: string): Plan {
  const plan = plans.get(modelFile);
  if (!plan) throw refuse(`数据模型"${modelFile}"不存在`);
  return plan;
}

/** All views by their model file. */
export function makePlans(database: DatabaseSync, views: View[]): Map<string, Plan> {
  const plans = new Map<string, Plan>();
  for (const view of views) {
    const { modelFile, entityid } = view.entity;
    if (plans.has(modelFile)) throw new Error(`${entityid}: there are two views of it`);
    plans.set(modelFile, planOf(database, view));
  }
  for (const plan of plans.values()) {
    const { relation, entityid } = plan.view.entity;
    const isParent = ({ id, entityid }: Entity) => relation && [id, entityid].includes(relation.parentId);
    const parent = [...plans.values()].find(({ view }) => isParent(view.entity));
    if (!parent) continue;
    const { parentField, selfField } = relation!;
    for (const [side, name] of [[parent, parentField.at(-1)!], [plan, selfField.at(-1)!]] as const) {
      const lacks = `${side.view.entity.entityid} shows no ${name}`;
      if (!fedSql(side, name)) throw new Error(`${entityid}: its parent is found by ${name}, but ${lacks}`);
    }
    parent.children.push(plan);
  }
  return plans;
}
