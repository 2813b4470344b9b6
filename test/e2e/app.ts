import { spawn } from 'node:child_process';
import { test as base, expect, type Page } from '@playwright/test';

const firstPort = Number(process.env.PORT ?? 8190);

/** Over the whole screen, once after a start of the app. */
export const activityLayer = (page: Page) =>
  page.getByRole('dialog').filter({ has: page.getByRole('button', { name: '活动' }) });

/** Each worker has a server of its own, so that tests side by side do not meet on the same rows. */
export const test = base.extend<object, { address: string }>({
  address: [
    async ({}, use, { parallelIndex }) => {
      const port = String(firstPort + parallelIndex);
      const env = { ...process.env, PORT: port, DATA: ':memory:', TEST: '1' };
      const server = spawn('tsx', ['server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
      await new Promise((ready) => server.stdout.once('data', ready));
      await use(`http://localhost:${port}`);
      server.kill();
    },
    { scope: 'worker', timeout: 60_000 },
  ],
  baseURL: ({ address }, use) => use(address),
  page: async ({ page }, use) => {
    // Whoever is not there for the activity closes it.
    const layer = activityLayer(page);
    const close = () => layer.getByRole('button', { name: '关闭' }).click({ timeout: 1000 });
    // It goes by itself when another page opens.
    await page.addLocatorHandler(layer, () => close().catch(() => {}));
    await use(page);
  },
});

/** A test switch of the server: 'reset', 'reply', 'sms', 'requests', 'move', … */
export async function server(page: Page, name: string, data: object = {}) {
  return (await page.request.post(`/test/${name}`, { data })).json();
}

/** Starts the app, on the screen of that name or with its tabs. */
export const open = (page: Page, screen?: string, params: object = {}) =>
  page.goto(screen ? `/?open=${screen}&params=${encodeURIComponent(JSON.stringify(params))}` : '/');

/** Signs in as a member does, and ends on the tabs. The sign-in outlives a new start of the app. */
export async function signIn(page: Page, phone = '13800138000', password = 'abc123') {
  await open(page, 'DengLu');
  await fillIn(page, { '手机号:': phone, '密    码:': password });
  for (const name of ['自动登录', '已阅读并已同意']) await page.getByRole('checkbox', { name }).click();
  await page.getByRole('button', { name: '密码登录' }).click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await signInKept(page);
}

/** A busy machine takes a moment to write it down. Questions wait for that. */
export async function signInKept(page: Page) {
  await page.waitForFunction('window.app');
  await page.evaluate('app.keptSignIn.auto()');
}

/** Fills fields by their labels. Other screens and tabs may have some of the same name. */
export async function fillIn(page: Page, texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    const field = page.getByLabel(label, { exact: true }).filter({ visible: true });
    // While tabs change there are two for a moment.
    await expect(field).toHaveCount(1);
    await field.fill(text);
  }
}

/** The screens beneath keep their words and buttons: only what can be seen counts. */
export const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });
export const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

const presses = new Map<string, number>();

/** Presses a button at a human pace: two presses within a moment count as one. */
export async function press(page: Page, name: string) {
  const rest = 300 - (Date.now() - (presses.get(name) ?? 0));
  if (rest > 0) await page.waitForTimeout(rest);
  await button(page, name).click();
  presses.set(name, Date.now());
}

/** How many busy signs the member has before his eyes. A list that goes on has one below the screen. */
export const busySigns = (page: Page) =>
  page.evaluate(() => {
    const isBefore = (sign: Element) => {
      const { top, bottom, width } = sign.getBoundingClientRect();
      return width > 0 && top >= 0 && bottom <= innerHeight && sign.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    };
    return [...document.querySelectorAll('[role=progressbar]')].filter(isBefore).length;
  });
