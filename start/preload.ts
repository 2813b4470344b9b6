import { loadServerTexts } from '#/app/serverTexts';
import { assemble } from '#/start/assemble';
import { followLinks, isAlone, opening } from '#/start/openAddressed';
import { AppConfig, uriconfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { i18n } from '#/framework/core/i18n';
import { restoreSignIn } from '#/framework/core/session';
import { prepare } from '#/framework/runtime/page/prepared';
import JianKangShangCheng from '#/pages/APP/ShouYe/view/JianKangShangCheng';
import { clearCookies } from '#/platform/cookies';
import { storage } from '#/platform/storage';

/** How long the first screen waits for the shop's goods. When they take longer it opens without them. */
const patience = 300;

/** Interrupts the start for a moment: in one long step it would keep the browser from everything else. */
const pause = (time = 0) => new Promise((resolve) => setTimeout(resolve, time));

/** All that comes before the first screen. Nothing here keeps the app from starting. */
export async function preload() {
  Object.assign(uriconfig, AppConfig);
  followLinks();
  globals.preload_fontSize = (await storage.get('PRE_LOAD_FONTSIZE').catch(() => null)) || 1;
  await restoreSignIn();
  clearCookies();
  if (AppConfig.enableMultiLanguage) await loadServerTexts().catch((error) => console.warn(error));
  i18n.defaultLocale = AppConfig.defaultLocale || 'zh-CN';
  i18n.locale = AppConfig.locale || i18n.defaultLocale;
  await pause();
  // The server answers while the app is put together. The browser gets a moment to send the questions.
  const goods = isAlone || prepare(JianKangShangCheng.declaration, 'MbDataSet_QLfwZMGH');
  await pause();
  assemble();
  if (isAlone) return opening;
  await Promise.race([goods, pause(patience)]);
  await Promise.race([opening, pause(10 * patience)]);
}
