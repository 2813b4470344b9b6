/*
 * Runs `loadServerTexts` against a fixture server and checks the query it sends, then the locale
 * and texts it leaves in the shared AppConfig and globals.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { loadServerTexts } from '#/app/serverTexts';
import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { startServer } from '#/framework/core/server.fixture';
import { storage } from '#/platform/storage';

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  // The slash shows the encoding: the query must carry pelv%2F1234567, while the storage key keeps
  // the name as it is.
  Object.assign(AppConfig, { projectName: 'pelv/1234567', serverUrl: server.origin });
});
afterAll(() => server.close());

test('an app of many languages starts in the stored one, with the texts that the server has for it', async () => {
  server.replies['/lang/static'] = { body: { Login_login: 'Enter' } };
  // Stored before the load, which would otherwise fall back to another locale.
  await storage.set('pelv/1234567_locale', 'en');
  await loadServerTexts();
  expect(server.asked[0]!.url).toBe('/lang/static?pn=pelv%2F1234567&endType=mobile&locale=en');
  expect([AppConfig.locale, globals.LANG_PROJECT]).toEqual(['en', { Login_login: 'Enter' }]);
});
