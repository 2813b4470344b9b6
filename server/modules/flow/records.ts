import type { Call } from '#/server/core/call';
import { refuse } from '#/server/core/refusal';
import type { Change, Writes } from '#/server/core/view';
import { assign } from '#/server/modules/flow/tasks';
import { flows } from '#/server/sample/flows';

/** SQL: the member has, or had, a task of the order. That holds for the applicant, too: the first task was his. */
const takesPart = 'it.number in (select order_number from task where owner = :member)';

const waitsHere = `select guid from task where order_number = :number and owner = :member and finished_at is null`;

/** Sends the member's record on its way, once. Answers the ids of the order and of what the member has to do there. */
export function begin(call: Call, model: string, number: string) {
  if (!call.row('select 1 from flow_order where number = :number', { number })) {
    const { version, steps } = flows[model];
    call.insert('flow_order', { number, model, version });
    assign(call, { order_number: number, step: steps[0].name }, call.member);
  }
  return call.row(`select flow_order.guid forderguid, (${waitsHere}) ftaskguid from flow_order where number = :number`, { number });
}

function change({ kind, old, values }: Change, call: Call) {
  if (kind === 'insert') return;
  delete values.number; // The order finds its record by the number, so that stays.
  if (!call.row(waitsHere, old)) throw refuse('流程已流转，不能再修改');
  if (kind === 'update') return;
  if (old.owner !== call.member) throw refuse('只有申请人可以删除');
  call.run('delete from task where order_number = :number', old);
  call.run('delete from flow_order where number = :number', old);
}

/** For views of records on their way: all who take part see them, and the members for whom they wait change them. */
export const onTheWay = (model: string, fields: Pick<Writes, 'insert' | 'update' | 'pace'>) => ({
  where: takesPart,
  writes: {
    ...fields,
    delete: true,
    by: takesPart,
    rule: change,
    beside: (guids: string[], call: Call) => ({
      flow: guids.map((guid) => begin(call, model, call.row(`select number from ${flows[model].table} where guid = :guid`, { guid })!.number)),
    }),
  },
});
