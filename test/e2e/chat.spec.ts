/*
 * Drives the chat pages in a browser against the server: sending, order, reading position, search,
 * groups and broken lines. The other side of a talk is either a second page from `friend` or a
 * line opened with `enter`, which writes without a page. Trouble is made on the server, which can
 * cut, delay or repeat, in the browser, which goes offline or has its socket routed, and in `app`,
 * whose methods are replaced and whose databases are filled directly. The tests then compare what
 * each side shows.
 */
import { readFileSync } from 'node:fs';
import { expect, type Browser, type Locator, type Page, type WebSocketRoute } from '@playwright/test';
import { JIMMsgStatus, JIMMsgType } from '#/framework/jim/packets';
import { TestClient } from '#/server/core/testClient';
import { enter } from '#/server/modules/chat/device.fixture';
import {
  answer, button, choosePictures, enter as enterApp, go, open, press, scrollTo, server, signIn, test, text,
} from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

// One worker runs all tests of this file, since they need a browser with launch options of their own.
test.describe.configure({ mode: 'default' });

/**
 * Permissions are granted beforehand, so that no question of the browser stops a recording or the
 * choice of a place.
 */
const phone = {
  permissions: ['microphone', 'geolocation'],
  geolocation: { latitude: 23.13, longitude: 113.26 },
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'zh-CN',
};

test.use({
  ...phone,
  // Adds to the configured options. Chromium then plays a made-up microphone and agrees to its
  // use, so recordings work on machines without one.
  launchOptions: async ({ launchOptions }, use) =>
    use({ ...launchOptions, args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] }),
});

test.beforeEach(({ page }) => server(page, 'reset'));

const [zhang, li] = [
  { chatId: 'u1', chatName: '张三', isMyFriend: true },
  { chatId: 'u2', chatName: '李四', isMyFriend: true },
];

/** 李四 at his desk, in the talk with 张三. */
async function friend(browser: Browser, baseURL?: string) {
  // A context has a storage of its own, so the two members are signed in side by side. Whoever
  // calls this closes the context.
  const page = await (await browser.newContext({ baseURL, ...phone, hasTouch: false })).newPage();
  await signIn(page, '13800138002');
  await go(page, 'JIMChat', zhang);
  return page;
}

/**
 * A chat that was left may stay hidden in the document, and its field must not be taken for the
 * open one.
 */
const field = (page: Page) => page.getByLabel('输入消息').filter({ visible: true });

async function write(page: Page, ...messages: string[]) {
  for (const message of messages) {
    await field(page).fill(message);
    await press(page, '发送');
  }
}

/** Holds a button until something else has happened. */
async function hold(page: Page, target: Locator, until: () => Promise<unknown>) {
  await target.hover();
  await page.mouse.down();
  // The button is held until something has happened, not for a fixed time, so a recording is as
  // long as the machine needs.
  await until();
  await page.mouse.up();
}

