/*
 * Answers the pages that open a flow, start one for a stored record, list a member's tasks or
 * trace an order. Opening by task and by order number both end in `opened`, which joins the flow's
 * definition with the ways that `openWays` still offers. The lists are put together from pieces of
 * SQL: `own` comes first, because the conditions after it refer to its alias `it`. Access is
 * decided by having a task in the order, or, for a start, by owning the record.
 */
import type { Call } from '#/server/core/call';
import { upTo } from '#/server/core/input';
import { bar } from '#/server/core/operation';
import { gone, refuse } from '#/server/core/refusal';
import { begin } from '#/server/modules/flow/records';
import { openWays } from '#/server/modules/flow/steps';
import { noTask, shown, taskOf, tasks, type Task } from '#/server/modules/flow/tasks';
import { flows } from '#/server/sample/flows';

/**
 * The model comes from the request. `Object.hasOwn` keeps inherited names such as `constructor`
 * from passing as a flow.
 */
function flowOf(model: unknown) {
  if (!Object.hasOwn(flows, String(model))) throw refuse('流程不存在');
  return flows[String(model)];
}

/**
 * A new order, which has no task yet, counts as in process.
 */
const stateOf = (task?: Task) => (task?.finished_at ? 'tsFinished' : 'tsProcessing');

/** What the page of a flow has to know. Without a task it begins a new order. */
function opened(call: Call, model: string, task?: Task) {
  const { dataset, version, steps } = flowOf(model);
  // A finished task offers no turning, signing or sending back, and makes the page read-only.
  const isDone = Boolean(task?.finished_at);
  const ways = task && !isDone ? openWays(call, task) : [];
  return {
    outParameter: {
      task: {
        mbform: model,
        ftaskguid: task?.guid ?? '',
        forderguid: task?.order_guid ?? '',
        first: !task || task.step === steps[0].name,
        hasTurn: ways.includes('turnOut'),
        hasSign: ways.includes('signOut'),
        hasBack: ways.includes('flowBack'),
        isSigntask: Boolean(task?.signs),
        flowstate: stateOf(task),
        readonly: Number(isDone),
      },
      order: { fmodelpath: model, fversion: task?.version ?? version, datasetId: dataset, fordernumber: task?.order_number ?? '' },
    },
  };
}

/** The member's latest task in each order. */
const own = `select * from ${tasks} it where owner = :member
  and it.guid = (select guid from task where order_number = it.order_number and owner = :member order by rowid desc limit 1)`;
/**
 * Looks at the tasks of everybody, not just the member's: the order goes on as long as one of them
 * is open.
 */
const goesOn = 'exists (select 1 from task where order_number = it.order_number and finished_at is null)';

/**
 * Each condition follows `own`, so it judges the member's latest task in an order. Someone who
 * finished two tasks of a running order finds it once, under `processed`. The keys are also the
 * only query types accepted.
 */
const lists: Record<string, string> = {
  untreated: 'finished_at is null',
  processed: `finished_at is not null and ${goesOn}`,
  completed: `not ${goesOn}`,
};

/** Everybody who takes part sees how far the order has come. */
const trace = bar((call, { forderguid, fordernumber = forderguid }) => {
  // `:order` may be a number or a guid. The second condition leaves no rows to a member without a
  // task in the order. `finished_at is null` is 0 for finished tasks and 1 for open ones, so the
  // history comes first, each part in the order its tasks were created.
  const rows = call.rows(`select member.name fusername, iif(finished_at is null, '', 'processed') ftaskstage,
      it.written fcreatetime, finished_at finishtime, handled ->> 'fdescription' fdescription
    from task it join member on member.id = it.owner
    where order_number = (select number from flow_order where number = :order or guid = :order)
      and order_number in (select order_number from task where owner = :member)
    order by finished_at is null, it.rowid`, { order: fordernumber });
  const isDone = ({ finishtime }: any) => finishtime !== null;
  return {
    dataPack: { rows },
    outParameter: { historyInfo: rows.filter(isDone), activeInfo: rows.filter((row) => !isDone(row)) },
  };
});

export const operations = {
  '/flow/open': bar((call, { fmodelpath, ftaskguid }) => {
    // The page's own `fmodelpath` counts only here. Once there is a task, its stored model
    // decides.
    if (!ftaskguid) return opened(call, fmodelpath);
    const task = taskOf(call, ftaskguid);
    if (!task) throw noTask();
    return opened(call, task.model, task);
  }),

  '/flow/openOrdernumber': bar((call, { fordernumber }) => {
    // Finds the latest task even if it is finished, so an order can still be looked at afterwards.
    const task = call.row<Task>(`${own} and order_number = :fordernumber`, { fordernumber });
    if (!task) throw gone();
    return opened(call, task.model, task);
  }),

  /** Starts the flow of a record that exists already. What a page saves starts by itself. */
  '/flow/startFlow': bar((call, { fmodelpath, fordernumber }) => {
    // The table name goes straight into the SQL, which is possible because it comes from the
    // flow's definition and not from the request.
    const { table } = flowOf(fmodelpath);
    if (!call.row(`select 1 from ${table} where number = :fordernumber and owner = :member`, { fordernumber })) throw gone();
    return { outParameter: begin(call, fmodelpath, fordernumber) };
  }),

  '/flow/queryTask': bar((call, { querytype = 'untreated', pageNum, pageSize }) => {
    if (!Object.hasOwn(lists, querytype)) throw refuse('任务类型不存在');
    const size = upTo(100, pageSize, 10);
    const page = upTo(1e6, pageNum);
    const found = `${own} and ${lists[querytype]}`;
    // Page 3 at size 2 skips 4 rows. `place` settles the order of tasks written at the same time;
    // without it a row could turn up on two pages.
    const rows = call.rows<Task>(`${found} order by written desc, place desc limit :size offset :skipped`, { size, skipped: size * (page - 1) });
    return {
      dataPack: {
        rows: rows.map((task) => ({ ...shown(task), flowstate: stateOf(task) })),
      },
      outParameter: { pageNum: page, pageSize: size, factRecordSize: call.row(`select count(*) total from (${found})`).total },
    };
  }),

  '/flow/taskDiagram': trace,
  '/flow/getOrderTraceInfo': trace,
};
