import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { http } from '#/framework/core/http';
import { storage } from '#/platform/storage';

/** What the server has to say in a language, over the app's own texts. */
export async function serverTexts(locale: string): Promise<Record<string, string>> {
  const params = { pn: AppConfig.projectName, endType: 'mobile', locale };
  return (await http({ url: `${AppConfig.serverUrl}/lang/static`, params })).data;
}

/** At the start: the texts of the language that the member chose last. */
export async function loadServerTexts() {
  const { projectName, defaultLocale } = AppConfig;
  AppConfig.locale = (await storage.get(`${projectName}_locale`)) || defaultLocale || 'zh-CN';
  globals.LANG_PROJECT = await serverTexts(AppConfig.locale);
}
