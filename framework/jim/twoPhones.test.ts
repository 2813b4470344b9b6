/*
 * Plays chats between two or three phones and a server started in the test, and checks that all of
 * them end with the same messages. The server, its data directory, the phones and the list of
 * texts are shared variables, set up anew before each test. A test writes through `say`, which
 * notes each text in `said`, and disturbs the talk with `faults`, `restart` or a server that goes
 * away. At the end `expectAgreement` reads the phones back and compares them with each other and
 * with `said`, so a text written another way must be added there by hand.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { JIMChatType, JIMMsgStatus, JIMMsgType } from '#/framework/jim/packets';
import { startPhone } from '#/framework/jim/phone.fixture';
import { createServer } from '#/server/core/server';
import { TestClient } from '#/server/core/testClient';

vi.mock('#/framework/runtime/navigation/navigation', () => ({ isRoute: () => false }));

/** Members and the server that the app is developed with. */
type Phone = Awaited<ReturnType<typeof startPhone>>;
const accounts = ['13800138000', '13800138002', '13800138003'];
const group = { chatId: '7', chatName: '康友群', chatType: JIMChatType.PublicChat };
let data: string;
let server: Awaited<ReturnType<typeof createServer>>;
let origin: string;
let phones: Phone[];
let said: string[];

/**
 * Port 0 takes a free port. A server that comes back needs its former port, because the running
 * phones keep the origin they were started with; `data` stays the same, so it finds its old
 * messages.
 */
async function open(port = 0) {
  server = await createServer({ data, test: true });
  origin = await server.listen({ port, host: '127.0.0.1' });
}

async function start(place: number, disk?: Phone['disk']) {
  phones[place] = await startPhone(origin, accounts[place]!, disk);
  expect(await phones[place]!.login()).toBe(true);
}

/**
 * Ends the phone without a logout and starts another on the same disk: only what was written there
 * survives. `phones[place]` is a new object afterwards, so a reference taken before is stale.
 */
async function restart(place: number) {
  const { end, disk } = phones[place]!;
  end();
  await start(place, disk);
}

beforeEach(async () => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  data = mkdtempSync(join(tmpdir(), 'chat-'));
  [phones, said] = [[], []];
  await open();
  await start(0);
  await start(1);
});

afterEach(async () => {
  for (const { end } of phones) end();
  await server.close();
  rmSync(data, { recursive: true });
});

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const faults = (what: object) => new TestClient(origin).post('/test/chat', what);

/** Writes to the other of the two, or to the group. */
function say(place: number, to?: typeof group) {
  // Noted before sending and read back at once, so several calls that are not awaited still get a
  // text each.
  said.push(`text ${said.length + 1}`);
  // For place 2 this is `phones[-1]`, hence undefined: the third phone can only write when `to` is
  // given.
  const other = phones[1 - place];
  return phones[place]!.chat.sendMessage({ msgType: JIMMsgType.TEXT, content: said.at(-1) }, to ?? { chatId: other!.id, chatName: '' });
}

/** What has been written in this test, as the phone shows it. */
async function talk(place: number, chatId = phones[1 - place]!.id) {
  const rows = await phones[place]!.read(chatId);
  return rows.filter(({ content }) => String(content).startsWith('text')).map(({ content, createTime, msgStatus }) => ({ content, createTime, msgStatus }));
}

const texts = async (place: number, chatId?: string) => (await talk(place, chatId)).map(({ content }) => content);

/** Each phone ends with all that was said, in one order and with one time, and counts what its member has not read. */
async function expectAgreement(places = [0, 1], chatId?: string) {
  await vi.waitFor(async () => {
    const [first, ...others] = await Promise.all(places.map((place) => talk(place, chatId)));
    for (const other of others) expect(other).toEqual(first);
    // Sorted copies, as members who write at the same time may be shown in another order than they
    // were called. A test that cares for the order compares with `said` itself afterwards.
    expect(first!.map(({ content }) => content).sort()).toEqual([...said].sort());
    expect(first!.every(({ msgStatus }) => msgStatus === JIMMsgStatus.success)).toBe(true);
  }, 20_000);
  // What follows runs once, without another try, so late packets get time to do their harm first:
  // a message stored twice or counted twice shows up below.
  await pause(100);
  for (const place of places) {
    const { read, store } = phones[place]!;
    const rows = await read(chatId ?? phones[1 - place]!.id);
    expect(new Set(rows.map(({ _id }) => _id)).size).toBe(rows.length);
    const received = rows.filter(({ outgoing, extras }) => !outgoing && !extras.isMeCreate);
    const [chat] = (await store.fetRecentData())!.filter(({ _id }) => _id === rows[0].chatId);
    expect(chat).toMatchObject({ unreadCount: received.length, content: rows.at(-1).content, saveTime: rows.at(-1).createTime });
  }
}

