import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, type Browser, type Page, type WorkerFixture } from '@playwright/test';
import { go, open, signIn, test, untilQuiet } from './app';

declare const axe: any;

/** The number of a sample record, by its letters, its day and its place in it. */
function numberOf(letters: string, daysAgo: number, place = 1) {
  const now = new Date();
  const day = new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo)).toISOString();
  return `${letters}${day.slice(2, 10).replaceAll('-', '')}0000${place}`;
}
const orderOf = (daysAgo: number, place?: number) => numberOf('DDDH', daysAgo, place);

/**
 * Opens every page, for a guest and for a member, and every screen of the chat. New ones take part by being there. What a
 * page needs to show something stands here, by its view path.
 */
const needs: Record<string, object> = {
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_DaiFuKuan_XiangQing': { FNUMBER: orderOf(0, 3) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_DaiShouHuo_XiangQing': { FNUMBER: orderOf(5) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_YiQuXiao_XiangQing': { FNUMBER: orderOf(26, 2) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_YiWanCheng_XiangQing': { FNUMBER: orderOf(8) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WuLiuXiangQing': { FDDH: orderOf(5) },
  'APP/GeRenZhongXin/GeRenZhongXin/view/HuoDongZhongXin_XianXiaXiangQing': { FNUMBER: 'HD000004' },
  'APP/GeRenZhongXin/LiPinKa/view/GouMaiLiPinKa': {
    Fid: 'LPK0001', card: { Fmoney: 200, Fmoney1_LL: 12.5, SYS_FOPERATORNAME: '张三' },
  },
  'APP/GeRenZhongXin/LiPinKa/view/TaoXuanLiPinKa': { pageType: 1 },
  'APP/GeRenZhongXin/LiPinKa/view/ZhiFuChengGong': { payMoney: 200 },
  'APP/GeRenZhongXin/WoYaoJiaMeng/view/DianPuMingPian': { FshopId: 'DP000001', Fname: '康源健康生活馆' },
  'APP/JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_PingLun': { FNUMBER: numberOf('JK', 2, 3) },
  'APP/JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_XiangQing': { index: 2, type: '推荐' },
  'APP/JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_XiangQing_FenXiangYong': { Fid: numberOf('JK', 2, 3) },
  'APP/ShouYe/view/DianPu3DYeMian': { FshopId: 'DP000001' },
  'APP/ShouYe/view/DianPuXiangQing': { shopId: 'DP000001' },
  'APP/ShouYe/view/JianKangZiXun_PingLun': { FNUMBER: numberOf('ZX', 1), SYS_FOPERATOR: 'u1' },
  'APP/ShouYe/view/ShangPinXiangQing': { FgoodsId: 'SP1101', FshopId: 'DP000001' },
  'APP/ShouYe/view/ShangPinXiangQing_PingJiaLieBiao': { FgoodsId: 'SP1101' },
  'APP/ShouYe/view/TouTiao_WenZhangXiangQing': { FNUMBER: numberOf('ZX', 1) },
  'APP/ShouYe/view/WenZhangFenXiangZuJian': { Fid: numberOf('ZX', 1) },
};

/** A screen of the chat has somebody to talk to, or a group. */
const friend = { chatId: 'u2', chatName: '李四', userId: 'u2', userName: '李四', chatType: 2, isMyFriend: true };
const group = { chatId: '7', chatName: '康友群', groupId: '7', groupName: '康友群', chatType: 1 };
const message = { msgType: 0, content: '周六见', from: 'u2', createTime: 1.7e12, extras: { fromName: '李四' }, ...friend };
const chatNeeds: Record<string, object> = {
  JIMForwardUserSelect: { message },
  JIMRecentSearchDetail: { data: [message] },
};

const pages = globSync('pages/**/view/*.tsx').map((file) => file.replaceAll('\\', '/').slice('pages/'.length, -'.tsx'.length)).sort();
const chatRoutes = [...readFileSync('framework/jim/JIMRoutes.ts', 'utf8').matchAll(/^ {2}(\w+): entry/gm)];
if (!chatRoutes.length) throw new Error('JIMRoutes.ts names its screens in another way than this test looks for');

const screens = [
  ...pages.map((name) => ({ name, target: `pelv/${name}`, params: name in needs ? { push: { customData: needs[name] } } : {} })),
  ...chatRoutes.map(([, name]) => ({
    name, target: name, params: chatNeeds[name] ?? (name.includes('Group') ? group : friend),
  })),
];

/** What people would stumble over. */
function flaws() {
  const found: string[] = [];
  if (document.documentElement.scrollWidth > innerWidth) found.push('wider than the screen');
  const isSeen = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  for (const sign of document.querySelectorAll('[role=progressbar], [role=alertdialog]')) {
    const { top, bottom, left } = sign.getBoundingClientRect();
    if (isSeen(sign) && top >= 0 && bottom <= innerHeight && left < innerWidth) found.push(`${sign.role}: ${sign.textContent}`);
  }
  for (const element of document.querySelectorAll('div[dir=auto]')) {
    if (element.children.length || !isSeen(element)) continue;
    if (/undefined|NaN|\[object|TypeError/.test(element.textContent)) found.push(`says "${element.textContent}"`);
    // What scrolls sideways may stand outside.
    const { right, width, top, bottom } = element.getBoundingClientRect();
    let box = element.parentElement;
    while (box && !/auto|scroll|hidden/.test(getComputedStyle(box).overflowX)) box = box.parentElement;
    const isShown = width > 0 && bottom > 0 && top < innerHeight;
    if (!box && isShown && right > innerWidth + 1) found.push(`reaches out of the screen: "${element.textContent}"`);
  }
  return found;
}

/** What keeps people out who see or hear the page in another way. */
async function barriers() {
  const { violations } = await axe.run();
  const serious = violations.filter(({ impact }: any) => impact === 'serious' || impact === 'critical');
  return serious.map(({ id, nodes }: any) => `${id}: ${nodes.map(({ html }: any) => html.slice(0, 200)).join('\n')}`);
}

/** Somebody with a small phone, on which the app runs. Pages open and close there one after the other. */
class Visitor {
  readonly errors: string[] = [];

  constructor(
    readonly who: string,
    readonly page: Page,
  ) {
    page.on('pageerror', ({ message }) => this.errors.push(message));
    page.on('console', (message) => /\[misnamed\]/.test(message.text()) && this.errors.push(message.text()));
  }

  open({ target, params }: (typeof screens)[number]) {
    return untilQuiet(this.page, () => go(this.page, target, params));
  }

  close() {
    return untilQuiet(this.page, () => this.page.evaluate('app.popToTop()'));
  }

  async complaints() {
    return [...this.errors, ...(await this.page.evaluate(flaws))].map((flaw) => `${this.who}: ${flaw}`);
  }
}

/** A visit goes on from page to page. After a failure it begins anew, with a fresh start of the app. */
const visit = (who: string, start: (page: Page) => Promise<unknown>): WorkerFixture<Visitor, { browser: Browser; address: string }> =>
  async ({ browser, address }, use) => {
    const phone = { viewport: { width: 360, height: 640 }, hasTouch: true, locale: 'zh-CN' };
    const context = await browser.newContext({ baseURL: address, ...phone });
    await context.addInitScript({ path: createRequire(import.meta.url).resolve('axe-core') });
    const visitor = new Visitor(who, await context.newPage());
    await untilQuiet(visitor.page, () => start(visitor.page));
    await use(visitor);
    await context.close();
  };

const visited = test.extend<object, { guest: Visitor; member: Visitor }>({
  guest: [visit('a guest', open), { scope: 'worker' }],
  member: [visit('a member', signIn), { scope: 'worker' }],
});

visited.use({ showsActivity: true });

for (const screen of screens) {
  visited(screen.name, async ({ guest, member }) => {
    const both = [guest, member];
    const complaints = async () => (await Promise.all(both.map((visitor) => visitor.complaints()))).flat();
    await Promise.all(both.map((visitor) => visitor.open(screen)));
    await expect.poll(complaints).toEqual([]);
    expect(await member.page.evaluate(barriers)).toEqual([]);
    // Messages that a page shows or leaves behind when it closes count as its own, too.
    await Promise.all(both.map((visitor) => visitor.close()));
    await expect.poll(complaints).toEqual([]);
  });
}
