import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';
import type { TestClient } from '#/server/core/testClient';

export const model = 'pelv/Showcase/view/PurchaseRequest';

/** Saves a new request. Answers its row with the ids of its order and its first task. */
export async function ask(member: TestClient, wish: object = {}) {
  const row = { $id: crypto.randomUUID(), $state: 'rsInsert', FNUMBER: 'NEW-YYMMDD-9999', Fname: '茶壶', Famount: 2, ...wish };
  const { outParameter } = await member.save(PurchaseRequest, row);
  return { ...outParameter.PurchaseRequest[0], ...outParameter.flow[0] };
}

export const info = async (member: TestClient, ftaskguid: string, flowtype: string) =>
  member.post('/flow/getApprovalInfo', { ftaskguid, flowtype });

/** Sends a step as it is. */
export const send = (member: TestClient, ftaskguid: string, step: object) =>
  member.post('/flow/processFlow', { __body: JSON.stringify({ ftaskguid, fdescription: '同意', ...step }) });

/** The member's tasks of an order, or of all. */
export async function tasksOf(member: TestClient, querytype = 'untreated', number?: string): Promise<any[]> {
  const { dataPack } = await member.post('/flow/queryTask', { querytype, pageSize: 100 });
  return dataPack.rows.filter(({ fordernumber }: any) => !number || fordernumber === number);
}

/** Takes a step with the member's waiting task of an order, and chooses all who are proposed. */
export async function step(member: TestClient, number: string, method: string, more: object = {}) {
  const [{ ftaskguid }] = await tasksOf(member, 'untreated', number);
  const { [method]: asked } = (await info(member, ftaskguid, method)).outParameter;
  const [place] = asked.lstactor ?? [];
  const lstactor = method === 'flowOut' ? place && { [place.ftaskname]: place.assignee } : asked.assignee ?? [place];
  return send(member, ftaskguid, { method, ...(lstactor && { lstactor }), ...more });
}