it('each message arrives once and in order, through cut lines, repeated packets and new starts', async () => {
  // Both write while their lines are cut again and again.
  const disturbances = [];
  // Phone 1 writes in rounds 0, 3, 6 and so on, phone 0 in the others. Packets are repeated from
  // rounds 1, 9, 17 and 25, and lines are cut in rounds 5, 13, 21 and 29.
  for (let round = 0; round < 30; round += 1) {
    if (round % 8 === 1) disturbances.push(faults({ repeat: 2 }));
    if (round % 8 === 5) disturbances.push(faults({ cut: true }));
    for (let times = 0; times < 3; times += 1) await say(round % 3 ? 0 : 1);
    // Later than what the other has written.
    await pause(5);
  }
  await Promise.all(disturbances);
  await expectAgreement();
  expect(await texts(0)).toEqual(said);

  // One member is away: more than a page of messages waits for him, and the server starts anew meanwhile.
  phones[1]!.chat.logout();
  for (let round = 0; round < 12; round += 1) await say(0);
  const { port } = new URL(origin);
  await server.close();
  // Written while no server runs, so it has to wait on the phone.
  await say(0);
  await open(Number(port));
  await restart(1);
  // The other phone has tried six times in vain to get its line back: a new message makes it try again.
  await say(0);
  await expectAgreement();
  expect(await texts(1)).toEqual(said);
});

it('what stands on its writer\'s phone reaches the other one, though the app is ended in the moment of sending', async () => {
  for (let round = 0; round < 16; round += 1) {
    const place = round % 2;
    // Not awaited, so that the restart can hit a message at any stage.
    for (let times = 0; times < 3; times += 1) void say(place);
    // Sooner or later: before it is stored, on its way, or answered.
    await pause(round * 2);
    const stored = await texts(place);
    await restart(place);
    // What was not stored yet is gone, for everybody.
    const kept = await texts(place);
    expect(kept).toEqual(expect.arrayContaining(stored));
    // Only the last three texts may be dropped. An older one stays in `said` even if the phone has
    // lost it, and then the final comparison fails.
    said = said.filter((text) => kept.includes(text) || !said.slice(-3).includes(text));
  }
  await expectAgreement();
});

it('a message has one time for all, though its answer got lost or it has waited for long', async () => {
  const [{ id: from, store, login }, { id: to }] = phones as [Phone, Phone];
  await faults({ member: from, delay: 200 });
  await say(0);
  await vi.waitFor(async () => expect(await texts(1)).toEqual(said));
  // Cut only once the other phone shows the text: the server has passed it on by then, whatever
  // its writer has heard.
  await faults({ member: from, cut: true });

  const waiting = { msgId: 'late', from, to, cmd: 11, chatType: 2, msgType: 0, content: 'text that waits', extras: {} };
  // Stored as `sending` without being sent. Its time of two minutes ago does not last:
  // `saveMessage` raises it to at least one more than the chat's newest, so after a message of
  // time T it gets T + 1.
  await store.saveMessage({ ...waiting, createTime: Date.now() - 120_000, msgStatus: JIMMsgStatus.sending }, false, true);
  await say(1);
  expect(await login()).toBe(true);
  // Added after the text of phone 1, though written before it: the message is expected to take its
  // place by the time it was sent.
  said.push(waiting.content);
  await expectAgreement();
  expect(await texts(0)).toEqual(said);
});

it('who was away for hundreds of messages writes at once, and is read at once', async () => {
  phones[1]!.chat.logout();
  for (let count = 0; count < 240; count += 1) await say(0);
  await vi.waitFor(async () => expect((await talk(0)).at(-1)).toMatchObject({ msgStatus: JIMMsgStatus.success }));
  await phones[1]!.login();
  await vi.waitFor(async () => expect((await texts(1)).length).toBeGreaterThan(5));
  await say(1);
  await vi.waitFor(async () => expect((await texts(0)).at(-1)).toBe(said.at(-1)));
  // All of this while the others still arrive.
  expect((await texts(1)).length).toBeLessThan(200);
  await expectAgreement();
});

it('three in a group see the same, whoever loses his line or starts anew', async () => {
  await start(2);
  // Each member writes eight times. Restarts fall on rounds 5, 13 and 21, thus on places 2, 1 and
  // 0, each just after writing; in round 14 a cut and repeated packets come together.
  for (let round = 0; round < 24; round += 1) {
    await say(round % 3, group);
    if (round % 6 === 2) void faults({ cut: true });
    if (round % 8 === 5) await restart(round % 3);
    if (round % 8 === 6) void faults({ repeat: 2 });
  }
  await expectAgreement([0, 1, 2], group.chatId);
});

it('a picture arrives as it was, by itself, though the app is ended before it has come', async () => {
  const [one] = phones as [Phone];
  const picture = btoa('a picture'.repeat(1000));
  await one.disk.files.writeBase64('/cache/我们.jpg', picture);
  const file = { msgType: JIMMsgType.IMAGE, extras: { uri: 'file:///cache/我们.jpg', fileName: '我们.jpg' } };
  await one.chat.sendMessage(file, { chatId: phones[1]!.id, chatName: '李四' });
  // Looks every millisecond, to end the phone as soon as the message is there and, if possible,
  // before its file is.
  await vi.waitFor(async () => expect(await phones[1]!.read(one.id)).toHaveLength(1), { interval: 1 });
  await restart(1);
  const two = phones[1]!;
  await vi.waitFor(async () => {
    const [received] = (await two.read(one.id)).slice(-1);
    expect(received).toMatchObject({ msgType: JIMMsgType.IMAGE, msgStatus: JIMMsgStatus.success, outgoing: false });
    expect(await two.disk.files.readBase64(two.paths.getChatFilePath(one.id, received.extras.fileName))).toBe(picture);
  }, 10_000);
  expect((await one.read(two.id)).at(-1)).toMatchObject({ msgType: JIMMsgType.IMAGE, msgStatus: JIMMsgStatus.success });
});
