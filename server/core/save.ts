import { createHash } from 'node:crypto';
import type { EntityField } from '#/framework/data/entity';
import { isNumbered, type Call } from './call';
import { baseTable, factsOf, storedIn } from './columns';
import { badInput, isRecord, long } from './input';
import { ownerOf } from './joins';
import { limits } from './limits';
import { planFor, type Plan } from './plan';
import { select } from './query';
import { parseJson, refuse } from './refusal';
import { tables } from './schema';
import { keepPace } from './tries';

type Row = Record<string, any>;

/** A row that was written. Once everything is written, it is read again for the answer. */
interface Saved {
  plan: Plan;
  guid: string;
  $id?: string;
  children: Record<string, Saved[]>;
}

/** The fields of a row are plain. Its children are rows of their own. */
function readRow(plan: Plan, given: unknown): Row {
  if (!isRecord(given)) throw badInput();
  const sent = { ...given };
  for (const name in plan.view.entity.fields) if (Object.hasOwn(sent, name)) sent[name] = long(sent[name]);
  return sent;
}

/**
 * Whether "name;size;path;type|…" names a file elsewhere: the phone of everybody who sees it would call there. A text that
 * begins like an address is one whole file to phones, whatever follows.
 */
const leadsAway = (files: string) =>
  /^(file|content|blob|data):/i.test(files) || files.split('|').some((file) => {
    const parts = file.split(';');
    return /^[a-z][a-z\d+.-]*:/i.test(parts[2] ?? parts[0]);
  });

/** A value as the column keeps it; an empty text is an absent one. */
function storable(value: any, kind: string, { label, length = Infinity }: EntityField) {
  if (value === null || value === '') return null;
  if (kind === 'flag') return [true, 1, '1', 'true'].includes(value);
  if (kind === 'text' || kind === 'files') {
    if (String(value).length > length) throw refuse(`"${label}"不能超过${length}字`);
    if (kind === 'files' && leadsAway(String(value))) throw refuse(`"${label}"有误`);
    return String(value);
  }
  const number = Number(value) * (kind === 'money' ? 100 : 1);
  // Larger numbers could be written, but never read again.
  const most = kind === 'money' ? limits.amount : Number.MAX_SAFE_INTEGER;
  const isRight = kind === 'time' ? /^\d[\d\s:.TZ/-]{0,29}$/.test(value) : Math.abs(number) <= most;
  if (!isRight) throw refuse(`"${label}"有误`);
  return kind === 'time' ? String(value) : kind === 'number' ? number : Math.round(number);
}

/** The columns that a page may write, out of all that it sends. A new row has to have all required fields. */
function taken({ view, table }: Plan, names: string, sent: Row, isNew = false): Row {
  const { fields } = view.entity;
  const values: Row = {};
  for (const name of names === 'all' ? Object.keys(fields) : names.split(' ')) {
    const [column, facts] = storedIn(table!, name) ?? [];
    if (!column || ['guid', 'owner', 'written', 'edited'].includes(column)) continue;
    const field = fields[name];
    const isSent = sent[name] !== undefined;
    if (isSent) values[column] = storable(sent[name], facts!.kind, field);
    if (field.required && (isSent || isNew) && values[column] == null) throw refuse(`${field.label}不能为空`);
  }
  return values;
}

/** The member's own row that these values name, by its guid or by the table's key. */
function find(call: Call, { view, table }: Plan, named: Row): Row | undefined {
  const base = baseTable(table!);
  const facts = factsOf(base);
  for (const key of [['guid'], tables[base].key.filter((column) => column !== 'owner')]) {
    const parts = key.map((column) => {
      const field = facts[column].fields.find((name) => view.entity.fields[name] && named[name]);
      return [column, field && named[field]];
    });
    if (!parts.length || !parts.every(([, value]) => value)) continue;
    const own = view.writes!.by ?? `${ownerOf(base)} = :member`;
    const conditions = [own, ...parts.map(([column]) => `it.${column} = :${column}`)];
    const found = call.row(`select * from ${base} it where ${conditions.join(' and ')}`, Object.fromEntries(parts));
    if (found) return found;
    // The number of a deleted row is given anew: a page that still shows the old one does not mean the new one. A row that
    // replaces another was never shown: it has a guid of its own, and names the other by its number.
    if (key[0] === 'guid' && named.$state !== 'rsOverride' && isNumbered(base, tables[base].key[0])) return undefined;
  }
  return undefined;
}

/** What the app sends in place of a number that it cannot know. */
const placeholder = 'NEW-YYMMDD-9999';

function add(call: Call, plan: Plan, sent: Row, parent: Row): string {
  const { view, table = '' } = plan;
  const { insert: names, pace, rule } = view.writes!;
  if (names === undefined) throw refuse('不能新增');
  if (pace) keepPace(call, table, pace);
  const values: Row = { ...taken(plan, names, sent, true), ...parent };
  const [key] = tables[table].key;
  if (isNumbered(table, key)) values[key] = call.number(table, key);
  for (const column in values) if (values[column] === placeholder) values[column] = call.number(table, column);
  if (/^[\w-]{16,50}$/.test(sent.FGUID)) values.guid = sent.FGUID;
  rule?.({ kind: 'insert', values, sent }, call);
  return call.insert(table, values);
}

