import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { test as base, expect, type APIRequestContext, type Locator, type Page, type Request } from '@playwright/test';

/** The framework, as the app gives it to tests. */
declare const app: any;

interface Local {
  /** Whether an activity lays itself over the tabs, once after each start of the app. */
  showsActivity: boolean;
  address: string;
}

/** Each worker has a server of its own, so that tests side by side do not meet on the same rows. */
export const test = base.extend<object, Local>({
  showsActivity: [false, { scope: 'worker', option: true }],
  address: [
    async ({ showsActivity, playwright }, use) => {
      // Any port that is free: the server says which.
      const env = { ...process.env, PORT: '0', DATA: ':memory:', TEST: '1', TZ: 'UTC' };
      const local = spawn('tsx', ['server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
      const [greeting] = await once(local.stdout, 'data');
      const [address] = /http:\S+/.exec(greeting)!;
      if (!showsActivity) {
        const request = await playwright.request.newContext({ baseURL: address });
        const without = { table: 'activity', key: { is_popup: 1 }, values: { is_popup: 0 }, lasts: true };
        expect(await server({ request }, 'row', without)).toMatchObject({ success: true });
        await request.dispose();
      }
      await use(address);
      local.kill();
    },
    { scope: 'worker', timeout: 60_000 },
  ],
  baseURL: ({ address }, use) => use(address),
});

/** A test switch of the server: 'reset', 'reply', 'sms', 'requests', 'move', … */
export async function server({ request }: { request: APIRequestContext }, name: string, data: object = {}) {
  return (await request.post(`/test/${name}`, { data })).json();
}

/** Has the back office decide about a record. */
export const judge = async (page: Page, table: string, key: unknown, to: string, note?: string) =>
  expect(await server(page, 'move', { table, key, to, note })).toMatchObject({ success: true });

/** Starts the app, on the screen of that name or with its tabs. The screen learns what a link may say. */
export const open = (page: Page, screen?: string, params: object = {}) =>
  page.goto(screen ? `/?open=${screen}&params=${encodeURIComponent(JSON.stringify(params))}` : '/');

/** Opens a page in the running app, as other pages do: by its name, its view path or its route name, with any parameters. */
export async function go(page: Page, target: string, params: object = {}) {
  await page.waitForFunction('window.app');
  await page.evaluate(([target, params]) => app.navigate(app.routeNameOf(target), params), [target, params] as const);
}

/** Takes a step, and waits until all requests are answered and no new one has come for a moment. */
export async function untilQuiet<Result>(page: Page, step: () => Promise<Result>) {
  const underWay = new Set<Request>();
  let news = 0;
  const begin = (request: Request) => (underWay.add(request), news++);
  const end = (request: Request) => (underWay.delete(request), news++);
  page.on('request', begin).on('requestfinished', end).on('requestfailed', end);
  const result = await step();
  for (let quiet = 0; quiet < 4; quiet++) {
    const known = news;
    // The page itself tells when the moment is over: on a busy machine it takes longer to send the next request.
    await page.evaluate(() => new Promise((done) => setTimeout(() => requestIdleCallback(done, { timeout: 200 }), 50)));
    if (underWay.size || news > known) quiet = -1;
  }
  page.off('request', begin).off('requestfinished', end).off('requestfailed', end);
  return result;
}

/** Signs in as a member does, and ends on the tabs. The sign-in outlives a new start of the app. */
export async function signIn(page: Page, phone = '13800138000', password = 'abc123') {
  await open(page, 'DengLu');
  // The form remembers the last choice.
  await page.getByRole('checkbox', { name: '自动登录' }).check();
  await enter(page, phone, password);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await signInKept(page);
}

/** Signs in where the app asks for it. */
export async function enter(page: Page, phone = '13800138000', password = 'abc123') {
  await fillIn(page, { '手机号:': phone, '密    码:': password });
  await page.getByRole('checkbox', { name: '已阅读并已同意' }).filter({ visible: true }).check();
  await press(page, '密码登录');
}

/** Waits until the sign-in is stored, which takes a moment on a busy machine: reading it back waits for that. */
export async function signInKept(page: Page) {
  await page.waitForFunction('window.app');
  await page.evaluate('app.keptSignIn.auto()');
}

/** Fills fields by their labels. Other screens and tabs may have some of the same name. */
export async function fillIn(page: Page, texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    const field = page.getByLabel(label, { exact: true }).filter({ visible: true });
    // While tabs change there are two such fields for a moment.
    await expect(field).toHaveCount(1);
    await field.fill(text);
  }
}

/** The screens beneath keep their words and buttons: only what can be seen counts. */
export const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).filter({ visible: true });

let lastPress = 0;

/**
 * Presses a button, by its name or wherever it is, at a human pace: two presses within a moment count as one, in a list
 * wherever they fall. Impatient people press `2` times at once.
 */
export async function press(page: Page, target: string | RegExp | Locator, clickCount = 1) {
  const rest = 300 - (Date.now() - lastPress);
  if (rest > 0) await page.waitForTimeout(rest);
  const pressed = typeof target === 'string' || target instanceof RegExp ? button(page, target) : target;
  await pressed.click({ clickCount });
  lastPress = Date.now();
}

/** Chooses pictures of the sample goods wherever the press asks for some. */
export async function choosePictures(page: Page, press: Promise<void>, ...names: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press]);
  await chooser.setFiles(names.map((name) => `server/sample/pictures/goods/${name}.webp`));
}

/** Scrolls down until the words can be seen. */
export const scrollTo = (page: Page, words: string | RegExp) =>
  expect(async () => {
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 3000);
    await expect(text(page, words)).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50], timeout: 60_000 });

/** Pulls the page down until that holds: what has just opened misses the first pull. */
export const pullUntil = (page: Page, holds: () => Promise<unknown>) =>
  expect(async () => {
    await page.mouse.move(195, 300);
    await page.mouse.down();
    await page.mouse.move(195, 520, { steps: 8 });
    await page.mouse.up();
    await holds();
  }).toPass();

/** Answers the app's question. The one before it may still be fading. */
export const answer = (page: Page, words: string) =>
  page.getByRole('alertdialog').last().getByText(words, { exact: true }).click();
export const confirm = (page: Page) => answer(page, '确定');

/** What comes of an online payment: 确认支付, 支付失败, 已付款，结果待定 or 取消. */
export const provider = (page: Page, outcome: string) => page.getByRole('dialog').getByRole('button', { name: outcome }).click();

/** Loses answers of the server: it does what it is asked, and the app never hears of it. */
export const loseAnswers = (page: Page, asked: RegExp, times = 1) =>
  page.route(asked, async (route) => {
    await route.fetch();
    await route.abort();
  }, { times });

/** How many busy signs are on screen. A list with more rows has another one below it. */
export const busySigns = (page: Page) =>
  page.evaluate(() => {
    const isBefore = (sign: Element) => {
      const { top, bottom, width } = sign.getBoundingClientRect();
      return width > 0 && top >= 0 && bottom <= innerHeight && sign.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    };
    return [...document.querySelectorAll('[role=progressbar]')].filter(isBefore).length;
  });
