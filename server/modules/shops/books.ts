import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { memberOf } from '#/server/core/sessions';
import { escapeHtml, grown, webPage } from '#/server/core/webPage';
import { hasOpened, soldLines } from '#/server/modules/shops/shopOrders';

const digits = readFileSync(join(import.meta.dirname, '../../../platform/cut/digits.ttf'), 'base64');

/** The charts' columns run from right to left, today's first: a chart opens there. It shows as many as fit whole. */
const look = `
  @font-face { font-family: digits; src: url(data:font/ttf;base64,${digits}); }
  body { padding: 12px; background: #f5f5f7; color: #222; font-size: ${grown(14)}; line-height: 1.45; }
  section { margin-bottom: 12px; padding: 16px; border-radius: 12px; background: white; }
  h2 { margin: 0 0 4px; font-weight: 600; }
  small { color: #666; font-size: ${grown(12)}; white-space: nowrap; }
  button { min-height: 44px; padding: 0; border: 0; color: inherit; font: inherit; background: none;
    -webkit-tap-highlight-color: transparent; }
  button:active { opacity: 0.7; }
  .figures { display: flex; flex-wrap: wrap; column-gap: 12px; }
  .figures button { flex: 1 0 40%; text-align: left; }
  b { display: block; color: #8d00c4; font: ${grown(20)}/1.45 digits, system-ui, sans-serif; }
  b small { color: inherit; font-size: ${grown(13)}; }
  .days { height: calc(120px + 3em); margin: 12px -8px 0; overflow-x: auto; direction: rtl; columns: 3.8em; column-gap: 0;
    column-fill: auto; scroll-snap-type: x mandatory; scrollbar-width: none;
    font: ${grown(12)}/1.45 digits, system-ui, sans-serif; }
  .days button { display: flex; flex-direction: column; align-items: center; justify-content: flex-end; width: 100%; height: 100%;
    direction: ltr; scroll-snap-align: start; }
  .days i { width: 16px; min-height: 2px; border-radius: 4px 4px 0 0; background: linear-gradient(#ac33c1, #7948ea); }
  .nothing { margin: 20px 12px; font-size: ${grown(16)}; font-weight: 600; text-align: center; }
  .nothing img { display: block; width: 180px; margin: 0 auto 6px; }`;

/** Each figure opens the list behind it: the app gets what the button holds. */
const script = `
  document.addEventListener('click', ({ target }) => {
    const message = target.closest('button')?.value;
    if (message) window.ReactNativeWebView.postMessage(message);
  });`;

interface Day {
  day: string;
  orders: number;
  /** In yuan. */
  money: number;
}

/** What the shop has sold on each of the last days, today at the end. */
function lastDays(call: Call, shop: string, count: number): Day[] {
  const days = Array.from({ length: count }, (_, index) => later(call.now, (index + 1 - count) * 24 * 3600).slice(0, 10));
  const sold = call.rows<Day>(
    `select substr(ordered_at, 1, 10) day, count(distinct order_number) orders, sum(paid) / 100.0 money
     from ${soldLines} where shop = :shop and ordered_at >= :first group by day`, { shop, first: days[0] },
  );
  return days.map((day) => sold.find((one) => one.day === day) ?? { day, orders: 0, money: 0 });
}

/** As short as a column is wide: 1.235万. */
const brief = new Intl.NumberFormat('zh-CN', { notation: 'compact', maximumSignificantDigits: 4 });

/** The two kinds of figures: how each is written, and what the app is told to open for one day and for several. */
const kinds = [
  { name: '订单量', of: ({ orders }: Day) => orders, text: String, day: '日订单', days: '订单量' },
  { name: '销售额', of: ({ money }: Day) => money, text: (sum: number) => `￥${sum.toFixed(2)}`, day: '日订单金额', days: '订单量金额' },
];

/** As the app shows prices: the whole part is large. */
const large = (figure: string) => `<b>${figure.replace(/￥|\.\d+/g, '<small>$&</small>')}</b>`;

function booksOf(shopid: string, days: Day[]) {
  const button = (title: string, shown: Day[], label: string, content: string) => {
    const message = JSON.stringify({ title, shopid, startTime: shown[0].day, endTime: shown.at(-1)!.day });
    return `<button value="${escapeHtml(message)}" aria-label="${label}">${content}</button>`;
  };

  const periods = [['今日', 1], ['近7天', 7], ['近30天', 30]] as const;
  const sums = periods.map(([period, count]) => {
    const shown = days.slice(-count);
    const figures = kinds.map((kind) => {
      const sum = kind.text(shown.reduce((total, day) => total + kind.of(day), 0));
      const title = count === 1 ? kind.day : kind.days;
      return button(title, shown, `${period}${kind.name} ${sum}`, `${large(sum)}<small>${kind.name}</small>`);
    });
    return `<section><h2>${period}</h2><div class="figures">${figures.join('')}</div></section>`;
  });

  const charts = kinds.map(({ name, of, text, day: title }) => {
    const highest = Math.max(...days.map(of), 1);
    const columns = days.toReversed().map((day) => {
      const bar = `<small>${brief.format(of(day))}</small><i style="height: ${(of(day) / highest) * 110}px"></i>`;
      return button(title, [day], `${day.day} ${text(of(day))}`, `${bar}<small>${day.day.slice(5)}</small>`);
    });
    return `<section><h2>每日${name}</h2><div class="days">${columns.join('')}</div></section>`;
  });
  return [...sums, ...charts].join('\n');
}

const address = '/pelv/APP/GeRenZhongXin/DianPuZhangFang/func/ZhangFang.func';

/**
 * The books of a shop, as a web page. The sign-in comes in the address, which others may see, and goes on in a cookie
 * that this page alone is sent and no script can read.
 */
export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get<{ Querystring: Record<string, string> }>(address, (request, reply) => {
    const { access_token: token, ...query } = request.query;
    reply.header('cache-control', 'no-store');
    if (token !== undefined) {
      const cookie = `accounts=${encodeURIComponent(token)}; Path=${address}; HttpOnly; SameSite=Strict`;
      return reply.header('set-cookie', cookie).redirect(`${address}?${new URLSearchParams(query)}`);
    }
    const show = (body: string) => reply.type('text/html; charset=utf-8').send(webPage({ title: '店铺账房', look, body }));
    const showNothing = (reason: string) =>
      show(`<div class="nothing"><img src="/render/app/pelv/setting/mobile/resource/emptybg.png" alt="">${reason}</div>`);

    const guest = callOf(request);
    const [, signIn = ''] = /(?:^|; )accounts=([^;]*)/.exec(request.headers.cookie ?? '') ?? [];
    const member = memberOf(guest, signIn);
    if (!member) return showNothing('登录已失效，请重新登录');

    const call = guest.inNameOf(member);
    const shop = call.row(
      `select id from shop it where owner = :member and ${hasOpened} and :shopid in ('', id) order by written`,
      { shopid: query.shopid ?? '' },
    );
    if (!shop) return showNothing('您还没有开业的店铺');
    return show(`${booksOf(shop.id, lastDays(call, shop.id, 30))}\n<script>${script}</script>`);
  });
}
