/*
 * Runs the way of a chat's file from end to end against a small local server: a picture is copied
 * into the chat's folder, stored, uploaded, and handed to `goOut`, which ends in the array `sent`.
 * Downloads take the opposite way, from a stored message to a file in the folder. The tests share
 * the server, the configuration and `hasLine`; they steer the server through `server.replies` and
 * count its requests in `server.asked`. Before each test another member signs in, so that ids such
 * as `p1` and the chat `u2` can be used again.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, onTestFinished, test, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { FileTransfers } from '#/framework/jim/files/FileTransfers';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { Sender } from '#/framework/jim/messages/Sender';
import { JIMChatType, JIMMsgStatus, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMRequest } from '#/framework/jim/requests/JIMRequest';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { files } from '#/platform/files';

let server: Awaited<ReturnType<typeof startServer>>;
const sent: JIMMessage[] = [];
let transfers: FileTransfers;
let sender: Sender;
let member = 0;
/**
 * Read through a function, so a test can change it while transfers exist. `beforeEach` does not
 * set it back: a test that turns it off has to turn it on again.
 */
let hasLine = true;

beforeAll(async () => {
  // The address is known only once the server runs, so the configuration is filled in after it.
  server = await startServer();
  const jim = { fileMainUrl: server.origin, upload: '/im/file/upload', download: '/im/file/download' };
  Object.assign(uriconfig, { serverUrl: server.origin, projectName: 'pelv/1', jim });
});
afterAll(() => server.close());
// What a test has left on its way would reach the server during the next one.
afterEach(() => transfers.clear());
beforeEach(async () => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  UsUtils.userInfo = { fuserid: `member${(member += 1)}` };
  JIMRequest.setToken('chat');
  // The two need each other. The callback looks up `sender` when a file is through, not now, so it
  // may be assigned one line later.
  transfers = new FileTransfers((message) => sender.goOut(message), () => hasLine);
  sender = new Sender(transfers, { add: (message) => void sent.push(message) }, () => '张三');
  // Both arrays are emptied in place, because the server goes on writing into the same `asked`.
  sent.length = server.asked.length = 0;
  // The key is made from the uploaded bytes: the pattern takes the line after the first blank line
  // of the body, so "picture 2" is answered with "key of picture 2". That shows whether a message
  // got the key of its own file.
  server.replies['/im/file/upload'] = ({ body }) => ({ body: { success: true, data: { key: `key of ${/\r\n\r\n(.*)\r\n/.exec(body)![1]}` } } });
  // All three share the name `a.jpg` and differ in folder and content, so a mix-up shows in the
  // keys and a clash in the names.
  for (const name of ['1', '2', '3']) await files.writeText(`/picked/${name}/a.jpg`, `picture ${name}`);
});

const picture = (number: number, msgId = `p${number}`) => ({
  msgId, msgType: JIMMsgType.IMAGE, extras: { uri: `file:///picked/${number}/a.jpg`, fileName: 'a.jpg' },
});
const friend = { chatId: 'u2', chatName: '李四' };
const stored = (chatId: string) => JIMStore.fetchChatData(chatId);
/**
 * Looks in the chat `u2` only, and gives undefined when the message is not stored there.
 */
const statusOf = async (msgId: string) => (await stored('u2')).find((message) => message.msgId === msgId)?.msgStatus;

// Only a number of one or two digits at the very end counts up. In `a(1)b(1).jpg` the first number
// stays, and `a(123).jpg` has three digits, so it gets a number of its own.
test.each([
  ['photo.png', 'photo(1).png'],
  ['photo(3).png', 'photo(4).png'],
  ['a(1)b(1).jpg', 'a(1)b(2).jpg'],
  ['a(123).jpg', 'a(123)(1).jpg'],
  ['plain', 'plain(1)'],
  ['taken.jpg', 'taken(2).jpg'],
])('a second %s becomes %s', async (name, next) => {
  // Matters for the last row: `taken.jpg` leads to `taken(1).jpg`, which is there, so the search
  // goes on from that name to `taken(2).jpg`.
  await files.writeText('/folder/taken(1).jpg', '');
  expect(await JIMFileHelper.resetFileName(name, '/folder')).toBe(next);
});

