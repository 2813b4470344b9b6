/*
 * Covers what reaches a page from outside: a scanned code, a picture from the device and a message
 * the server sends unasked. The web page of the second test is written here and talks to the app
 * by postMessage in both directions.
 */
import { expect } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { ask, step } from '#/server/modules/flow/flow.fixture';
import { go, open, press, signIn, test, text } from './app';

test('a code that nobody waits for is shown', async ({ page }) => {
  await open(page, 'Scan');
  await page.getByLabel('码的内容').fill('商品编号 SP20240001');
  await page.getByText('确定').click();
  await expect(page.getByText('扫描结果')).toBeVisible();
  await expect(page.getByText('商品编号 SP20240001')).toBeVisible();
});

/** Asks for the pictures of the library and shows the first one it gets. */
const asking = `<!doctype html><meta charset="utf-8"><title>活动报名</title>
<button onclick="ReactNativeWebView.postMessage(JSON.stringify({ method: 'openImageLibrary' }))">上传照片</button>
<button onclick="ReactNativeWebView.postMessage(JSON.stringify({ method: 'close' }))">关闭</button>
<img id="picture" alt="照片">
<script>
  addEventListener('message', ({ data }) => {
    const [{ type, base64 }] = JSON.parse(data).result;
    picture.src = 'data:' + type + ';base64,' + base64;
  });
</script>`;

const dot = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

test('a web page gets a picture from the app, and closes itself', async ({ page, baseURL }) => {
  // The test itself answers for this address, so the page has the server's origin without the
  // server knowing it.
  await page.route(/\/signup\.html/, (route) => route.fulfill({ contentType: 'text/html', body: asking }));
  await open(page);
  await go(page, 'WebExplorer', { uri: `${baseURL}/signup.html` });
  await expect(page.getByRole('heading', { name: '活动报名' })).toBeVisible();

  const web = page.frameLocator('iframe');
  // The chooser can open during the click, so the wait for it comes first.
  const choosing = page.waitForEvent('filechooser');
  await web.getByText('上传照片').click();
  await (await choosing).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: Buffer.from(dot, 'base64') });
  const picture = web.getByAltText('照片');
  // The width is 0 until the picture has been decoded. 1 proves that the file went through the app
  // and back into the page intact.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1);

  await web.getByText('关闭').click();
  await expect(page.locator('iframe')).toBeHidden();
});

test('a page hears what the server says by itself', async ({ page, baseURL }) => {
  await signIn(page);
  await go(page, 'More');
  await press(page, '连接');
  await expect(text(page, '已连接')).toBeVisible();
  // The second member acts without a browser. The page is not touched after 已连接, so the message
  // can only come from the server.
  const other = await new TestClient(baseURL!).signIn('13800138002');
  const { FNUMBER } = await ask(other, { Fname: '竹篮' });
  await step(other, FNUMBER, 'flowOut');
  await expect(text(page, '采购申请：竹篮 × 2')).toBeVisible();
});
