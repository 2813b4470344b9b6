/*
 * Calls the framework directly inside the browser, through the global app, to check what it does
 * with empty data, stacked alerts, refused calls and a selection set by code.
 */
import { expect } from '@playwright/test';
import { open, tab, test, text } from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

test('what no page here uses works for other code', async ({ page }) => {
  await open(page, 'Actions');
  await expect(tab(page, '龙井')).toHaveCount(2);
  await page.evaluate(() => {
    app.findPage('Actions').MbTabView_teaKinds.data = null;
    for (const title of ['下面', '上面']) app.ActionSheet.alert(title);
  });
  // Two alerts are open, and each hide closes one, so first one title is left and then none.
  for (const left of [1, 0]) {
    await page.evaluate(() => app.ActionSheet.hide());
    await expect(text(page, /^[上下]面$/)).toHaveCount(left);
  }
  await expect(tab(page, '龙井')).toHaveCount(2);
  // Both calls are expected to reject, and catch turns each rejection into its message for
  // comparison.
  const refusals = await page.evaluate(() =>
    Promise.all(['showToast', 'showLoading'].map((name) => app.KoFunc[name]('已保存').catch(({ errMsg }: { errMsg: string }) => errMsg))));
  expect(refusals).toEqual([expect.stringContaining('showToast:fail'), expect.stringContaining('showLoading:fail')]);

  await open(page, 'More');
  await expect(page.getByRole('radio', { name: '100克' })).toBeChecked();
  await page.evaluate(() => (app.findPage('More').MbPickerView_packSize.selectedIndex += 2));
  await expect(page.getByRole('radio', { name: '500克' })).toBeChecked();
});
