import { globSync } from 'node:fs';
import { AxeBuilder } from '@axe-core/playwright';
import { expect, type BrowserContext } from '@playwright/test';
import { open, signIn, test } from './app';

type BrowserState = Awaited<ReturnType<BrowserContext['storageState']>>;

/** The number of a sample order, by its day and its place in it. */
function orderOf(daysAgo: number, place = 1) {
  const now = new Date();
  const day = new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo)).toISOString();
  return `DDDH${day.slice(2, 10).replaceAll('-', '')}0000${place}`;
}

/**
 * Opens every page by its address, as a guest and as a member, on a small phone. New pages take part by being there.
 * What a page needs to show something stands here, by its view path.
 */
const needs: Record<string, object> = {
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_DaiFuKuan_XiangQing': { FNUMBER: orderOf(0, 3) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_DaiShouHuo_XiangQing': { FNUMBER: orderOf(5) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_YiQuXiao_XiangQing': { FNUMBER: orderOf(26, 2) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan_YiWanCheng_XiangQing': { FNUMBER: orderOf(8) },
  'APP/DingDanGuanLi/WoDeDingDan/view/WuLiuXiangQing': { FDDH: orderOf(5) },
  'APP/GeRenZhongXin/GeRenZhongXin/view/HuoDongZhongXin_XianXiaXiangQing': { FNUMBER: 'HD000004' },
  'APP/GeRenZhongXin/LiPinKa/view/GouMaiLiPinKa': { Fid: 'LPK0001', Fmoney: 200, Fmoney1_LL: 12.5, SYS_FOPERATORNAME: '张三' },
  'APP/GeRenZhongXin/LiPinKa/view/TaoXuanLiPinKa': { pageType: 1 },
  'APP/GeRenZhongXin/LiPinKa/view/ZhiFuChengGong': { payMoney: 200 },
  'APP/ShouYe/view/DianPu3DYeMian': { FshopId: 'DP000001' },
  'APP/ShouYe/view/DianPuXiangQing': { shopId: 'DP000001' },
  'APP/ShouYe/view/ShangPinXiangQing': { FgoodsId: 'SP000001', FshopId: 'DP000001' },
  'APP/ShouYe/view/ShangPinXiangQing_PingJiaLieBiao': { FgoodsId: 'SP000001' },
};

const pages = globSync('pages/**/view/*.tsx').map((file) => file.replaceAll('\\', '/').slice('pages/'.length, -'.tsx'.length)).sort();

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

/** Signing in once is enough for all pages of a worker. */
const visited = test.extend<object, { member: BrowserState }>({
  member: [
    async ({ browser, address }, use) => {
      const context = await browser.newContext({ baseURL: address, viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
      await signIn(await context.newPage());
      await use(await context.storageState({ indexedDB: true }));
      await context.close();
    },
    { scope: 'worker' },
  ],
});

for (const who of ['guest', 'member'] as const) {
  visited.describe(`a ${who} opens`, () => {
    visited.use({
      viewport: { width: 360, height: 640 },
      ...(who === 'member' && { storageState: ({ member }, use) => use(member) }),
    });
    for (const path of pages) {
      visited(path, async ({ page }) => {
        const said: string[] = [];
        page.on('pageerror', ({ message }) => said.push(message));
        page.on('console', (message) => /\[misnamed\]/.test(message.text()) && said.push(message.text()));
        await open(page, `pelv/${path}`, path in needs ? { push: { customData: needs[path] } } : {});
        await page.waitForLoadState('networkidle');
        await expect.poll(async () => [...said, ...(await page.evaluate(flaws))]).toEqual([]);
        if (who === 'guest') return;
        const { violations } = await new AxeBuilder({ page }).analyze();
        const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
        expect(serious.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 200)).join('\n')}`)).toEqual([]);
      });
    }
  });
}