it('sends pictures in the order picked, each as itself, though all have one name', async () => {
  // No send waits for the one before. The names come out right because `takeFile` copies one after
  // the other: the third finds `a.jpg`, then `a(1).jpg`, and takes `a(2).jpg`. Copies side by side
  // could all find the same name free.
  await Promise.all([1, 2, 3].map((number) => sender.send(picture(number), { chatId: '7', chatName: '康友群', chatType: JIMChatType.PublicChat })));
  await vi.waitFor(() => expect(sent).toHaveLength(3));
  expect(sent.map(({ extras }) => [extras!.fileName, extras!.url])).toEqual([
    ['a.jpg', 'key of picture 1'], ['a(1).jpg', 'key of picture 2'], ['a(2).jpg', 'key of picture 3'],
  ]);
  // The size is read from the copy, as the picked picture names none: "picture 1" is 9 bytes long.
  expect(sent[0]).toMatchObject({ from: UsUtils.userInfo!.fuserid, to: '7', groupId: '7', extras: { fromName: '张三', toName: '康友群', fileSize: 9 } });
  // The store gives the newest message first, hence 3, 2, 1. The status stays at `sending`, since
  // having gone out is not yet an answer from the other side.
  expect((await stored('7')).map(({ msgStatus, extras }) => [msgStatus, extras!.url])).toEqual(
    [3, 2, 1].map((number) => [JIMMsgStatus.sending, `key of picture ${number}`]),
  );
  expect(server.asked[0]!.headers.authorization).toBe('Bearer chat');
});

it('marks a refused upload, goes on with the next, and sends a file once however often it is asked for', async () => {
  const accept = server.replies['/im/file/upload']!;
  server.replies['/im/file/upload'] = { body: { success: false, message: 'full' } };
  await sender.send(picture(1), friend);
  await vi.waitFor(async () => expect(await statusOf('p1')).toBe(JIMMsgStatus.failed));
  server.replies['/im/file/upload'] = accept;
  const [message] = await stored('u2');
  // The same message is asked for twice in a row; the second time it is in the queue already and
  // is not added.
  for (let times = 0; times < 2; times += 1) transfers.uploadFile(message!);
  await sender.send(picture(2), friend);
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  expect(sent.map(({ extras }) => extras!.url)).toEqual(['key of picture 1', 'key of picture 2']);
  // Three requests: the refused one of `p1`, its one repetition, and that of `p2`.
  expect(server.asked).toHaveLength(3);
});

// In the second row both paths are given, and `filePath` wins over `uri`: the picture is read from
// `/picked/1`, while `uri` names the folder of another chat. Neither the paths nor the names of
// these two fields may be left in what is stored or sent.
it.each<[string, (extras: Record<string, any>) => object]>([
  ['new', (extras) => extras],
  ['passed on', (extras) => ({ ...extras, uri: 'file:///files/me/u9/old.jpg', filePath: '/picked/1/a.jpg' })],
])('a picture that is %s does not tell where it comes from', async (_, change) => {
  const { extras, ...message } = picture(1);
  await sender.send({ ...message, extras: change(extras) }, friend);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(JSON.stringify([sent, await stored('u2')])).not.toMatch(/picked|old|filePath|uri/);
});

// Both failures strike once, so the first picture fails and the second goes through. The first row
// leaves a piece of a file behind before it throws, as a copy does that runs out of room.
it.each<[string, () => { mockRestore(): void }]>([
  ['the picture', () => vi.spyOn(files, 'copy').mockImplementationOnce(async (_, to) => {
    await files.writeText(to, 'pic');
    throw new Error('full');
  })],
  ['its message', () => vi.spyOn(JIMStore, 'saveMessage').mockResolvedValueOnce('failed')],
])('a phone without room for %s says so, and keeps no part of it', async (_, fill) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const say = vi.spyOn(hooks, 'showMessage');
  const full = fill();
  // The second send starts only when the first has ended, because the elements of the array are
  // awaited in turn.
  expect([await sender.send(picture(1), friend), await sender.send(picture(2), friend)]).toEqual([false, true]);
  full.mockRestore();
  expect(say.mock.calls).toEqual([['手机存储空间不足，消息未发送', 'error']]);
  // The name tells that the rest of the first picture is gone: had it stayed, the second would be
  // called `a(1).jpg`.
  expect([await files.list(JIMFileHelper.getChatFolder('u2')), (await stored('u2')).length]).toEqual([['a.jpg'], 1]);
});

