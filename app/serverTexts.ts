import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { http } from '#/framework/core/http';
import { storage } from '#/platform/storage';

/** The server's texts in a language. They take the place of the app's own. */
export async function serverTexts(locale: string): Promise<Record<string, string>> {
  const params = { pn: AppConfig.projectName, endType: 'mobile', locale };
  return (await http({ url: `${AppConfig.serverUrl}/lang/static`, params })).data;
}

/** Loads the texts of the language that the member chose last. Runs at the start. */
export async function loadServerTexts() {
  const { projectName, defaultLocale } = AppConfig;
  AppConfig.locale = (await storage.get(`${projectName}_locale`)) || defaultLocale || 'zh-CN';
  globals.LANG_PROJECT = await serverTexts(AppConfig.locale);
}
