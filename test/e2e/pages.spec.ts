import { globSync } from 'node:fs';
import { AxeBuilder } from '@axe-core/playwright';
import { expect } from '@playwright/test';
import { open, signIn, test } from './app';

/**
 * Opens every page by its address, as a guest and as a member, on a small phone. New pages take part by being there.
 * What a page needs to show something stands here, by its view path.
 */
const needs: Record<string, object> = {
  'APP/ShouYe/view/ShangPinXiangQing': { FgoodsId: 'SP000001', FshopId: 'DP000001' },
  'APP/ShouYe/view/ShangPinXiangQing_PingJiaLieBiao': { FgoodsId: 'SP000001' },
};

const pages = globSync('pages/**/view/*.tsx').map((file) => file.replaceAll('\\', '/').slice('pages/'.length, -'.tsx'.length)).sort();

/** What people would stumble over. */
function flaws() {
  const found: string[] = [];
  if (document.documentElement.scrollWidth > innerWidth) found.push('wider than the screen');
  const isSeen = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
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

for (const member of [undefined, '13800138000']) {
  test.describe(member ? 'a member opens' : 'a guest opens', () => {
    test.use({ viewport: { width: 360, height: 640 } });
    for (const path of pages) {
      test(path, async ({ page }) => {
        const said: string[] = [];
        page.on('pageerror', ({ message }) => said.push(message));
        page.on('console', (message) => /\[misnamed\]/.test(message.text()) && said.push(message.text()));
        if (member) await signIn(page, member);
        await open(page, `pelv/${path}`, path in needs ? { push: { customData: needs[path] } } : {});
        await page.waitForLoadState('networkidle');
        await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
        await expect(page.getByRole('alertdialog')).toHaveCount(0);
        expect([...said, ...(await page.evaluate(flaws))]).toEqual([]);
        const { violations } = await new AxeBuilder({ page }).disableRules(['meta-viewport']).analyze();
        const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
        expect(serious.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 200)).join('\n')}`)).toEqual([]);
      });
    }
  });
}