it('a chat that is emptied while films are copied into it stays empty', async () => {
  // Kept before the spy takes its place, so that the held copy can still do the real work.
  const { copy } = files;
  let goOn = () => {};
  // Holds the first copy until `goOn` is called. It is set as soon as the copy is asked for, so
  // waiting for that call is enough before using it.
  const copying = vi.spyOn(files, 'copy').mockImplementationOnce(async (...paths) => {
    await new Promise<void>((resolve) => (goOn = resolve));
    await copy(...paths);
  });
  const films = [1, 2].map((number) => sender.send({ ...picture(number), msgType: JIMMsgType.VIDEO }, friend));
  await vi.waitFor(() => expect(copying).toHaveBeenCalled());
  // Both films are under way here: the first is in the middle of its copy, the second waits behind
  // it. The first finds out after copying and removes its file itself; the second finds out before
  // and copies nothing.
  await JIMStore.removeAll('u2');
  await JIMFileHelper.removeAllFileWithChatId('u2');
  goOn();
  expect(await Promise.all(films)).toEqual([false, false]);
  copying.mockRestore();
  expect([await stored('u2'), await files.list(JIMFileHelper.getChatFolder('u2'))]).toEqual([[], []]);
  // Whether a chat is kept is asked anew with each send, so emptying it stops only what was sent
  // before.
  expect(await sender.send(picture(3), friend)).toBe(true);
});

it('goes on by itself with a picture whose way was cut', async () => {
  const accept = server.replies['/im/file/upload']!;
  // Puts the accepting answer back while it fails, so only the first attempt meets the 502 and the
  // repetition succeeds.
  server.replies['/im/file/upload'] = () => {
    server.replies['/im/file/upload'] = accept;
    return { status: 502 };
  };
  await sender.send(picture(1), friend);
  // Repeating takes time, so this waits up to 3 seconds instead of the usual one.
  await vi.waitFor(() => expect(sent).toHaveLength(1), 3000);
  expect(await statusOf('p1')).toBe(JIMMsgStatus.sending);
});

// Each row gives whether there is a line, the server's address, the seconds to let pass, and the
// status expected then. Without an address the test server is asked, which answers 500.
it.each<[string, boolean, string | undefined, number, number]>([
  ['has failed soon when the server answers with errors', true, undefined, 5, JIMMsgStatus.failed],
  ['has failed when no answer comes over a line that stands', true, 'http://127.0.0.1:1', 70, JIMMsgStatus.failed],
  ['waits for the next line when there is none', false, 'http://127.0.0.1:1', 70, JIMMsgStatus.sending],
])('a picture %s, and lets the next one go', async (_, isOnline, address, seconds, status) => {
  const accept = server.replies['/im/file/upload']!;
  server.replies['/im/file/upload'] = { status: 500 };
  hasLine = isOnline;
  uriconfig.jim!.fileMainUrl = address ?? server.origin;
  const asking = vi.spyOn(JIMRequest, 'request');
  await sender.send(picture(1), friend);
  // Set only after the message is stored, and only for these two functions, so that requests and
  // promises go on by themselves. The 70 seconds then pass without being waited for.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  for (let second = 0; second < seconds; second += 1) {
    await vi.advanceTimersByTimeAsync(1000);
    // However busy the machine is, the clock waits for the answers.
    await Promise.allSettled(asking.mock.results.map(({ value }) => value));
  }
  vi.useRealTimers();
  // The address and the answer are put back before the second picture, which has to get through
  // although the first did not.
  uriconfig.jim!.fileMainUrl = server.origin;
  server.replies['/im/file/upload'] = accept;
  await sender.send(picture(2), friend);
  await vi.waitFor(() => expect(sent.map(({ msgId }) => msgId)).toEqual(['p2']));
  expect([await statusOf('p1'), hasLine]).toEqual([status, isOnline]);
  hasLine = true;
});