test('two members write, show and tell each other things', async ({ page, browser, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  const other = await friend(browser, baseURL);

  await write(page, '你到了吗？');
  await expect(text(other, '你到了吗？')).toBeVisible();

  // Enter sends, and a sign is one sign, however many characters it has.
  await field(other).fill('到了👨‍👩‍👧');
  await press(other, '表情');
  // One press must remove the whole family, which is several characters joined into one sign: '到了'
  // is left, and 😄 follows it. Cutting off a single character would leave a broken sign in the
  // message.
  await press(other, '删除');
  await press(other, '😄');
  await field(other).press('Enter');
  await expect(text(page, '到了😄')).toBeVisible();
  await press(page, '表情');
  await press(page, '😄');
  await press(page, '😄');
  // Has to empty the field. Two signs go out here, one more is put in and deleted, and nothing may
  // be left.
  await press(page, '发送表情');
  await press(page, '😄');
  await press(page, '删除');
  await expect(field(page)).toHaveValue('');

  await press(page, '更多');
  await choosePictures(page, press(page, '图片'), 'SP1101-1', 'SP1102-1');
  await expect(button(other, '图片')).toHaveCount(2);

  await press(other, '语音');
  // A slow machine begins to record later, and holds the button for longer.
  await hold(other, text(other, '按住 说话'), () => expect(text(other, /^[1-9]\d*s$/)).toBeVisible());
  await expect(button(page, /^语音，\d+秒$/)).toBeVisible();

  await press(page, '位置');
  await press(page, '发送');
  await expect(button(other, /^越秀公园/)).toBeVisible();
  await other.context().close();
});

test('after a start the first chat shows its pictures and plays its recordings', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  await press(page, '更多');
  await choosePictures(page, press(page, '图片'), 'SP1101-1');
  await press(page, '语音');
  await hold(page, text(page, '按住 说话'), () => expect(text(page, /^[1-9]\d*s$/)).toBeVisible());
  await expect(button(page, /^语音，\d+秒$/)).toBeVisible();
  // No progress bar means that everything has been sent. A reload before that would break off the
  // uploads.
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);

  await page.reload();
  await go(page, 'JIMChat', li);
  // An image has the width 0 until it has been loaded and decoded, so this tells a picture from
  // its empty frame.
  const width = () => button(page, '图片').locator('img').evaluate((picture: HTMLImageElement) => picture.naturalWidth);
  await expect.poll(width).toBeGreaterThan(0);
  await press(page, /^语音，\d+秒$/);
  // Time for a failure to show itself; the check for its absence would pass at once.
  await page.waitForTimeout(300);
  await expect(text(page, '播放失败')).toHaveCount(0);
});

test('what both write while the line is cut arrives once, and in one order', async ({ page, browser, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  const other = await friend(browser, baseURL);
  await write(page, '甲1');
  await expect(text(other, '甲1')).toBeVisible();

  for (const phone of [page, other]) await phone.context().setOffline(true);
  // Offline, the phones cannot open new lines, and this cuts the ones that stand. Both are needed,
  // or messages could still pass.
  await server(page, 'chat', { cut: true });
  await write(page, '甲2', '甲3');
  await write(other, '乙1');
  await write(page, '甲4');
  await write(other, '乙2');
  // Nothing got through: of 甲1 to 甲4 the other phone has the first alone.
  await expect(text(other, /^甲\d$/)).toHaveCount(1);
  for (const phone of [page, other]) await phone.context().setOffline(false);
  // Even when the server repeats itself, each message must stand in the lists once.
  await server(page, 'chat', { repeat: 2 });

  for (const phone of [page, other]) {
    await expect(text(phone, /^甲\d$/)).toHaveText(['甲1', '甲2', '甲3', '甲4']);
    await expect(text(phone, /^乙\d$/)).toHaveText(['乙1', '乙2']);
    await expect(button(phone, '重新发送')).toHaveCount(0);
  }
  // How the two writers' messages fall between each other is left open, but both phones must show
  // the same order.
  await expect(text(page, /^[甲乙]\d$/)).toHaveText(await text(other, /^[甲乙]\d$/).allTextContents());
  await other.context().close();
});

test('question and answer keep their order, though one clock is late and one line slow', async ({ page, browser, baseURL }) => {
  await page.addInitScript(() => {
    // Kept before it is replaced, as the new function would otherwise call itself without end.
    const { now } = Date;
    Date.now = () => now() - 5000;
  });
  const held: (() => void)[] = [];
  // Set up before the sign-in, since lines that are open already are not caught.
  await page.routeWebSocket(/im\/socket/, (line) => {
    const server = line.connectToServer();
    // Packets with 甲3 are put aside and the others passed on. What comes from the server needs no
    // handler, for Playwright forwards it by itself.
    line.onMessage((packet) => (String(packet).includes('甲3') ? held.push(() => server.send(packet)) : server.send(packet)));
  });
  await signIn(page);
  await go(page, 'JIMChat', li);
  const other = await friend(browser, baseURL);
  const said = (phone: Page) => text(phone, /^[甲乙]\d$/);

  await write(other, '乙1');
  // This phone's clock is 5 s late. Sorted by the phones' own times, 甲1 and 甲2 would land above
  // the 乙1 they answer.
  await expect(said(page)).toHaveText(['乙1']);
  await write(page, '甲1', '甲2', '甲3');
  await expect(said(other)).toHaveText(['乙1', '甲1', '甲2']);
  await write(other, '乙2');
  // A message on its way stands below all that have arrived.
  await expect(said(page)).toHaveText(['乙1', '甲1', '甲2', '乙2', '甲3']);
  // 甲3 reaches the server after 乙2 and so stands below it on both phones, though it was written
  // earlier.
  held.forEach((send) => send());
  for (const phone of [other, page]) await expect(said(phone)).toHaveText(['乙1', '甲1', '甲2', '乙2', '甲3']);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  await other.context().close();
});

test('what the phone cannot store comes back into the field, before what was typed meanwhile', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  await page.evaluate(() => {
    // Storing now hangs until the test calls `runOut`, and then reports 'failed'. That leaves time
    // to type something else in between.
    app.JIMStore.saveMessage = () => new Promise((done) => Object.assign(window, { runOut: () => done('failed') }));
  });
  await write(page, '周六见');
  await field(page).pressSequentially('带上茶');
  await page.evaluate('runOut()');
  await expect(text(page, '手机存储空间不足，消息未发送')).toBeVisible();
  // The unsent text comes first, then a line break, then what was typed meanwhile.
  await expect(field(page)).toHaveValue('周六见\n带上茶');
  // The cursor must have stayed at the end, or the sign would land in the middle.
  await field(page).pressSequentially('！');
  await expect(field(page)).toHaveValue('周六见\n带上茶！');
});