/** Changes a row that was inserted before: the answer was lost, and the member has corrected something since. */
function correct(call: Call, plan: Plan, before: Row, sent: Row, parent: Row): string {
  const { guid, edited, written } = before;
  for (const child of plan.children) {
    if (!child.view.writes || !sent[child.view.entity.entityid]) continue;
    const ties: Row = { owner: call.member, ...tie(call, { plan, guid }, child) };
    const conditions = Object.keys(ties).map((column) => `${column} = :${column}`);
    call.run(`delete from ${child.table} where ${conditions.join(' and ')}`, ties);
  }
  if (plan.view.writes!.update) return change(call, plan, 'update', sent, before);
  // Rows that allow no update are replaced, unless somebody has worked on them.
  if (edited !== written) throw refuse('已提交，不能再修改');
  call.run(`delete from ${plan.table} where guid = :guid`, { guid });
  return add(call, plan, sent, parent);
}

/** Inserts a row once, however often it comes. It is kept as it came last. */
function insert(call: Call, plan: Plan, sent: Row, parent: Row): string {
  const { $id, $index: _place, ...content } = sent;
  const digest = createHash('sha256').update(JSON.stringify(content)).digest('base64');
  const records = [...new Set([$id, sent.FGUID].filter((record) => typeof record === 'string' && /^.{1,100}$/.test(record)))];
  const named = { entity: plan.view.entity.entityid, records: JSON.stringify(records) };
  const isSame = `saved_row.owner = :member and entity = :entity
    and record in (select value from json_each(:records))`;

  const before = call.row(
    `select it.*, saved_row.digest from saved_row join ${plan.table} it on it.guid = row_guid where ${isSame}`, named,
  );
  if (before?.digest === digest) return before.guid;
  const guid = before ? correct(call, plan, before, sent, parent) : add(call, plan, sent, parent);
  call.run(`delete from saved_row where ${isSame}`, named);
  for (const record of records) call.insert('saved_row', { entity: named.entity, record, row_guid: guid, digest });
  return guid;
}

function change(call: Call, plan: Plan, kind: 'update' | 'delete', sent: Row, old = find(call, plan, sent.$old ?? sent)) {
  const { update: names, delete: removable, rule } = plan.view.writes!;
  if (kind === 'update' ? names === undefined : !removable) throw refuse(kind === 'update' ? '不能修改' : '不能删除');
  if (!old && kind === 'delete') return ''; // Asked again: the first answer was lost.
  if (!old) throw refuse('记录不存在或已被删除');
  const values = kind === 'update' ? taken(plan, names!, sent) : {};
  for (const column in values) if (values[column] === placeholder) delete values[column];
  rule?.({ kind, values, old, sent }, call);
  if (kind === 'delete') call.run(`delete from ${plan.table} where guid = :guid`, old);
  else if (Object.keys(values).length) call.update(baseTable(plan.table!), old.guid, values);
  return old.guid as string;
}

/** What ties a child to its parent's row, whatever the page sent. */
function tie(call: Call, parent: Pick<Saved, 'plan' | 'guid'>, child: Plan): Row {
  const { parentField, selfField } = child.view.entity.relation!;
  const row = call.row(`select * from ${parent.plan.table} where guid = :guid`, parent)!;
  return Object.fromEntries(parentField.flatMap((name, index) => {
    const [from] = storedIn(parent.plan.table!, name) ?? [];
    const [to] = storedIn(child.table!, selfField[index]) ?? [];
    return from && to ? [[to, row[from]]] : [];
  }));
}

function saveRow(call: Call, plan: Plan, given: unknown, parent: Row = {}): Saved | undefined {
  if (!plan.view.writes) throw refuse('不能修改');
  const sent = readRow(plan, given);
  if (sent.$old) sent.$old = readRow(plan, sent.$old);
  const { $old, $id } = sent;
  const $state = plan.view.writes.once && sent.$state === 'rsInsert' ? 'rsOverride' : sent.$state;
  if ($state === 'rsDelete') {
    change(call, plan, 'delete', sent);
    return undefined;
  }
  // Pages also send changes that are only for show, such as a like that the server has counted already.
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

function saveRows(call: Call, plan: Plan, rows: unknown, parent?: Row) {
  if (!Array.isArray(rows) || rows.length > limits.sentRows) throw badInput();
  return rows.map((row) => saveRow(call, plan, row, parent)).filter((saved) => saved !== undefined);
}

/** Forgets by which names older rows are known, so that these don't fill the disk. Not all at once: a save has to be brief. */
const forgetNames = (call: Call) =>
  call.run(`delete from saved_row where rowid in (
    select rowid from saved_row where owner = :member order by rowid desc limit :kept offset :kept
  )`, { kept: limits.savedNames });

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
  const packets = parseJson(request.__body);
  if (!Array.isArray(packets) || packets.length > limits.sentRows || !packets.every(isRecord)) throw badInput();
  const saved = packets.map(({ data, modelFilePath }) => {
    const plan = planFor(plans, modelFilePath);
    return { view: plan.view, rows: saveRows(call, plan, data) };
  });
  forgetNames(call);
  const answers = saved.map(({ view, rows }) => ({
    ...view.writes?.beside?.(rows.map(({ guid }) => guid), call),
    [view.entity.entityid]: rows.map((row) => answer(call, row)),
  }));
  return { outParameter: Object.assign({}, ...answers) };
}

