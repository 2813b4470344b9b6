import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { JIMMsgStatus, JIMMsgType } from '#/framework/jim/packets';
import { startPhone } from '#/framework/jim/phone.fixture';
import { createServer } from '#/server/core/server';
import { TestClient } from '#/server/core/testClient';

vi.mock('#/framework/runtime/navigation/navigation', () => ({ isRoute: () => false }));

/** Two members and the server that the app is developed with. */
type Phone = Awaited<ReturnType<typeof startPhone>>;
const data = mkdtempSync(join(tmpdir(), 'chat-'));
let server: Awaited<ReturnType<typeof createServer>>;
let origin: string;
let [one, two]: Phone[] = [];

async function open(port = 0) {
  server = await createServer({ data, test: true });
  origin = await server.listen({ port, host: '127.0.0.1' });
}

beforeAll(async () => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  await open();
  one = await startPhone(origin, '13800138000');
  two = await startPhone(origin, '13800138002');
  expect([await one.login(), await two.login()]).toEqual([true, true]);
});

afterAll(async () => {
  for (const { chat } of [one, two]) chat.logout();
  await server.close();
  rmSync(data, { recursive: true });
});

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const faults = (what: object) => new TestClient(origin).post('/test/chat', what);
const write = ({ chat }: Phone, text: string, to: Phone) => chat.sendText(text, to.id);

/** What the phone shows of the talk with the other, when it has come to that many. */
async function talk(phone: Phone, other: Phone, count: number) {
  let rows: any[] = [];
  await vi.waitFor(async () => {
    rows = await phone.read(other.id);
    const last = rows.at(-1);
    expect([rows.length >= count, last?.msgStatus]).toEqual([true, JIMMsgStatus.success]);
  }, 20_000);
  await pause(100);
  return (await phone.read(other.id)).map(({ content }) => content);
}

it('each message arrives once and in order, through cut lines, repeated packets and new starts', async () => {
  await vi.waitFor(async () => expect(await one.read(two.id)).toHaveLength(3));
  const before = await talk(one, two, 3);
  const said: string[] = [];
  const say = async (from: Phone, to: Phone) => {
    said.push(`${said.length + 1}`);
    await write(from, said.at(-1)!, to);
  };

  // Both write while their lines are cut again and again.
  const disturbances = [];
  for (let round = 0; round < 30; round += 1) {
    if (round % 8 === 1) disturbances.push(faults({ repeat: 2 }));
    if (round % 8 === 5) disturbances.push(faults({ cut: true }));
    for (let times = 0; times < 3; times += 1) await (round % 3 ? say(one, two) : say(two, one));
    // Later than what the other has written.
    await pause(5);
  }
  await Promise.all(disturbances);
  expect(await talk(two, one, 90)).toEqual(said);
  expect(await talk(one, two, 93)).toEqual([...before, ...said]);

  // One is away: more than a page waits for him, and the server starts anew meanwhile.
  two.chat.logout();
  for (let round = 0; round < 12; round += 1) await say(one, two);
  await talk(one, two, 105);
  const { port } = new URL(origin);
  await server.close();
  await say(one, two);
  await open(Number(port));
  two = await startPhone(origin, '13800138002', two.files);
  expect(await two.login()).toBe(true);
  // Its six attempts were in vain: something has to ask again.
  await say(one, two);
  expect(await talk(two, one, 104)).toEqual(said);
  expect(await talk(one, two, 107)).toEqual([...before, ...said]);
});

it('a picture arrives as it was, by itself', async () => {
  const picture = btoa('a picture'.repeat(1000));
  await one.files.writeBase64('/cache/我们.jpg', picture);
  const file = { msgType: JIMMsgType.IMAGE, extras: { uri: 'file:///cache/我们.jpg', fileName: '我们.jpg' } };
  await one.paths.uploadFile(file, two.id, '李四');
  await vi.waitFor(async () => {
    const [received] = (await two.read(one.id)).slice(-1);
    expect(received).toMatchObject({ msgType: JIMMsgType.IMAGE, msgStatus: JIMMsgStatus.success, outgoing: false });
    expect(await two.files.readBase64(two.paths.getChatFilePath(one.id, received.extras.fileName))).toBe(picture);
  }, 10_000);
  expect((await one.read(two.id)).at(-1)).toMatchObject({ msgType: JIMMsgType.IMAGE, msgStatus: JIMMsgStatus.success });
});