test('a text whose answer is lost, since the app starts anew, is there once for both', async ({ page, browser, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  const other = await friend(browser, baseURL);
  // Answers to 张三 come after a minute, later than this test looks. His text reaches 李四, but his
  // own phone does not learn of it before the reload.
  await server(page, 'chat', { member: 'u1', delay: 60_000 });
  await write(page, '甲1');
  await expect(text(other, '甲1')).toBeVisible();
  await write(other, '乙1');
  await page.reload();
  await go(page, 'JIMChat', li);
  for (const phone of [page, other]) await expect(text(phone, /^[甲乙]1$/)).toHaveText(['甲1', '乙1']);
  // The new start must find out that the text had arrived: it is neither still on its way nor
  // offered for sending again.
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  await expect(button(page, '重新发送')).toHaveCount(0);
  await other.context().close();
});

test('two tabs of a browser hear what comes, and one still does when the other has gone', async ({ page, context, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  const second = await context.newPage();
  await open(second);
  await go(second, 'JIMChat', li);
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  await friend.write({ to: 'u1', content: '乙1' });
  for (const tab of [page, second]) await expect(text(tab, '乙1')).toBeVisible();
  await write(second, '甲1');
  await expect(text(page, '甲1')).toBeVisible();

  // So large a file does not come by itself. But it is in the browser already.
  const picture = readFileSync('server/sample/pictures/goods/SP1101-1.webp');
  // Zeros behind the picture make the file 2.5 MB larger, while the image at its beginning can
  // still be read.
  const large = { name: 'large.webp', mimeType: 'image/webp', buffer: Buffer.concat([picture, Buffer.alloc(2_500_000)]) };
  await press(second, '更多');
  const [chooser] = await Promise.all([second.waitForEvent('filechooser'), press(second, '图片')]);
  await chooser.setFiles(large);
  // The pattern fits both states of the button, so a failure names the state that was found.
  await expect(button(page, /^图片|下载$/)).toHaveAccessibleName('图片');
  // The tab that is left must hear 乙2 without any help from the closed one.
  await second.close();
  await friend.write({ to: 'u1', content: '乙2' });
  await expect(text(page, /^[甲乙]\d$/)).toHaveText(['乙1', '甲1', '乙2']);
  friend.close();
});

test('what comes while the browser cannot open its database waits for the next start', async ({ page, baseURL }) => {
  await signIn(page);
  // Works from the next load on, so the sign-in above still had its databases.
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype;
    IDBFactory.prototype.open = function (name, ...rest) {
      // Only the chat documents fail, and only until the mark is set. sessionStorage outlasts a
      // reload, so the database stays mended until the end of the test.
      if (name.startsWith('documents/') && !sessionStorage.isMended) throw new Error('no database');
      return open.call(this, name, ...rest);
    };
  });
  await page.reload();
  await go(page, 'JIMChat', li);
  await expect(text(page, '聊天记录读取失败，请稍后再试')).toBeVisible();
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  await friend.write({ to: 'u1', content: '乙1' });
  friend.close();
  // Lets the message reach the page while it still cannot be stored.
  await page.waitForTimeout(500);
  await go(page, 'JIMChatRecent');
  await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
  // Mended without a reload: 刷新 alone must bring the list back.
  await page.evaluate(() => (sessionStorage.isMended = 'yes'));
  await press(page, '刷新');
  await expect(button(page, /李四/)).toBeVisible();
  // The message could not be stored when it came, so it must be delivered again at this start.
  await page.reload();
  await go(page, 'JIMChat', li);
  await expect(text(page, '乙1')).toBeVisible();
});

