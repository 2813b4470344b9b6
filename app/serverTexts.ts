import { AppConfig } from '#/framework/core/config';

/** What the server has to say in a language, over the app's own texts. */
export async function serverTexts(locale: string): Promise<Record<string, string>> {
  const query = new URLSearchParams({ pn: AppConfig.projectName, endType: 'mobile', locale });
  return (await fetch(`${AppConfig.serverUrl}/lang/static?${query}`)).json();
}
