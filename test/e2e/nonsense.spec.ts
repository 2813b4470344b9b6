import { expect, type Page, type Request, type Route } from '@playwright/test';
import { busySigns, open, server, signIn, test } from './app';

/**
 * What a server in trouble may answer. Whatever it is, people read sentences and find a way on. Answers that are no
 * record at all are the same to every page: the requests' own tests have them.
 */
const replies: Record<string, unknown> = {
  'a page of HTML': '<html>502 Bad Gateway</html>',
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

/** Where a road begins, and the buttons along it. */
type Road = [screen: string, params: object, ...buttons: string[]];

const shopWindow = 'the shop window';
const roads: Record<string, Road> = {
  [shopWindow]: ['ShouYe', {}, '营养补充'],
  'from the goods to the payment': ['ShangPinXiangQing', goods, '立即购买', '立即购买', '立即支付', '确定', '取消'],
  'from the cart to the checkout': ['GouWuChe', {}, '加', '结算'],
  'my addresses': ['WoDeDiZhi', {}, '编辑', '保存并使用'],
};

/** Answers whether the road has been walked to its end. Where a button does not come, it ends there. */
async function walk(page: Page, [screen, params, ...buttons]: Road) {
  await open(page, screen, params);
  await page.waitForLoadState('networkidle');
  for (const name of buttons) {
    const target = page.getByRole('button', { name }).or(page.getByText(name, { exact: true })).filter({ visible: true }).last();
    if (!(await target.click({ timeout: 2500 }).then(() => true, () => false))) return false;
    // What it asks, and what opens.
    await page.waitForTimeout(500);
  }
  return true;
}

/** All that the shop asks; the app's start keeps its sign-in. */
const asked = /\/data\/query|\/data\/save|\.func\?/;

/** Which rows, or which operation. */
function questionOf(request: Request) {
  const { pathname, searchParams } = new URL(request.url());
  const entity = request.postData()?.match(/\|(\w+)/)?.[1];
  return [pathname.split('/').at(-1), entity ?? searchParams.get('ftype') ?? searchParams.get('viewItemId')].join(' ');
}

for (const [name, road] of Object.entries(roads)) {
  for (const [kind, reply] of Object.entries(replies)) {
    test(`${name}, answered with ${kind}`, async ({ page }) => {
      test.slow();
      const body = typeof reply === 'string' ? reply : JSON.stringify(reply);
      const done = new Set<string>();
      // First all answers are broken, then those to one question after the other, and at last none.
      let broken: string | undefined;
      const answer = (route: Route) => {
        const question = questionOf(route.request());
        if (!done.has(question)) broken ??= question;
        const isBroken = broken === 'everything' || broken === question;
        return isBroken ? route.fulfill({ contentType: 'application/json', body }) : route.continue();
      };

      await server(page, 'reset');
      // The home page lies beneath every screen. What it asks belongs to the first road.
      if (name !== shopWindow) page.on('request', (request) => asked.test(request.url()) && done.add(questionOf(request)));
      await signIn(page);
      page.removeAllListeners('request');

      await page.route(asked, answer);
      broken = 'everything';
      while (true) {
        // 张三's cart: the walk before may have emptied it.
        await server(page, 'row', { table: 'cart_line', key: { owner: 'u1', goods: 'SP1102' }, values: { quantity: 1, ticked: true } });
        const isThrough = await walk(page, road);
        if (!broken) return expect(isThrough).toBe(true);
        await expect.poll(() => busySigns(page), { message: broken, timeout: 15_000 }).toBe(0);
        await expect(page.getByText(/类型:|undefined|NaN|\[object/), broken).toHaveCount(0);
        await expect.poll(() => page.evaluate(() => document.body.innerText.trim().length), broken).toBeGreaterThan(3);
        done.add(broken);
        broken = undefined;
      }
    });
  }
}