/** Stores `count` messages on the phone: of 李四, or the member's `own` ones from one of them to another. */
const store = (page: Page, count: number, own = [0, 0], chatId = 'u2') =>
  page.evaluate(async ([count, [from, to], chatId]) => {
    // `own` includes its first number and leaves out its last: [1, 150] makes 1 to 149 the
    // member's own, [0, 0] none. The messages lie 30 s apart and end with the present. Their
    // lengths change with the remainder by 9, so the lines differ in height and a list cannot get
    // by with one measure.
    const message = (index: number) => ({
      _id: `m${index}`, msgId: `m${index}`, chatId, chatType: 2, msgType: 0, msgStatus: 1, from: 'u2', to: 'u1',
      outgoing: index >= from && index < to,
      createTime: Date.now() - (count - index) * 30_000, content: `第${index}条${'，说来话长'.repeat(index % 9)}`,
    });
    // Counting starts at 1, so messages[4999] is the one that says 第5000条.
    const messages = Array.from({ length: count }, (_, index) => message(index + 1));
    // Goes straight into the database of u1, past the chat's own methods, so 张三 must be signed in
    // and the app started. A chat has to be opened afterwards to show them.
    await new Promise((done) => new app.Mongodb('chat_u1').insert(messages, done));
    return messages;
  }, [count, own, chatId] as const);

// The two cases mirror each other: below 150 the messages are the member's own in the first and
// the other's in the second, and from 150 on it is the reverse. Scrolling up therefore crosses a
// change of writer, and the first message beyond it must not count as a new one.
for (const [whose, own] of [['own', [1, 150]], ['others', [150, 201]]] as const)
  test(`older messages are no news when the first ${whose} among them come`, async ({ page }) => {
    await signIn(page);
    await store(page, 200, [...own], 'f5');
    await go(page, 'JIMChat', { chatId: 'f5', chatName: '好友' });
    // 条 closes the number, so 13 does not find 第130条.
    const message = (number: number) => page.getByText(new RegExp(`^第${number}条`)).filter({ visible: true });
    await expect(message(200)).toBeInViewport();
    await page.mouse.move(195, 400);
    for (let further = 0; further < 4; further++) {
      await page.mouse.wheel(0, -1500);
      await page.waitForTimeout(300);
      // The button is there while the reader is away from the end. Had the list jumped down, it
      // would be gone.
      await expect(button(page, '回到最新消息')).toBeVisible();
    }
    await expect(message(130)).toBeInViewport();
  });

test('whoever reads above stays there when his last messages are answered or fail', async ({ page }) => {
  await signIn(page);
  await store(page, 100, [1, 101], 'f5');
  // Changes a stored message through the framework, as an answer of the server would, but at a
  // moment the test chooses.
  const become = (id: string, msgStatus: number, time = {}) =>
    page.evaluate(([id, fields]) => app.JIMStore.updateMessageExtras(id, fields, {}), [id, { msgStatus, ...time }] as const);
  const { sending, success, failed } = JIMMsgStatus;
  for (const id of ['m95', 'm100']) await become(id, sending);
  await go(page, 'JIMChat', { chatId: 'f5', chatName: '好友' });
  // The older of the two unsent messages is near the end, so it is in view as the chat opens.
  await expect(text(page, /^第95条/)).toBeInViewport();
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -1200);
  const away = button(page, '回到最新消息');
  await expect(away).toBeVisible();
  // The text has its answer before the picture above it, which then fails.
  await become('m100', success, { createTime: Date.now() });
  await page.waitForTimeout(300);
  await become('m95', failed);
  // A jump to the end would happen within this time; without the wait the next check could pass
  // before it.
  await page.waitForTimeout(500);
  await expect(away).toBeVisible();
});

