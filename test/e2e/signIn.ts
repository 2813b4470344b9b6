import { createHash } from 'node:crypto';
import type { Page } from '@playwright/test';

/** Whoever opens the page from here on is this member of the sample data. */
export async function signIn(page: Page, username = '13800138000') {
  const password = createHash('md5').update('abc123').digest('hex');
  const { token } = await (await page.request.post('/login/sso-login', { data: { username, password } })).json();
  const user = await (await page.request.post('/sys/user/detail', { data: {}, headers: { token } })).json();
  await page.setExtraHTTPHeaders({ token });
  await page.addInitScript((member) => {
    localStorage.setItem('auto_login', 'true');
    localStorage.setItem('user_info', JSON.stringify(member));
  }, user.dataPack);
}