// Sent once, the file goes with its message; sent twice, the message `again` still shows
// `late.jpg`, so it stays until that one is deleted too.
it.each([[1, []], [2, ['late.jpg']]])('a picture that is deleted while it loads, and was sent %i times, is there for the others', async (times, left) => {
  // The answer takes 50 ms, which leaves time to delete the message before the file arrives.
  server.replies['/im/file/download/late'] = { body: 'picture', after: 50 };
  const message = { msgId: 'late', from: 'u2', to: 'me', chatType: 2, msgType: 1, createTime: 1, extras: { url: 'late', fileName: 'late.jpg' }, chatId: 'u2' };
  for (let time = 0; time < times; time += 1) await JIMStore.saveMessage({ ...message, msgId: time ? 'again' : 'late' });
  await transfers.downloadFile(message, true);
  await JIMStore.removeMessage('u2', 'late');
  await vi.waitFor(() => expect(transfers.isDownloadingMsgId('late')).toBe(false));
  expect(await files.list(JIMFileHelper.getChatFolder('u2'))).toEqual(left);
  await JIMStore.removeMessage('u2', 'again');
  await JIMFileHelper.removeFile('u2', 'late.jpg');
  expect(await files.list(JIMFileHelper.getChatFolder('u2'))).toEqual([]);
});

it('fetches after a new start what did not come before, also where the phone is days ahead', async () => {
  // Sets the chat's clock three days behind the phone's. By the phone's clock `cut` would be 72
  // hours old, more than the 48 hours for which `lost` is given up; by the chat's clock it is new.
  JIMMessageUtils.setTime(Date.now() - 72 * 3600_000);
  onTestFinished(() => JIMMessageUtils.setTime());
  const { downloading, failed, notDownload, success } = JIMMsgStatus;
  const receive = async (msgId: string, msgStatus: number, age = 0) => {
    server.replies[`/im/file/download/${msgId}`] = { body: 'picture' };
    const createTime = JIMMessageUtils.getCreateTime() - age;
    await JIMStore.saveMessage({ msgId, msgStatus, createTime, outgoing: false, from: 'u2', to: 'me', chatType: 2, msgType: 1, extras: { url: msgId, fileName: msgId } } as JIMMessage);
  };
  // What had begun is fetched even after 48 hours, and what failed only while it is recent. `big`
  // was left to the member and is not fetched by itself.
  await receive('begun', downloading, 48 * 3600_000);
  await receive('cut', failed);
  await receive('lost', failed, 48 * 3600_000);
  await receive('big', notDownload);
  await transfers.fetchMissing();
  await vi.waitFor(async () => expect(await Promise.all(['begun', 'cut'].map(statusOf))).toEqual([success, success]));
  expect(await Promise.all(['lost', 'big'].map(statusOf))).toEqual([failed, notDownload]);
});

