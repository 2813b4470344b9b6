/*
 * Fills the shared globals and AppConfig step by step: font size, sign-in and, for an app of many
 * languages, the locale and its texts.
 */
import { serverTexts } from '#/app/serverTexts';
import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { restoreSignIn } from '#/framework/core/session';
import { clearCookies } from '#/platform/cookies';
import { storage } from '#/platform/storage';

/** What must be known before the framework loads. Nothing here keeps the app from starting. */
export async function preload() {
  // A size that is unset, zero or unreadable becomes 1.
  globals.preload_fontSize = (await storage.get('PRE_LOAD_FONTSIZE').catch(() => null)) || 1;
  await restoreSignIn();
  clearCookies();
  if (AppConfig.enableMultiLanguage) await loadServerTexts().catch((error) => console.warn(error));
}

async function loadServerTexts() {
  const { projectName, defaultLocale } = AppConfig;
  // Set before the request, so a failed download still leaves the chosen locale in place and
  // LANG_PROJECT as it was.
  AppConfig.locale = (await storage.get(`${projectName}_locale`)) || defaultLocale || 'zh-CN';
  globals.LANG_PROJECT = await serverTexts(AppConfig.locale);
}
