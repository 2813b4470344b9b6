/*
 * Plays the broker and the member against the one message center, and reads the results back
 * through its store. A fake line records the listeners that the center registers, so a test can
 * report a connection or deliver a message by calling them. Center, line and stored messages live
 * on from test to test, so each test signs in members of its own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { forgetSignIn, UsUtils } from '#/framework/core/session';
import { flowChangedEvent } from '#/framework/flow/flowChanged';
import { MessageCenterMqtt } from '#/framework/flow/messages/MessageCenterMqtt';
import type { TaskMessage } from '#/framework/flow/messages/MessageCenterMqttStore';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

vi.mock('#/framework/runtime/navigation/navigation', () => ({ getCurrentRoute: () => undefined }));
vi.mock('#/framework/runtime/overlays/MessageManager', () => ({ MessageManager: { error: vi.fn() } }));

/** The broker, as far as one client knows it. */
const line = vi.hoisted(() => ({
  hear: {} as Record<string, (event: object) => void>,
  initClient: vi.fn(), connect: vi.fn(async () => {}), disconnect: vi.fn(), subscribe: vi.fn(async () => {}),
  on(event: string, listener: (event: object) => void) {
    line.hear[event] = listener;
  },
}));
// A constructor that returns an object makes `new` yield that object, so the center's private line
// is `line` itself.
vi.mock('#/platform/mqtt', () => ({ MqttConnection: class { constructor() { return line; } } }));

const center = MessageCenterMqtt.getInstance();

function signIn(fuserid: string) {
  Object.assign(UsUtils, { lgToken: fuserid, userInfo: { fuserid } });
  deviceEvents.emit(signInEvent);
}

/**
 * The message's own `_id` replaces the generated one when it is saved, so tests can foretell the
 * ids. The same text as `ftaskguid` lets a task be settled by it.
 */
const bring = (member: string, _id: string) =>
  line.hear.message({ message: { topic: `pelv/1/${member}/flow`, payload: JSON.stringify({ _id, ftaskguid: _id }) } });

const read = (before?: number, page = 1) =>
  new Promise<TaskMessage[]>((resolve) => center.store.fetchData(before, page, 10, undefined, resolve));
const ids = async (...from: Parameters<typeof read>) => (await read(...from)).map(({ _id }) => _id);

beforeEach(() => {
  forgetSignIn();
  Object.assign(uriconfig, { projectName: 'pelv/1', mqtt: { host: 'h', port: 1 } });
  center.initConfig();
});

it('follows the member who is signed in, and keeps the tasks of each apart', async () => {
  signIn('anna');
  expect(line.initClient).toHaveBeenLastCalledWith({ host: 'h', port: 1, clientId: 'mobile_anna', ackType: 0 });
  line.hear.action({ state: true });
  expect(line.subscribe).toHaveBeenLastCalledWith('pelv/1/anna/flow');
  // Started once more, the center keeps its line: a task could come while another one opens.
  line.connect.mockClear();
  center.initConfig();
  expect(line.connect).not.toHaveBeenCalled();
  bring('anna', 'a1');
  await expect.poll(() => ids()).toEqual(['a1']);

  line.disconnect.mockClear();
  forgetSignIn();
  expect(line.disconnect).toHaveBeenCalledOnce();
  expect(await ids()).toEqual([]);

  signIn('bea');
  // The topic still names anna while bea is signed in, so it is dropped: neither list shows a2.
  bring('anna', 'a2');
  bring('bea', 'b1');
  await expect.poll(() => ids()).toEqual(['b1']);
  signIn('anna');
  expect(await ids()).toEqual(['a1']);
});

it('lists all that came at one moment, each once, and settles what has been handled', async () => {
  // With the clock standing still, each arrival is stamped one millisecond after the one before,
  // which keeps the order clear.
  vi.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  signIn('cleo');
  const all = Array.from({ length: 12 }, (_, index) => `c${index}`);
  for (const id of [...all, 'c3']) bring('cleo', id);
  await expect.poll(async () => (await read()).length).toBe(10);
  const first = await read();
  // The first page holds c11 down to c2. The second asks for what came before c2's moment, and
  // gets c1 and c0.
  expect([...first.map(({ _id }) => _id), ...(await ids(first.at(-1)!.__saveDate, 2))]).toEqual(all.reverse());

  deviceEvents.emit(flowChangedEvent, 'c11');
  await expect.poll(() => read()).toMatchObject([{ __handled: true, __unread: false }, ...Array(9).fill({ __handled: false })]);
});
