/*
 * Takes purchase requests through the flow routes as several signed-in members, from the first
 * save to the last decision. The tests share one server and its data, so they mostly look at a
 * single order, by the number that `ask` returned. `step` finds the member's waiting task and
 * names whoever is proposed, while `send` serves where a step needs an exact shape or must fail.
 * `waitsFor` then tells where the order stands.
 */
import { expect, test } from 'vitest';
import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';
import { ask, info, model, send, step, tasksOf } from './flow.fixture';

const guest = await startTestServer();
const [zhang, li, chen, wang] = await Promise.all(
  ['13800138000', '13800138002', '13800138005', '13800138003'].map((phone) => guest.signIn(phone)),
);
/**
 * Counted later over his whole list, without an order number, so no other test may leave him a
 * task.
 */
const stranger = await guest.register('15500000001');

/**
 * Compared with `toEqual` where the answer holds nothing more, and with `toMatchObject` where a
 * save or a start also brings data.
 */
const done = { success: true, status: 200 };
const refusedWith = (msg: string) => ({ success: false, status: 500, msg });
const noTask = refusedWith('任务不存在');

/** For whom the order waits. */
const waitsFor = async (number: string) => {
  // The order of these keys is the order of the names in the result. `['chen', 'wang']` therefore
  // holds whoever got his task first, and a member with two open tasks would be named twice.
  const them = { zhang, li, chen, wang, stranger };
  const found = await Promise.all(
    Object.entries(them).map(async ([name, member]) => (await tasksOf(member, 'untreated', number)).map(() => name)),
  );
  return found.flat();
};

const open = async (member: TestClient, question: object) =>
  (await member.post('/flow/open', { fmodelpath: model, ...question })).outParameter;

test('a request goes from step to step, and each member sees his part of it', async () => {
  expect((await open(li, {})).order).toMatchObject({ datasetId: 'PurchaseRequest', fordernumber: '' });
  const { FNUMBER: number, ftaskguid, forderguid } = await ask(li);
  // The page sends `NEW-YYMMDD-9999` as a placeholder. The server puts its own number in its
  // place, and that is the one to go on with.
  expect(number).toMatch(/^CG\d{11}$/);
  expect(await open(li, { ftaskguid })).toMatchObject({
    task: { ftaskguid, forderguid, first: true, hasTurn: false, hasBack: false, flowstate: 'tsProcessing', readonly: 0 },
    order: { fordernumber: number },
  });

  expect(await step(li, number, 'flowOut', { fdescription: '请审批' })).toEqual(done);
  expect(await waitsFor(number)).toEqual(['zhang']);
  // A finished task can still be opened by its member, but read-only.
  expect(await open(li, { ftaskguid })).toMatchObject({ task: { flowstate: 'tsFinished', readonly: 1 } });
  const [task] = await tasksOf(zhang, 'untreated', number);
  expect(task).toMatchObject({ fcreatorname: '李四', fpdisplayname: '采购申请', fdisplayname: '门店确认', fmodelpath: model });
  expect((await open(zhang, task)).task).toMatchObject({ first: false, hasTurn: true, hasSign: true, hasBack: true });
  expect((await info(zhang, task.ftaskguid, 'flowOut')).outParameter).toMatchObject({
    isEnd: false,
    flowOut: { previousName: '提交申请', previousMsg: [{ fusername: '李四', fdescription: '请审批' }] },
  });

  // Turning hands zhang's task to chen at the same step. When chen sends it back it goes to the
  // applicant, not to zhang, and so zhang has to decide again afterwards.
  await step(zhang, number, 'turnOut');
  expect(await waitsFor(number)).toEqual(['chen']);
  await step(chen, number, 'flowBack');
  expect(await waitsFor(number)).toEqual(['li']);
  await step(li, number, 'flowOut');
  await step(zhang, number, 'flowOut');
  // By now li has finished two tasks of this order, yet the list names an order once, by the
  // member's latest task.
  expect(await tasksOf(li, 'processed', number)).toHaveLength(1);
  expect(await waitsFor(number)).toEqual(['chen']);
  await step(chen, number, 'flowOut');
  expect(await waitsFor(number)).toEqual([]);
  // With chen's last step no open task is left, so the order moves from the processed list to the
  // completed one.
  expect(await tasksOf(li, 'processed', number)).toEqual([]);
  expect(await tasksOf(li, 'completed', number)).toHaveLength(1);

  // `forderguid` carries an order number here: the trace accepts either.
  const { historyInfo, activeInfo } = (await li.post('/flow/taskDiagram', { forderguid: number })).outParameter;
  expect(activeInfo).toEqual([]);
  // One entry for each step taken, in order: li passes on, zhang turns over, chen sends back, li
  // passes on again, then zhang and chen approve.
  expect(historyInfo.map(({ fusername }: any) => fusername)).toEqual(['李四', '张三', '陈静', '李四', '张三', '陈静']);
});