test('a long talk opens at its end or where it was searched, and nobody is torn away from what he reads', async ({ page, baseURL }) => {
  await signIn(page);
  const messages = await store(page, 10_000);
  const message = (number: number) => page.getByText(new RegExp(`^第${number}条`)).filter({ visible: true });
  await go(page, 'JIMChat', li);
  await expect(message(10_000)).toBeInViewport();

  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -1200);
  await expect(message(10_000)).not.toBeInViewport();
  await expect(message(9985)).toBeInViewport();
  // The place of a line that is being read. New messages may change the list below, but not move
  // this line by a visible amount.
  const { y } = (await message(9985).boundingBox())!;
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  const now = Date.now();
  // The times are given, one millisecond apart, so the order of the two is certain.
  await friend.write({ to: 'u1', content: '在吗？', createTime: now });
  await friend.write({ to: 'u1', content: '我到了', createTime: now + 1 });
  await expect(button(page, '2条新消息')).toBeVisible();
  // To 0 decimals, which means less than half a pixel of difference.
  expect((await message(9985).boundingBox())!.y).toBeCloseTo(y, 0);
  await press(page, '2条新消息');
  await expect(text(page, '我到了')).toBeInViewport();

  // Opened from a search: the chat starts around message 5000, far from its end.
  await go(page, 'JIMChat', { ...li, message: messages[4999] });
  await expect(message(5000)).toBeInViewport();
  // What comes in that moment does not push it away.
  for (const content of '一二三四五六七八') await friend.write({ to: 'u1', content });
  await expect(button(page, '8条新消息')).toBeVisible();
  await expect(message(5000)).toBeInViewport();
  // The lines after the found one must be there as well, not the found one alone.
  await expect(message(5003)).toBeInViewport();
  friend.close();

  await go(page, 'JIMChat', { ...li, message: messages[2999] });
  await expect(message(3000)).toBeInViewport();
  // Goes away from the found message by 2000 pixels in small steps. The chat must not pull the
  // reader back to it.
  for (let further = 0; further < 4; further++) {
    await page.mouse.wheel(0, -500);
    await page.waitForTimeout(100);
  }
  await expect(message(3000)).not.toBeInViewport();
});

test('a search begins when the typing ends, and shows the latest of a long talk', async ({ page }) => {
  await signIn(page);
  await store(page, 300);
  await go(page, 'JIMChatSetting', { ...li, chatType: 2 });
  await press(page, '查找聊天内容');
  const searched = await page.getByRole('dialog').getByPlaceholder('搜索').evaluate(async (field) => {
    const texts: string[] = [];
    // Every search in the database passes through `find`. The wrapper notes the text that is
    // looked for and then does the usual work.
    const { find } = app.Mongodb.prototype;
    app.Mongodb.prototype.find = function (condition: any, ...rest: unknown[]) {
      if (condition.content) texts.push(condition.content.$regex.source);
      return find.call(this, condition, ...rest);
    };
    // React watches the value of its fields through a setter on the element. A plain assignment
    // would look like no change, and the input event would be ignored; the browser's own setter
    // avoids that.
    const type = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!;
    for (const text of ['说', '说来', '说来话长']) {
      type.call(field, text);
      field.dispatchEvent(new Event('input', { bubbles: true }));
      // Shorter than the pause that counts as the end of typing, so the three texts are one input.
      await new Promise((done) => setTimeout(done, 20));
    }
    while (!texts.length) await new Promise((done) => setTimeout(done, 20));
    return texts;
  });
  // One search, for the finished text, and none for the two beginnings.
  expect(searched).toEqual(['说来话长']);
  await expect(page.getByRole('dialog').getByText(/^第299条/)).toBeVisible();
  // The words are in 267 of the 300 messages, since the 33 whose number divides by 9 go without
  // them. That is more than the 200 shown, so the notice must appear.
  await scrollTo(page, '仅显示最近200条');
});