it('fetches a file once, and keeps no refusal as one', async () => {
  const receive = async (msgId: string, url?: string) => {
    const extras = { url, fileName: JIMFileHelper.getReceivedName(JIMMsgType.IMAGE, url ?? '') };
    const message = { msgId, from: 'u2', to: 'me', chatType: 2, msgType: 1, createTime: 1, extras, chatId: 'u2' };
    await JIMStore.saveMessage(message);
    return { message, path: JIMFileHelper.getChatFilePath('u2', extras.fileName) };
  };
  // The key `1/a` has to be asked for as `1%2Fa`, or its slash would become a part of the address.
  server.replies['/im/file/download/1%2Fa'] = { body: 'picture' };
  // This refusal comes as an ordinary answer with a body, so it must be told from a picture by its
  // content.
  server.replies['/im/file/download/gone'] = { body: { success: false, message: '文件不存在' } };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [good, gone, bare] = [await receive('good', '1/a'), await receive('gone', 'gone'), await receive('bare')];
  // `good` is asked for twice and `bare` has no `url`, so the server sees two requests: one for
  // `good` and one for `gone`.
  await Promise.all([good, good, gone, bare].map(({ message }) => transfers.downloadFile(message)));
  // `bare` was asked for last, so once it has failed the others are through.
  await vi.waitFor(async () => expect(await statusOf('bare')).toBe(JIMMsgStatus.failed));
  expect([await statusOf('good'), await statusOf('gone')]).toEqual([JIMMsgStatus.success, JIMMsgStatus.failed]);
  expect([await files.readText(good.path), await files.exists(gone.path)]).toEqual(['picture', false]);
  expect(server.asked.map(({ headers }) => headers.authorization)).toEqual(['Bearer chat', 'Bearer chat']);

  await JIMFileHelper.removeAllFileWithChatId('u2');
  // Removing a file that is no longer there does nothing, and must not fail.
  await JIMFileHelper.removeFile('u2', 'a.jpg');
  expect(await files.exists(good.path)).toBe(false);
});

it('stops when the member leaves, and begins anew afterwards', async () => {
  const accept = server.replies['/im/file/upload'] as (asked: any) => object;
  server.replies['/im/file/upload'] = (asked) => ({ ...accept(asked), after: 300 });
  server.replies['/im/file/download/slow'] = { body: 'late', after: 300 };
  for (const number of [1, 2]) await sender.send(picture(number), friend);
  const slow = { msgId: 'slow', chatId: 'u2', msgType: 1, extras: { url: 'slow', fileName: 's.jpg' } } as unknown as JIMMessage;
  await transfers.downloadFile(slow, true);
  // One request is the upload of `p1`, the other the download; `p2` still waits in its queue.
  await vi.waitFor(() => expect(server.asked).toHaveLength(2));
  transfers.clear();
  expect(transfers.isDownloadingMsgId('slow')).toBe(false);
  await sender.send(picture(3), friend);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  // Lets the delayed answers of the ended transfers pass, so that one taken by mistake would show
  // below.
  await new Promise((next) => setTimeout(next, 300));
  // An ended upload is no failure: `p1` stays at `sending`, and `p2` has left the queue unsent.
  expect([sent.map(({ msgId }) => msgId), await statusOf('p1')]).toEqual([['p3'], JIMMsgStatus.sending]);
  expect(await files.exists(JIMFileHelper.getChatFilePath('u2', 's.jpg'))).toBe(false);
});

it.each<[string, () => unknown, string[]]>([
  ['deletes its message', () => JIMStore.removeMessage('u2', 'p2'), ['p3']],
  ['makes room for another', () => ((UsUtils.userInfo = { fuserid: 'another' }), transfers.clear()), []],
])('a picture stays here when its sender %s before it is out', async (_, change, others) => {
  const accept = server.replies['/im/file/upload'] as (asked: any) => object;
  server.replies['/im/file/upload'] = (asked) => ({ ...accept(asked), after: 50 });
  await sender.send(picture(2), friend);
  // Not awaited, so the change falls while this picture is still being taken in. Deleting `p2`
  // must not hold it up, but another member must not find it in his chats.
  const next = sender.send(picture(3), friend);
  await change();
  await next;
  await new Promise((pass) => setTimeout(pass, 200));
  await vi.waitFor(() => expect(sent.map(({ msgId }) => msgId)).toEqual(others));
  expect((await stored('u2')).map(({ msgId }) => msgId)).toEqual(others);
});

it('stays in the chats\' own folders, whatever others call their files', () => {
  // Separators become `_`, and a name of dots alone becomes a single `_`. So `..` turns into `_`,
  // and `../../user_info` into one plain file name.
  expect(JIMFileHelper.getChatFilePath('..', '../../user_info')).toBe(`${JIMFileHelper.getDestPath()}/_/.._.._user_info`);
});