// Each row gives the way of signing, who waits at first, and who then signs in turn. With ANY one
// signature is enough and wang's task goes away unsigned. With ALL both are needed, in whatever
// order, so wang goes first here. With SEQUENCE wang gets his task once chen has signed.
test.each([
  ['ANY', ['chen', 'wang'], [chen]],
  ['ALL', ['chen', 'wang'], [wang, chen]],
  ['SEQUENCE', ['chen'], [chen, wang]],
])('signing: %s', async (performType, first, signers) => {
  const { FNUMBER: number } = await ask(li);
  await step(li, number, 'flowOut');
  expect(await step(zhang, number, 'signOut', { performType, signtype: 'tsBeforSign' })).toEqual(done);
  expect(await waitsFor(number)).toEqual(first);
  for (const signer of signers) {
    // The order comes back to zhang after the last signature needed, not before.
    expect(await waitsFor(number)).not.toContain('zhang');
    const [{ ftaskguid }] = await tasksOf(signer, 'untreated', number);
    expect((await open(signer, { ftaskguid })).task).toMatchObject({ isSigntask: true, hasSign: true, hasTurn: false });
    // A signer gives his opinion but cannot pass the order on. The refusal leaves his task open,
    // so the next line can still sign with the same id.
    expect(await send(signer, ftaskguid, { method: 'flowOut' })).toEqual(refusedWith('当前环节不支持该操作'));
    expect(await send(signer, ftaskguid, { method: 'signOut', fbzid: '' })).toEqual(done);
  }
  expect(await waitsFor(number)).toEqual(['zhang']);
});

test('a step is taken once, by whom the task waits for', async () => {
  const { FNUMBER: number, ftaskguid } = await ask(li);
  const person = { fuserid: 'u1' };
  // `confirm` is the name of the next step, under which the persons chosen for it are listed.
  const pass = { method: 'flowOut', lstactor: { confirm: [person] } };

  // Zhang will decide next, but has no task yet. He gets the same answer as a stranger, so the
  // answer does not reveal that the task exists.
  for (const member of [stranger, zhang]) {
    expect(await send(member, ftaskguid, pass)).toEqual(noTask);
    expect(await info(member, ftaskguid, 'flowOut')).toEqual(noTask);
    expect(await member.post('/flow/open', { fmodelpath: model, ftaskguid })).toEqual(noTask);
  }
  // A step is refused when it names nobody, or somebody who does not decide here.
  expect(await send(li, ftaskguid, { method: 'flowOut' })).toEqual(refusedWith('请选择处理人'));
  // A valid person stands beside the wrong one each time: a single wrong name refuses the whole
  // step.
  for (const fuserid of ['u2', 'u9', 'f1']) {
    const answer = await send(li, ftaskguid, { method: 'flowOut', lstactor: { confirm: [person, { fuserid }] } });
    expect(answer).toEqual(refusedWith('所选人员不能处理该任务'));
  }
  // None of the refused attempts has moved the order.
  expect(await waitsFor(number)).toEqual(['li']);

  // The answer is lost, and the member taps again.
  const answers = await Promise.all([pass, pass, pass].map((body) => send(li, ftaskguid, body)));
  // A step repeated word for word is answered as done, but taken once, so zhang has one task. A
  // different description for the same task is no repetition and is refused.
  expect(answers).toEqual([done, done, done]);
  expect(await tasksOf(zhang, 'untreated', number)).toHaveLength(1);
  expect(await send(li, ftaskguid, { ...pass, fdescription: '不同意' })).toEqual(refusedWith('任务已处理'));
  expect(await info(li, ftaskguid, 'flowOut')).toEqual(noTask);
});