test('what is written in the open chat has been read; elsewhere it waits', async ({ page, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChatRecent');
  const chats = page.getByRole('button', { name: /李四|陈静/ }).filter({ visible: true });
  // The 3 before the name counts what is unread.
  await expect(chats).toHaveText(/3李四/);
  await go(page, 'JIMChat', li);
  const friends = await Promise.all(['13800138002', '13800138005'].map(async (number) => enter(await new TestClient(baseURL!).signIn(number))));
  for (const friend of friends) expect(await friend.write({ to: 'u1', content: '在吗？', extras: {} })).toBe(10000);
  // Two friends wrote the same words, but this chat may show 李四's alone.
  await expect(text(page, '在吗？')).toHaveCount(1);

  // A press this long opens the menu of the message.
  await hold(page, text(page, '在吗？'), () => page.waitForTimeout(700));
  await press(page, page.getByRole('menuitem', { name: '删除' }));
  await answer(page, '确定');
  await expect(text(page, '在吗？')).toHaveCount(0);
  await press(page, '返回');
  // 陈静 wrote into a chat that was not open, so hers counts 1 and stands first. 李四 has no number
  // any more, and since his message was deleted, the one before it is shown.
  await expect(chats).toHaveText([/1陈静.*在吗？/, /^\D*李四.*上次借你的保温杯/]);
  for (const friend of friends) friend.close();
});

test('a chat that is opened for somebody else is his from then on', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChat', li);
  await field(page).fill('还没写完');
  await go(page, 'JIMChat', { chatId: 'f1', chatName: '安宁', isMyFriend: true });
  await expect(page.getByRole('heading', { name: '安宁' })).toBeVisible();
  // The draft belongs to 李四 and must not appear in the next chat. It waits for him until his chat
  // is opened again.
  await expect(field(page)).toHaveValue('');
  await write(page, '薄荷还好吗？');
  await go(page, 'JIMChat', li);
  await expect(field(page)).toHaveValue('还没写完');
  await expect(text(page, '薄荷还好吗？')).toHaveCount(0);

  await go(page, 'JIMChat', { chatId: 'u9', chatName: '陌生人' });
  // He is no friend of the member, so agreeing to the question leads out of the chat.
  await answer(page, '确定');
  await expect(page.getByRole('heading', { name: '陌生人' })).toHaveCount(0);
});

test('a guest signs in where he is, and finds what was said', async ({ page }) => {
  // The opener of this talk does not know whether the two are friends.
  await open(page);
  // The undefined has to follow `li`, whose true it replaces.
  await go(page, 'JIMChat', { ...li, isMyFriend: undefined });
  await press(page, '登录');
  await enterApp(page);
  // The chat must load by itself after the sign-in, without being opened again.
  await expect(text(page, '礼品卡收到了吗？')).toBeVisible();
  await expect(field(page)).toBeVisible();
});

test('no message tells a stranger\'s server where its reader is', async ({ page, baseURL }) => {
  const strangers: string[] = [];
  // Notes each address that would have gone out, and stops it.
  await page.route(/elsewhere/, (route) => (strangers.push(route.request().url()), route.abort()));
  const file = (name: string) => ({ url: `https://elsewhere/${name}`, uri: `https://elsewhere/${name}`, fileName: name, fileSize: 10 });
  const webPage = { title: '春茶', webpageUrl: 'https://elsewhere/', thumbImageUrl: 'https://elsewhere/tea.png' };
  // The writer's own photo leads elsewhere too, so the chat must also refuse it beside the
  // messages.
  await server(page, 'row', { table: 'member', key: 'u2', values: { photo: 'me.png;1;https://elsewhere/me.png;image/png;' } });
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  await friend.write({ to: 'u1', msgType: 14, content: JSON.stringify(webPage) });
  for (const [msgType, name] of [[1, 'a.jpg'], [2, 'a.mp4'], [3, 'b.mp4']] as const) await friend.write({ to: 'u1', msgType, extras: file(name) });
  friend.close();
  await signIn(page);
  await go(page, 'JIMChat', li);
  await expect(text(page, '春茶')).toBeVisible();
  // Picture, video and file are offered for download and not fetched by themselves.
  await expect(button(page, '下载')).toHaveCount(3);
  // Compared by host, since the pattern above also fits an address of the own server that merely
  // carries the word.
  expect(strangers.filter((address) => new URL(address).hostname === 'elsewhere')).toEqual([]);
});

