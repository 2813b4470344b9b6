/*
 * Runs `loadPageTexts` against a local server and follows one page through its states: switched
 * off, failed, loaded, and loaded in a second language. The steps build on each other, because
 * what has been asked is remembered between the calls.
 */
import { expect, test } from 'vitest';
import { AppConfig, uriconfig } from '#/framework/core/config';
import { i18n, t } from '#/framework/core/i18n';
import { startServer } from '#/framework/core/server.fixture';
import { loadPageTexts } from '#/framework/runtime/page/pageTexts';

test("a page's texts are fetched once for each language, and again after a failure", async () => {
  const server = await startServer();
  Object.assign(AppConfig, { serverUrl: server.origin });
  Object.assign(uriconfig, { serverUrl: server.origin, projectName: 'pelv/1234567' });
  try {
    expect(loadPageTexts('Cart.mbv')).toBeUndefined();
    AppConfig.enableMultiLanguage = true;
    await loadPageTexts('Cart.mbv');
    expect(t('Cart_title')).toBe('Cart_title');

    server.replies['/lang/ref'] = ({ url }) => ({ body: { Cart_title: url.includes('locale=en') ? 'Cart' : '购物车' } });
    await Promise.all([loadPageTexts('Cart.mbv'), loadPageTexts('Cart.mbv')]);
    expect(t('Cart_title')).toBe('购物车');
    expect(loadPageTexts('Cart.mbv')).toBeUndefined();
    i18n.locale = 'en';
    await loadPageTexts('Cart.mbv');
    expect(t('Cart_title')).toBe('Cart');
    // One failed request, one shared by the two simultaneous calls, and one for English make
    // three.
    expect(server.asked).toHaveLength(3);
    expect(server.asked[1]!.url).toBe('/lang/ref?pn=pelv/1234567&locale=zh-CN&bizPath=Cart.mbv');
  } finally {
    // Language and switch are global, so they are put back even when an expectation fails.
    i18n.locale = 'zh-CN';
    delete AppConfig.enableMultiLanguage;
    await server.close();
  }
});