test('the record is read by those who take part, and changed by whom it waits for', async () => {
  const { FNUMBER: number, FGUID, $id } = await ask(li);
  const row = { FGUID, FNUMBER: number };
  const read = async (member: TestClient) => (await member.rows(PurchaseRequest, [['FNUMBER', 'eq', number]])).length;
  // The false number `CG1` is sent on purpose. The flow drops it from an update, so `read` still
  // finds the record by its first number.
  const change = (member: TestClient, Famount: number) =>
    member.save(PurchaseRequest, { FGUID, FNUMBER: 'CG1', Famount, $state: 'rsUpdate', $old: row });
  const remove = (member: TestClient) => member.save(PurchaseRequest, { ...row, $state: 'rsDelete' });
  const traced = async (member: TestClient) =>
    (await member.post('/flow/getOrderTraceInfo', { forderguid: number })).dataPack.rows.length;

  // Zhang sees nothing until the order reaches him. After the step below his count becomes 1, and
  // li keeps his view although he no longer decides.
  expect(await Promise.all([li, zhang, stranger, guest].map(read))).toEqual([1, 0, 0, 0]);
  expect(await change(li, 3)).toMatchObject(done);
  await step(li, number, 'flowOut');
  expect(await Promise.all([li, zhang, stranger, guest].map(read))).toEqual([1, 1, 0, 0]);
  // Two rows: li's finished task and zhang's open one. A stranger gets an empty list rather than a
  // refusal.
  expect(await Promise.all([li, zhang, stranger].map(traced))).toEqual([2, 2, 0]);

  // The applicant cannot change the request while others decide, not even by sending the first save again.
  const moved = refusedWith('流程已流转，不能再修改');
  expect(await change(li, 4)).toEqual(moved);
  expect(await li.save(PurchaseRequest, { ...row, Fname: '金壶', Famount: 9, $id, $state: 'rsInsert' })).toEqual(moved);
  expect(await remove(li)).toEqual(moved);
  // Whoever the order waits for may change the record, but deleting stays with the applicant.
  expect(await change(zhang, 5)).toMatchObject(done);
  expect(await remove(zhang)).toEqual(refusedWith('只有申请人可以删除'));
  expect(await change(stranger, 6)).toMatchObject({ success: false });
  await remove(stranger);
  // Only zhang's 5 has arrived. The refused 4, 9 and 6 and the other name left no mark, and the
  // stranger's attempt to delete removed nothing.
  expect((await li.rows(PurchaseRequest, [['FNUMBER', 'eq', number]]))[0]).toMatchObject({ Fname: '茶壶', Famount: 5 });

  for (const path of ['/flow/openOrdernumber', '/flow/startFlow']) {
    const question = { fmodelpath: model, fordernumber: number };
    // The path stands in the compared pair so that a failure tells which route it was.
    expect([path, await stranger.post(path, question)]).toMatchObject([path, { success: false }]);
    expect([path, await li.post(path, question)]).toMatchObject([path, done]);
    expect([path, await guest.post(path, question)]).toMatchObject([path, { status: 401 }]);
  }

  // The applicant can change and withdraw a request that was sent back to him.
  await step(zhang, number, 'flowBack');
  // Deleting takes the tasks and the order along with the record, so it vanishes from zhang's
  // processed list as well.
  expect(await remove(li)).toMatchObject(done);
  expect(await Promise.all([li, zhang].map(read))).toEqual([0, 0]);
  expect(await tasksOf(zhang, 'processed', number)).toEqual([]);
});

test('an order that was saved twice is one', async () => {
  const wish = { $id: 'twice', FGUID: crypto.randomUUID() };
  // The saves run one after the other: the second has to find what the first one stored. It
  // changes the amount to 3 but keeps the number and the first task.
  const [one, other] = [await ask(stranger, wish), await ask(stranger, { ...wish, Famount: 3 })];
  expect(other).toMatchObject({ FNUMBER: one.FNUMBER, ftaskguid: one.ftaskguid, Famount: 3 });
  expect(await tasksOf(stranger)).toHaveLength(1);
});

test('lists come in pages', async () => {
  const page = (pageNum: number, querytype = 'untreated') => wang.post('/flow/queryTask', { querytype, pageNum, pageSize: 2 });
  // Three requests in pages of two give 2, 1 and 0 rows. The total of 3 holds only if earlier
  // tests left wang no open task.
  for (let index = 0; index < 3; index++) await ask(wang);
  const [first, second, third] = [await page(1), await page(2), await page(3)];
  expect(first.outParameter).toEqual({ pageNum: 1, pageSize: 2, factRecordSize: 3 });
  const numbers = [first, second, third].map(({ dataPack }) => dataPack.rows.map(({ fordernumber }: any) => fordernumber));
  expect(numbers.map(({ length }) => length)).toEqual([2, 1, 0]);
  // Three different numbers show that no order appears on two pages or is skipped between them.
  expect(new Set(numbers.flat()).size).toBe(3);
});