/** A message of each kind, whose fields hold what nobody expects there. */
const oddMessages = Object.values(JIMMsgType).map((msgType) => {
  // Each of these fields gets an object whose toString is no function. Putting it into a text
  // throws, so code that trusts a field's type fails here. One message is made for every kind in
  // JIMMsgType.
  const names = 'duration width height fileName url name address content title description thumbImageUrl webpageUrl'.split(' ');
  const odd = Object.fromEntries(names.map((name) => [name, { toString: 1 }]));
  const content = msgType === JIMMsgType.WEBPAGE ? JSON.stringify({ ...odd, scene: '有点怪' }) : '有点怪';
  return { msgId: `odd${msgType}`, from: 'u2', to: 'u1', chatType: 2, msgType, content, extras: odd, createTime: Date.now() + msgType };
});

for (const isKnown of [false, true])
  test(`no odd message that ${isKnown ? 'the phone has from before' : 'arrives'} closes a chat, the list of chats or a search`, async ({ page }) => {
    let line: WebSocketRoute;
    // Keeps the line at hand while it stays joined to the server, so the test can put packets of
    // its own into it.
    await page.routeWebSocket(/im\/socket/, (opened) => void (line = opened).connectToServer());
    await signIn(page);
    await go(page, 'JIMChatRecent');
    await expect(button(page, /3\s*李四/)).toBeVisible();
    // Messages from before are written into the databases and read by a new start; the others come
    // in over the line, like any news. Both ways must cope with them.
    if (isKnown) {
      await page.evaluate(async (messages) => {
        const change = (name: string, step: string, ...what: unknown[]) =>
          new Promise((done) => new app.Mongodb(name)[step](...what, done));
        const stored = messages.map((message) => ({ ...message, _id: message.msgId, chatId: 'u2', msgStatus: 1, outgoing: false }));
        // The chat gets the messages themselves, and its entry in the list of chats a content that
        // cannot be shown as text.
        await change('chat_u1', 'insert', stored);
        await change('chat_recent_u1', 'update', { _id: 'u2' }, { msgType: 2, content: { toString: 1 } }, 'set', {});
      }, oddMessages);
      await page.reload();
      await go(page, 'JIMChatRecent');
    } else for (const data of [undefined, ...oddMessages]) line!.send(JSON.stringify({ command: data ? 11 : 23, data }));
    // The entry that was stored has to fall back to the general [消息], while the last arrival, a
    // web page with an unusable title, becomes [网页]未知.
    await expect(button(page, isKnown ? /李四.*\[消息\]/ : /李四.*\[网页\]未知/)).toBeVisible();

    await press(page, '搜索');
    const search = page.getByRole('dialog');
    await search.getByPlaceholder('搜索').fill('有点怪');
    await press(page, search.getByRole('button', { name: '相关聊天记录' }));
    await press(page, search.getByRole('button', { name: '[网页]未知' }));
    await expect(text(page, '有点怪').first()).toBeVisible();
  });

test('a place whose name ends in half an emoji can be passed on', async ({ page }) => {
  await signIn(page);
  // The first half of a surrogate pair without its second. encodeURIComponent throws on it, so
  // such a name must be mended or carried in another way.
  await go(page, 'JIMLocation', { name: '公园\ud83d', latitude: 23, longitude: 113 });
  await press(page, '更多');
  await press(page, '转发给朋友');
  await expect(button(page, '李四')).toBeVisible();
});

