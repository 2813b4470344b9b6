/*
 * Checks what `preload` leaves in AppConfig and globals without languages, with them, and when the
 * server fails. The tests share this state and run in order: the last one relies on the language
 * setting and the stored locale of the one before.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { preload } from '#/app/start/preload';
import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { startServer } from '#/framework/core/server.fixture';
import { storage } from '#/platform/storage';

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  Object.assign(AppConfig, { projectName: 'pelv/1234567', serverUrl: server.origin });
});
afterAll(() => server.close());

test('an app of many languages starts in the stored one, with the texts that the server has for it', async () => {
  await preload();
  // Without `enableMultiLanguage` nothing is requested and the locale stays unset.
  expect(server.asked).toEqual([]);
  expect(AppConfig.locale).toBeUndefined();

  AppConfig.enableMultiLanguage = true;
  server.replies['/lang/static'] = { body: { Login_login: 'Enter' } };
  await storage.set('pelv/1234567_locale', 'en');
  await preload();
  expect(server.asked[0]!.url).toBe('/lang/static?pn=pelv%2F1234567&endType=mobile&locale=en');
  expect([AppConfig.locale, globals.LANG_PROJECT]).toEqual(['en', { Login_login: 'Enter' }]);
});

test('it starts without them, too', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Clears the texts of the test before, which would otherwise still be there after the failed
  // load.
  globals.LANG_PROJECT = undefined;
  server.replies['/lang/static'] = { status: 500, body: { success: false, msg: 'down' } };
  await preload();
  // The locale is set before the request, so it is 'en' although no texts came.
  expect([AppConfig.locale, globals.LANG_PROJECT]).toEqual(['en', undefined]);
});
