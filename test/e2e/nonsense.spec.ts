import { expect, type Page } from '@playwright/test';
import { busySigns, open, server, signIn, test } from './app';

/** What a server in trouble may answer. Whatever it is, people read sentences and find a way on. */
const replies: Record<string, unknown> = {
  nothing: '',
  'a page of HTML': '<html>502 Bad Gateway</html>',
  null: null,
  'a list': [],
  'success alone': { success: true, status: 200 },
  'rows that are none': { success: true, status: 200, dataPack: { rows: 'none' }, outParameter: {} },
  'an empty row': { success: true, status: 200, dataPack: { rows: [null, {}] }, outParameter: { pageNum: 1, pageSize: 20 } },
  'wrong types': {
    success: true, status: 200, fnumber: {}, state: {}, resData: 7, payOrderJsonStr: 7,
    dataPack: { path: 7, rows: [{ Fid: {}, FNUMBER: 7, Fname: [], Fimg: 7, SQ_Fimg: {}, Ftype: 7, Fstate: {}, Fmoney: 'x', lUH2GkSF: 7, WJfwTrSE: null }] },
    outParameter: { pageNum: 'x', pageSize: null },
  },
};

const goods = { push: { customData: { FgoodsId: 'SP1101', FshopId: 'DP000001' } } };

/** Steps of a road. Where a button has not come, the road ends there. */
async function walk(page: Page, screen: string, params: object, ...buttons: string[]) {
  await open(page, screen, params);
  for (const name of buttons) {
    await page.waitForLoadState('networkidle');
    const target = page.getByRole('button', { name }).or(page.getByText(name, { exact: true })).filter({ visible: true }).last();
    if (!(await target.click({ timeout: 2500 }).then(() => true, () => false))) return;
  }
}

const roads: Record<string, (page: Page) => Promise<unknown>> = {
  'the shop window': (page) => walk(page, 'ShouYe', {}, '营养补充'),
  'from the goods to the payment': (page) => walk(page, 'ShangPinXiangQing', goods, '立即购买', '立即购买', '立即支付', '确定'),
  'from the cart to the checkout': (page) => walk(page, 'GouWuChe', {}, '加', '结算'),
  'my addresses': (page) => walk(page, 'WoDeDiZhi', {}, '编辑', '保存并使用'),
};

/** All that the shop asks; the app's start keeps its sign-in. */
const asked = /\/data\/query|\/data\/save|\.func\?/;

test.beforeEach(({ page }) => server(page, 'reset'));

for (const [road, go] of Object.entries(roads)) {
  for (const [kind, body] of Object.entries(replies)) {
    test(`${road}, answered with ${kind}`, async ({ page }) => {
      test.slow();
      await signIn(page);
      // First all answers are broken, then one after the other.
      for (let only = -1, count = 1; only < count; only++) {
        let number = 0;
        await page.route(asked, (route) =>
          only < 0 || number++ === only
            ? route.fulfill({ contentType: 'application/json', body: typeof body === 'string' ? body : JSON.stringify(body) })
            : route.continue(),
        );
        await go(page);
        await page.waitForLoadState('networkidle');
        if (only < 0) count = 8;
        await expect(page.getByText(/类型:|undefined|NaN|\[object/), `request ${only}`).toHaveCount(0);
        await expect.poll(() => page.evaluate(() => document.body.innerText.trim().length), `request ${only}`).toBeGreaterThan(3);
        await expect.poll(() => busySigns(page), { message: `request ${only}`, timeout: 15_000 }).toBe(0);
        await page.unroute(asked);
      }
    });
  }
}
