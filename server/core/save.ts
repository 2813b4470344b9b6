import { isNumbered, type Call } from './call';
import { baseTable, factsOf, storedIn } from './columns';
import { ownerOf } from './joins';
import { planFor, type Plan } from './plan';
import { select } from './query';
import { parseJson, refuse } from './refusal';
import { tables } from './schema';

type Row = Record<string, any>;

/** A row that was written, to be read and answered once everything is. */
interface Saved {
  plan: Plan;
  guid: string;
  $id?: string;
  children: Record<string, Saved[]>;
}

/** A value as the column keeps it; an empty text is an absent one. */
function storable(value: any, kind: string, label: string) {
  if (value === null || value === undefined || value === '') return null;
  if (kind === 'flag') return [true, 1, '1', 'true'].includes(value);
  if (kind === 'text' || kind === 'time') return typeof value === 'object' ? JSON.stringify(value) : String(value);
  const number = kind === 'money' ? Math.round(Number(value) * 100) : Number(value);
  if (!Number.isFinite(number)) throw refuse(`"${label}"有误`);
  return kind === 'whole' ? Math.round(number) : number;
}

/** The columns that a page may write, out of all that it sends. */
function taken({ view, table }: Plan, names: string, sent: Row): Row {
  const { fields } = view.entity;
  const values: Row = {};
  for (const name of names === 'all' ? Object.keys(fields) : names.split(' ')) {
    const [column, facts] = storedIn(table!, name) ?? [];
    const own = column && !['guid', 'owner', 'written', 'edited'].includes(column);
    if (own && sent[name] !== undefined) values[column] = storable(sent[name], facts!.kind, fields[name].label);
  }
  return values;
}

/** The member's own row that these values name by their true key. */
function find(call: Call, { view, table }: Plan, named: Row): Row | undefined {
  const base = baseTable(table!);
  const facts = factsOf(base);
  for (const key of [['guid'], tables[base].key.filter((column) => column !== 'owner')]) {
    const parts = key.map((column) => {
      const field = facts[column].fields.find((name) => view.entity.fields[name] && named[name]);
      return [column, field && named[field]];
    });
    if (!parts.length || !parts.every(([, value]) => value)) continue;
    const conditions = [`${ownerOf(base)} = :member`, ...parts.map(([column]) => `it.${column} = :${column}`)];
    return call.row(`select * from ${base} it where ${conditions.join(' and ')}`, Object.fromEntries(parts));
  }
  return undefined;
}

/** The row that an earlier try of the same insert has made. */
const savedBefore = (call: Call, { view, table }: Plan, records: string[]) =>
  call.row<{ guid: string }>(
    `select it.guid from saved_row join ${table} it on it.guid = row_guid
     where saved_row.owner = :member and entity = :entity and record in (select value from json_each(:records))`,
    { entity: view.entity.entityid, records: JSON.stringify(records) },
  )?.guid;

function insert(call: Call, plan: Plan, sent: Row, parent: Row): string {
  const { view, table = '' } = plan;
  const { FGUID, $id } = sent;
  const records = [$id, FGUID].filter((record) => typeof record === 'string' && record);
  const before = savedBefore(call, plan, records);
  if (before) return before;

  const { insert: names, rule } = view.writes!;
  if (names === undefined) throw refuse('不能新增');
  const values: Row = { ...taken(plan, names, sent), ...parent };
  const [key] = tables[table].key;
  if (isNumbered(table, key)) values[key] = call.number(table, key);
  // The placeholder that the app sends is "NEW-YYMMDD-9999".
  for (const column in values) if (String(values[column]).startsWith('NEW-')) values[column] = call.number(table, column);
  if (typeof FGUID === 'string' && /^[\w-]{16,50}$/.test(FGUID)) values.guid = FGUID;

  rule?.({ kind: 'insert', values, sent }, call);
  const guid = call.insert(table, values);
  const { entityid: entity } = view.entity;
  for (const record of new Set(records)) call.insert('saved_row', { entity, record, row_guid: guid });
  return guid;
}

function change(call: Call, plan: Plan, kind: 'update' | 'delete', sent: Row): string {
  const { update: names, delete: removable, rule } = plan.view.writes!;
  if (kind === 'update' ? names === undefined : !removable) throw refuse(kind === 'update' ? '不能修改' : '不能删除');
  const old = find(call, plan, sent.$old ?? sent);
  if (!old) throw refuse('记录不存在或已被删除');
  const values = kind === 'update' ? taken(plan, names!, sent) : {};
  rule?.({ kind, values, old, sent }, call);
  if (kind === 'delete') call.run(`delete from ${plan.table} where guid = :guid`, old);
  else if (Object.keys(values).length) call.update(baseTable(plan.table!), old.guid, values);
  return old.guid;
}

/** What ties a child to its parent's row, whatever the page sent. */
function tie(call: Call, parent: Saved, child: Plan): Row {
  const { parentField, selfField } = child.view.entity.relation!;
  const row = call.row(`select * from ${parent.plan.table} where guid = :guid`, parent)!;
  return Object.fromEntries(parentField.flatMap((name, index) => {
    const [from] = storedIn(parent.plan.table!, name) ?? [];
    const [to] = storedIn(child.table!, selfField[index]) ?? [];
    return from && to ? [[to, row[from]]] : [];
  }));
}

function saveRow(call: Call, plan: Plan, sent: Row, parent: Row = {}): Saved | undefined {
  if (!plan.view.writes) throw refuse('不能修改');
  const { $state, $old, $id } = sent;
  if ($state === 'rsDelete') {
    change(call, plan, 'delete', sent);
    return undefined;
  }
  // Pages also send what they only show differently, such as a like that has been counted already.
  if ($state === 'rsUpdate' && plan.view.writes.update === '') return undefined;
  const isNew = $state === 'rsInsert' || ($state === 'rsOverride' && !find(call, plan, $old ?? sent));
  if (!isNew && $state !== 'rsUpdate' && $state !== 'rsOverride') throw refuse(`未知的状态"${$state}"`);
  const guid = isNew ? insert(call, plan, sent, parent) : change(call, plan, 'update', sent);
  const saved: Saved = { plan, guid, $id, children: {} };
  for (const child of plan.children) {
    const { entityid } = child.view.entity;
    const rows = sent[entityid]?.data;
    if (rows) saved.children[entityid] = saveRows(call, child, rows, tie(call, saved, child));
  }
  return saved;
}

const saveRows = (call: Call, plan: Plan, rows: Row[], parent?: Row) =>
  rows.map((row) => saveRow(call, plan, row, parent)).filter((saved) => saved !== undefined);

/** The row as the page's entity shows it now. */
function answer(call: Call, { plan, guid, $id, children }: Saved): Row {
  const anywhere = { ...plan, view: { ...plan.view, where: undefined } };
  const { rows } = select(call, anywhere, { only: (bindings) => `it.guid = ${bindings.add(guid)}` });
  const row = { ...rows[0], $id };
  for (const entityid in children) row[entityid] = children[entityid].map((child) => answer(call, child));
  return row;
}

/** `/data/save`: all packets or none. */
export function save(call: Call, plans: Map<string, Plan>, request: any) {
  const packets: { data: Row[]; modelFilePath: string }[] = parseJson(request.__body);
  const saved = packets.map(({ data, modelFilePath }) => {
    const plan = planFor(plans, modelFilePath);
    return { entityid: plan.view.entity.entityid, rows: saveRows(call, plan, data) };
  });
  const answers = saved.map(({ entityid, rows }) => [entityid, rows.map((row) => answer(call, row))]);
  return { outParameter: Object.fromEntries(answers) };
}

