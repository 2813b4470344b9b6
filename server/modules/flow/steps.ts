import type { Call } from '#/server/core/call';
import { badInput, json, long, names, read } from '#/server/core/input';
import { bar } from '#/server/core/operation';
import { parseJson, refuse } from '#/server/core/refusal';
import { assign, noTask, taskOf, titleOf, waysOf, type Task, type Ways } from '#/server/modules/flow/tasks';

/** What a member has decided: how it goes on, his words, and the people or the step that he has chosen. */
interface Decision {
  method: string;
  fdescription: string;
  to: string[];
  /** How many have to sign: ANY one of them, ALL, or one after the other in SEQUENCE. */
  performType?: string;
}

interface Way {
  /** What the member has to choose; nothing where his task cannot go this way. */
  asks(ways: Ways, task: Task): object | undefined;
  take(call: Call, task: Task, ways: Ways, decision: Decision): void;
}

/** The people whom the member has chosen. Only those who were proposed to him are allowed. */
function chosen(proposed: { fuserid: string }[], { to }: Decision) {
  if (!to.length) throw refuse('请选择处理人');
  if (!to.every((id) => proposed.some(({ fuserid }) => fuserid === id))) throw refuse('所选人员不能处理该任务');
  return to;
}

const waysOn: Record<string, Way> = {
  flowOut: {
    asks: ({ isEnd, next }) =>
      next ? { lstactor: [{ ftaskname: next.name, fdisplayname: next.title, assignee: next.people }] } : isEnd ? {} : undefined,
    take(call, { order_number }, { next }, decision) {
      if (next) for (const member of chosen(next.people, decision)) assign(call, { order_number, step: next.name }, member);
    },
  },

  turnOut: {
    asks: ({ standIn }) => (standIn.length ? { assignee: standIn } : undefined),
    take(call, { order_number, step }, { standIn }, decision) {
      for (const member of chosen(standIn, decision)) assign(call, { order_number, step }, member);
    },
  },

  /** Asks others to sign before the member decides. Their own signature comes as a `signOut`, too. */
  signOut: {
    asks({ advisers }, { signs }) {
      if (signs) return {};
      return advisers.length ? { assignee: advisers, sgDelete: true, tsBeforSign: true, tsAfterSign: false } : undefined;
    },
    take(call, task, { advisers }, decision) {
      if (task.signs) return signed(call, task);
      const { performType = '' } = decision;
      if (!['ANY', 'ALL', 'SEQUENCE'].includes(performType)) throw badInput();
      const members = chosen(advisers, decision).slice(0, performType === 'SEQUENCE' ? 1 : undefined);
      for (const member of members) assign(call, { order_number: task.order_number, step: task.step, signs: task.guid }, member);
    },
  },

  flowBack: {
    asks: ({ back }) =>
      back.length
        ? {
            circulationway: 'default',
            lstactor: back.map(({ name, title, people }) => ({ ftaskname: name, fdisplayname: title, assignee: people })),
          }
        : undefined,
    take(call, { order_number }, { back }, { to }) {
      const place = back.find(({ name }) => name === to[0]);
      if (!place) throw refuse('请选择回退环节');
      assign(call, { order_number, step: place.name }, place.people[0].fuserid);
    },
  },
};

/** Runs when somebody has signed. Once enough have, the task goes back to the member who asked them. */
function signed(call: Call, { order_number, step, signs }: Task) {
  const { owner, handled } = call.row('select owner, handled from task where guid = :signs', { signs });
  const { performType, to }: Decision = JSON.parse(handled);
  const { given } = call.row('select count(finished_at) given from task where signs = :signs', { signs });
  if (performType === 'ANY') call.run('delete from task where signs = :signs and finished_at is null', { signs });
  else if (given < to.length) {
    if (performType === 'SEQUENCE') assign(call, { order_number, step, signs: signs! }, to[given]);
    return;
  }
  assign(call, { order_number, step }, owner);
}

/** The step that `method` names, if the task allows it. */
function wayOf(method: string, ways: Ways, task: Task) {
  const asked = Object.hasOwn(waysOn, method) && waysOn[method].asks(ways, task);
  if (!asked) throw refuse('当前环节不支持该操作');
  return { ...waysOn[method], asked };
}

/** The names of the steps that the task allows now. */
export function openWays(call: Call, task: Task) {
  const ways = waysOf(call, task);
  return Object.keys(waysOn).filter((method) => waysOn[method].asks(ways, task));
}

/** The last step, with the member who took it and his words. Of several who signed together it has all. */
function previous(call: Call, { order_number, model }: Task) {
  const last = call.row(`select guid, step, signs from task where order_number = :order_number and finished_at is not null
    order by rowid desc limit 1`, { order_number });
  return last && {
    previousName: titleOf(model, last.step),
    previousMsg: call.rows(`select name fusername, finished_at finishtime, handled ->> 'fdescription' fdescription
      from task join member on id = task.owner where task.guid = :guid or signs = :signs and finished_at is not null
      order by task.rowid`, last),
  };
}

export const operations = {
  '/flow/getApprovalInfo': bar((call, { ftaskguid, flowtype }) => {
    const task = taskOf(call, ftaskguid);
    if (!task || task.finished_at) throw noTask();
    const ways = waysOf(call, task);
    const { asked } = wayOf(flowtype, ways, task);
    return { outParameter: { ftaskguid, isEnd: ways.isEnd, [flowtype]: { ...previous(call, task), ...asked } } };
  }),

  /** Takes a step. The same step may come again, when its answer was lost. */
  '/flow/processFlow': bar((call, { __body }) => {
    const { ftaskguid, method, fdescription, performType, lstactor } = read(parseJson(__body), { lstactor: json });
    // People come in a list, and under the next step's name when the task goes on.
    const to = names(Object.values(lstactor ?? {}).flat().map((one: any) => one?.fuserid ?? one?.ftaskname));
    const decision: Decision = { method, fdescription: String(fdescription ?? ''), to, performType };
    const handled = JSON.stringify(decision);

    const task = taskOf(call, ftaskguid);
    if (!task) throw noTask();
    if (task.handled === handled) return;
    if (task.finished_at) throw refuse('任务已处理');
    const ways = waysOf(call, task);
    const way = wayOf(method, ways, task);
    call.update('task', task.guid, { finished_at: call.now, handled });
    way.take(call, task, ways, decision);
  }, { __body: long }),
};
