/*
 * Connects real MQTT clients to a test server over its websocket route and checks who hears the
 * messages of a flow. A message is brought about by a real step: li saves a request and passes it
 * on, which gives zhang a task. `listen` gathers what one line hears in `heard`, and closes the
 * line when its test ends. All tests share one server and its sign-ins, so the one that signs out
 * takes a session of its own.
 */
import mqtt from 'mqtt';
import { expect, onTestFinished, test } from 'vitest';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';
import { ask, step, tasksOf } from './flow.fixture';

const guest = await startTestServer();
const [zhang, li] = await Promise.all(['13800138000', '13800138002'].map((phone) => guest.signIn(phone)));

const topicOf = (member: string) => `pelv/1000001/${member}/flow`;

/** A device that speaks for that member, and what it hears. */
async function listen(username: string, { token, address }: TestClient, clientId = 'mobile_same') {
  // With `reconnectPeriod: 0` a line that the server closes stays closed, so a test can wait for
  // its `close`.
  const client = await mqtt.connectAsync(`${address.replace('http', 'ws')}/mqtt`, {
    username, password: token, clientId, reconnectPeriod: 0,
  });
  onTestFinished(() => void client.end(true));
  const heard: any[] = [];
  client.on('message', (_topic, payload) => heard.push(JSON.parse(payload.toString())));
  return { client, heard };
}

test('a task reaches its member on all his devices, at once, and nobody else', async () => {
  const phone = await listen('u1', zhang);
  // Both devices give the same client id. By MQTT rules the second would push the first off the
  // line, if the broker did not blank the id in `preConnect`.
  const tablet = await listen('u1', zhang);
  const other = await listen('u2', li);
  await Promise.all([phone, tablet].map(({ client }) => client.subscribeAsync(topicOf('u1'))));
  await other.client.subscribeAsync(topicOf('u2'));
  for (const topic of [topicOf('u1'), '#', 'pelv/+/+/flow', '$SYS/#']) {
    await expect(other.client.subscribeAsync(topic)).rejects.toThrow();
  }

  const { FNUMBER } = await ask(li);
  await step(li, FNUMBER, 'flowOut');
  const [{ ftaskguid }] = await tasksOf(zhang, 'untreated', FNUMBER);
  const message = {
    _id: ftaskguid, ftaskguid, fordernumber: FNUMBER, fcreatorname: '李四', fpdisplayname: '采购申请', fdisplayname: '门店确认',
    fsummaryinfo: '茶壶 × 2', oneKey: true, hasBack: true, isEnd: false,
  };
  // Delivery is not awaited by `step`, so this polls. The array must match in length, too: one
  // message for each device, not two.
  for (const { heard } of [phone, tablet]) await expect.poll(() => heard).toMatchObject([message]);
  expect(other.heard).toEqual([]);
});

test('nobody listens without a sign-in, for another member, or longer than it lasts', async () => {
  await expect(listen('u1', li)).rejects.toThrow('Not authorized');
  await expect(listen('', guest)).rejects.toThrow('Not authorized');

  const session = await guest.signIn('13800138000');
  const { client, heard } = await listen('u1', session);
  await client.subscribeAsync(topicOf('u1'));
  await session.post('/login/sso-logout', { token: session.token });
  // The sign-out alone does not close the line. The broker looks at the sign-in again when it is
  // about to forward something, so it is li's step below that ends it.
  const ended = new Promise((end) => client.once('close', () => end('ended')));
  const { FNUMBER } = await ask(li);
  await step(li, FNUMBER, 'flowOut');
  expect(await ended).toBe('ended');
  expect(heard).toEqual([]);
});

test('members cannot speak to one another here, nor leave words behind', async () => {
  const own = await listen('u1', zhang);
  await own.client.subscribeAsync(topicOf('u1'));
  const { client } = await listen('u2', li);
  // The listener stands before the publish, or the close could be missed. At QoS 0 no answer comes
  // back, so the closed line is the sign that the broker refused.
  const ended = new Promise((end) => client.once('close', () => end('ended')));
  client.publish(topicOf('u1'), '{"fpdisplayname":"假的"}');
  expect(await ended).toBe('ended');
  expect(own.heard).toEqual([]);
});
