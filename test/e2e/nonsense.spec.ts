import { expect, type Page, type Request, type Route } from '@playwright/test';
import { busySigns, open, server, signIn, test, untilQuiet } from './app';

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

/** The requests that get nonsense: all of the shop's, but not the sign-in at the app's start. */
const asked = /\/data\/query|\/data\/save|\.func\?/;

/** What a request asks for: which rows, or which operation. */
function questionOf(request: Request) {
  const { pathname, searchParams } = new URL(request.url());
  const entity = request.postData()?.match(/\|(\w+)/)?.[1];
  return [pathname.split('/').at(-1), entity ?? searchParams.get('ftype') ?? searchParams.get('viewItemId')].join(' ');
}

/** First all answers are nonsense, then those to one question on each screen of a walk, and at last none. */
class Nonsense {
  readonly broken = new Set(['everything']);
  readonly done = new Set<string>();
  private isScreenSpared = true;

  constructor(readonly body: string) {}

  answer = (route: Route) => {
    const question = questionOf(route.request());
    if (!this.isScreenSpared && !this.done.has(question)) {
      this.broken.add(question);
      this.isScreenSpared = true;
    }
    const isBroken = this.broken.has('everything') || this.broken.has(question);
    return isBroken ? route.fulfill({ contentType: 'application/json', body: this.body }) : route.continue();
  };

  nextScreen() {
    this.isScreenSpared = this.broken.has('everything');
  }

  /** Ends a walk, and answers whether there is another one: a walk in which nothing was broken is the last. */
  nextWalk() {
    const isNext = this.broken.size > 0;
    for (const question of this.broken) this.done.add(question);
    this.broken.clear();
    return isNext;
  }
}

/** Each button is pressed when all is there that was asked for before. Where one does not come, the road ends. */
async function walk(page: Page, [screen, params, ...buttons]: Road, nonsense: Nonsense) {
  nonsense.nextScreen();
  await untilQuiet(page, () => open(page, screen, params));
  for (const name of buttons) {
    const target = page.getByRole('button', { name }).or(page.getByText(name, { exact: true })).filter({ visible: true }).last();
    nonsense.nextScreen();
    if (!nonsense.broken.size) await untilQuiet(page, () => target.click({ timeout: 10_000 }));
    else if (!(await target.isVisible())) return;
    // A message may lie over the button.
    else if (!(await untilQuiet(page, () => target.click({ timeout: 1000 }).then(() => true, () => false)))) return;
  }
}

/** One question that fails does not hide the next. */
const check = expect.configure({ soft: true });

for (const [name, road] of Object.entries(roads)) {
  for (const [kind, reply] of Object.entries(replies)) {
    test(`${name}, answered with ${kind}`, async ({ page }) => {
      test.slow();
      const nonsense = new Nonsense(typeof reply === 'string' ? reply : JSON.stringify(reply));
      await server(page, 'reset');
      // The home page lies beneath every screen. What it asks belongs to the first road.
      const pass = (request: Request) => asked.test(request.url()) && nonsense.done.add(questionOf(request));
      if (name !== shopWindow) page.on('request', pass);
      await signIn(page);
      page.off('request', pass);

      await page.route(asked, nonsense.answer);
      do {
        // 张三's cart: the walk before may have emptied it.
        await server(page, 'row', { table: 'cart_line', key: { owner: 'u1', goods: 'SP1102' }, values: { quantity: 1, ticked: true } });
        await walk(page, road, nonsense);
        const questions = [...nonsense.broken].join(' and ');
        await check.poll(() => busySigns(page), { message: questions, timeout: 15_000 }).toBe(0);
        await check(page.getByText(/类型:|undefined|NaN|\[object/), questions).toHaveCount(0);
        await check.poll(() => page.evaluate(() => document.body.innerText.trim().length), questions).toBeGreaterThan(3);
      } while (nonsense.nextWalk());
    });
  }
}
