import type { DatabaseSync } from 'node:sqlite';
import type { EntityField } from '#/framework/data/entity';
import { fieldSql, fill } from './columns';
import { joins, reference } from './joins';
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
  /** The base table; a statement of figures has none. */
  table?: string;
  columns: Record<string, Column>;
  from: string;
  owned: string;
  order: string;
  children: Plan[];
}

const isTable = (name: string) => name === 'wallet' || Object.hasOwn(tables, name);

/** Puts SQL about `it` on the row of another name. */
const on = (alias: string, sql: string) => sql.replace(/\bit\./g, `"${alias}".`);

function planOf(database: DatabaseSync, view: View): Plan {
  const { entity, source, joined, rows } = view;
  const fail = (text: string): never => {
    throw new Error(`${entity.entityid}: ${text}`);
  };

  const table = isTable(source) ? source : undefined;
  const outputs = table ? [] : database.prepare(source).columns().map(({ name }) => name);
  const baseField = (name: string) => (table ? fieldSql(table, name) : outputs.includes(name) ? `it.${name}` : undefined);
  const link = (name: string) => {
    const sql = table ? reference(table, name) : outputs.includes(name) ? `it.${name}` : name === 'member' ? ':member' : undefined;
    return sql ?? fail(`${source} leads to no ${name}`);
  };

  const joinedTables: Record<string, string> = {};
  const joinSql = Object.entries(joined).map(([letters, name]) => {
    if (!Object.keys(entity.fields).some((field) => field.endsWith(`_${letters}`))) fail(`no field ends in _${letters}`);
    const [other, condition] = Object.hasOwn(joins, name)
      ? joins[name as keyof typeof joins]
      : isTable(name) ? [name, `it.${tables[name].key[0]} = row.${name}`] : fail(`there is no join named ${name}`);
    joinedTables[letters] = other;
    return `left join ${other} "${letters}" on ${on(letters, condition).replace(/\brow\.(\w+)/g, (_, to) => link(to))}`;
  });

  const sqlOf = (name: string): string | undefined => {
    const own = view.columns?.[name];
    if (own) return `(${fill(own, (other) => (other === name ? baseField(name) : sqlOf(other)))})`;
    const [, field, letters] = /^(\w+)_(\w+)$/.exec(name) ?? [];
    const sql = letters in joinedTables && fieldSql(joinedTables[letters], field);
    if (!sql) return baseField(name);
    // Where nothing is joined, computed fields are absent too.
    return on(letters, sql.startsWith('it.') ? sql : `iif(it.guid is null, null, ${sql})`);
  };

  for (const name in view.columns) if (!entity.fields[name]) fail(`has no field ${name}`);
  const columns = Object.fromEntries(
    Object.entries(entity.fields).map(([name, { dbtype }]) => [name, { name, sql: sqlOf(name) ?? 'null', type: dbtype }]),
  );

  const owned = {
    all: '', one: '',
    member: () => `${table && reference(table, 'member') !== ':member' ? 'it.id' : link('owner')} = :member`,
    shop: () => `${link('shop')} in (select id from shop where owner = :member)`,
  }[rows];
  const last = table ? 'it.guid' : entity.primary.filter((name) => outputs.includes(name)).join(', ');
  const order = [view.order ?? (table && 'it.written desc'), last].filter(Boolean).join(', ');

  const plan: Plan = {
    view, table, columns, order,
    from: [`from ${table ?? `(${source})`} it`, ...joinSql].join(' '),
    owned: typeof owned === 'function' ? owned() : owned,
    children: [],
  };
  try {
    database.prepare(selectSql(plan, [typeof view.where === 'string' ? view.where : '']));
  } catch (error) {
    fail(String(error));
  }
  return plan;
}

/** The statement that reads a view's rows. Texts about {Fxx} become SQL here. */
export function selectSql({ columns, from, owned, order }: Plan, conditions: (string | undefined)[], sorted: string[] = []) {
  const sqlOf = (text?: string) => text && fill(text, (name) => columns[name]?.sql);
  const where = [owned, ...conditions.map(sqlOf)].filter(Boolean).join(' and ');
  const by = [...sorted, sqlOf(order)].filter(Boolean).join(', ');
  const cells = Object.values(columns).map(({ name, sql }) => `${sql} "${name}"`);
  return `select ${cells.join(', ')} ${from} ${where && `where ${where}`} ${by && `order by ${by}`}`;
}

/** All views by their model file. */
export function makePlans(database: DatabaseSync, views: View[]): Map<string, Plan> {
  const plans = new Map(views.map((view) => [view.entity.modelFile, planOf(database, view)]));
  for (const plan of plans.values()) {
    const { relation } = plan.view.entity;
    if (!relation) continue;
    for (const parent of plans.values()) {
      const { id, entityid } = parent.view.entity;
      if (relation.parentId === id || relation.parentId === entityid) parent.children.push(plan);
    }
  }
  return plans;
}

