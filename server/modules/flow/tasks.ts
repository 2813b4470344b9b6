import type { Call } from '#/server/core/call';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { countTry } from '#/server/core/tries';
import { publish } from '#/server/modules/flow/broker';
import { flows } from '#/server/sample/flows';

export interface Person {
  fuserid: string;
  fusername: string;
  fbzid: string | null;
  fuserorgname: string | null;
}

/** A task, with what its order says about it. */
export interface Task {
  guid: string;
  owner: string;
  written: string;
  order_number: string;
  step: string;
  signs: string | null;
  finished_at: string | null;
  handled: string | null;
  order_guid: string;
  model: string;
  version: string;
  creator: string;
  creator_name: string;
}

export const tasks = `(select task.*, task.rowid place, flow_order.guid order_guid, model, version, flow_order.owner creator,
    (select name from member where id = flow_order.owner) creator_name
  from task join flow_order on number = order_number)`;

export const noTask = () => refuse('任务不存在');

export const taskOf = (call: Call, guid: unknown): Task | undefined =>
  call.row(`select * from ${tasks} where guid = :guid and owner = :member`, { guid });

/** The members of these ids, without those whose account is closed and those named in `but`. */
const peopleOf = (call: Call, ids: string[], ...but: string[]): Person[] =>
  call.rows(`select member.id fuserid, name fusername, post fbzid, company_name fuserorgname
    from json_each(:ids) place join member on member.id = value
    where closed is null and member.id not in (select value from json_each(:but)) order by place.key`, {
    ids: JSON.stringify([...new Set(ids)]), but: JSON.stringify(but),
  });

interface Place {
  name: string;
  title: string;
  people: Person[];
}

export interface Ways {
  /** Whether this is the last step, which ends the order. */
  isEnd: boolean;
  next?: Place;
  /** Who can take the task over. */
  standIn: Person[];
  /** Members whom he can ask to sign before he decides. */
  advisers: Person[];
  /** Earlier steps to which the order can go back, the latest first, with those who took them. */
  back: Place[];
}

/** Where a task can go. Nobody decides about his own request, nor about the same one twice in a row. */
export function waysOf(call: Call, { owner, creator, model, step, signs, order_number }: Task): Ways {
  if (signs) return { isEnd: false, standIn: [], advisers: [], back: [] };
  const { steps } = flows[model];
  const place = steps.findIndex(({ name }) => name === step);
  const others = (ids: string[] = []) => peopleOf(call, ids, creator, owner);
  const next = steps[place + 1];
  const taken = `select owner from task where order_number = :order_number and step = :name
    and handled ->> 'method' = 'flowOut' order by rowid desc limit 1`;
  return {
    isEnd: !next,
    next: next && { ...next, people: others(next.people).slice(0, 1) },
    standIn: others(steps[place].people).slice(0, 1),
    advisers: place ? others(steps.flatMap(({ people = [] }) => people)) : [],
    back: steps.slice(0, place).reverse()
      .map(({ name, title }) => ({ name, title, people: peopleOf(call, [call.row(taken, { order_number, name })?.owner]) }))
      .filter(({ people }) => people.length),
  };
}

export const titleOf = (model: string, step: string) => flows[model].steps.find(({ name }) => name === step)!.title;

/** How lists and messages show a task. */
export const shown = ({ guid, written, model, version, step, order_number, creator_name }: Task) => ({
  ftaskguid: guid,
  ftime: written,
  fcreatorname: creator_name,
  fpdisplayname: flows[model].title,
  fdisplayname: titleOf(model, step),
  fordernumber: order_number,
  fmodelpath: model,
  fversion: version,
});

/** Tells the member of a task that waits for him, at once. */
function announce(call: Call, task: Task) {
  const { table, summary } = flows[task.model];
  const { isEnd, next, back } = waysOf(call, task);
  const { fsummaryinfo } = call.row(`select ${summary} fsummaryinfo from ${table} where number = :order_number`, { ...task });
  const message = {
    ...shown(task), _id: task.guid, fsummaryinfo, fcreatetime: task.written,
    isEnd, oneKey: Boolean(next?.people.length), hasBack: back.length > 0,
  };
  call.afterwards(() => publish(call, task.owner, message));
}

/** Gives a task of the order to a member. */
export function assign(call: Call, task: { order_number: string; step: string; signs?: string }, owner: string) {
  const guid = call.insert('task', { ...task, owner });
  if (owner === call.member) return;
  countTry(call, [['任务', call.member, limits.tasks]], 60, '操作过于频繁，请稍后再试');
  announce(call, taskOf(call.inNameOf(owner), guid)!);
}