test('a short tap on the voice button leaves the microphone off', async ({ page }) => {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    // Bound, because getUserMedia fails when it is called without its object.
    const ask = mediaDevices.getUserMedia.bind(mediaDevices);
    const given: MediaStream[] = [];
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await ask(wanted);
      given.push(stream);
      return stream;
    };
    // A track is 'live' while the microphone is on, and 'ended' once it has been stopped.
    Object.assign(window, { microphones: () => given.map((stream) => stream.getTracks()[0]!.readyState) });
  });
  await signIn(page);
  await go(page, 'JIMChat', li);
  await press(page, '语音');
  // Both events are sent in one go, so the button is released before the microphone has been
  // granted. A recording must not begin when it arrives afterwards.
  await text(page, '按住 说话').evaluate((button) => {
    for (const type of ['mousedown', 'mouseup']) button.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  });
  await answer(page, '确定');
  // It was granted once and has been stopped again.
  expect(await page.evaluate('microphones()')).toEqual(['ended']);
});

test('a group can be written to before there is a line, and when it comes without an answer', async ({ page }) => {
  await signIn(page);
  const lines: WebSocketRoute[] = [];
  let isThere = false;
  // push returns the new length, which is never 0, so `isThere` alone decides. Until it is true,
  // lines open for the page but lead nowhere.
  await page.routeWebSocket(/im\/socket/, (line) => void (lines.push(line) && isThere && line.connectToServer()));
  await open(page);
  await go(page, 'JIMGroupChat', { chatId: '7', chatName: '康友群' });
  await expect(text(page, '康友群(3)')).toBeVisible();
  await field(page).fill('还没写完');
  await server(page, 'reply', { path: '/im/group/load', status: 502, times: 9 });
  // Waiting starts before the line is closed, so the request that follows the new line is not
  // missed.
  const asked = page.waitForResponse(/im\/group\/load/);
  isThere = true;
  // `isThere` is true by now, so closing the dead line makes the app open one that reaches the
  // server. The group is then loaded again, and that fails.
  await lines.at(-1)!.close();
  await (await asked).finished();
  await expect(text(page, '看到了回个话，要不要一起拼团')).toBeVisible();
  // The failed load may take neither the messages nor the draft away.
  await expect(field(page)).toHaveValue('还没写完');
});

test('whose sign-in has ended while the line was cut is led to sign in', async ({ page, baseURL }) => {
  await signIn(page);
  await go(page, 'JIMChatRecent');
  await expect(button(page, /李四/)).toBeVisible();
  // Read while the page is signed in, so that another client can end this very sign-in.
  const token = await page.evaluate<string>('app.UsUtils.lgToken');
  await page.context().setOffline(true);
  await server(page, 'chat', { cut: true });
  await expect(button(page, '重连')).toBeVisible();
  // The page is offline and hears nothing of this. It learns of it when it connects again, and
  // must then offer 登录 instead of trying on.
  await new TestClient(baseURL!, token).post('/login/sso-logout', { token });
  await page.context().setOffline(false);
  await press(page, '登录');
  await enterApp(page);
  await expect(button(page, /李四/)).toBeVisible();
  // The notice about the line has to go once the new sign-in is connected.
  await expect(button(page, /重连|登录/)).toHaveCount(0);
});

test('whoever is taken out of a group reads on, and writes again once he is back', async ({ page, baseURL }) => {
  await signIn(page, '13800138002');
  await go(page, 'JIMGroupList');
  await press(page, '康友群');
  await field(page).fill('还没写完');
  const owner = await new TestClient(baseURL!).signIn('13800138000');
  // The owner acts without a page, so this page hears of the change over its line alone.
  const change = (step: string) => owner.post(`/im/group/${step}`, { groupId: 7, members: ['u2'] });
  await change('kickMember');
  // The field goes, but the group stays open with its messages and the notice.
  await expect(field(page)).toHaveCount(0);
  await expect(text(page, '你被"张三"移出群聊')).toBeVisible();
  await change('addMember');
  // The draft must have been kept while there was no field to show it.
  await expect(field(page)).toHaveValue('还没写完');
});
