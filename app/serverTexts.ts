import { AppConfig } from '#/framework/core/config';
import { http } from '#/framework/core/http';

/** What the server has to say in a language, over the app's own texts. */
export async function serverTexts(locale: string): Promise<Record<string, string>> {
  const params = { pn: AppConfig.projectName, endType: 'mobile', locale };
  return (await http({ url: `${AppConfig.serverUrl}/lang/static`, params })).data;
}
