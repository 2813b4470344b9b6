import { AppConfig } from '#/framework/core/config';
import { http } from '#/framework/core/http';
import { i18n } from '#/framework/core/i18n';
import { decorate } from '#/framework/core/request';

const asked = new Map<string, Promise<void> | 'there'>();

/**
 * Loads the server's texts for one page, which replace the app's own. It is asked once for each language, even if twenty
 * of that page stand in a list. Returns nothing when there is nothing to wait for.
 */
export function loadPageTexts(bizPath: string): Promise<void> | undefined {
  if (!AppConfig.enableMultiLanguage) return undefined;
  const { locale } = i18n;
  const key = `${locale} ${bizPath}`;
  if (!asked.has(key)) {
    const answer = http(decorate({ url: `${AppConfig.serverUrl}/lang/ref`, params: { bizPath } }));
    const done = answer.then(
      ({ data }) => {
        i18n.merge(locale, data);
        asked.set(key, 'there');
      },
      // This page shows the app's own texts, and the next one asks again.
      () => void asked.delete(key),
    );
    asked.set(key, done);
  }
  const state = asked.get(key);
  return state === 'there' ? undefined : state;
}
