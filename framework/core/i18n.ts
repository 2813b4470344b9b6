import { en } from '#/framework/core/texts/en';
import { zh } from '#/framework/core/texts/zh';

type TextTable = Record<string, string>;
/** The framework's keys are known; pages, the app and the server bring their own. */
type TextKey = keyof typeof zh | (string & {});

const chinese: TextTable = { ...zh };
const tables: Record<string, TextTable> = { 'zh-CN': chinese, zh: chinese, en: { ...en } };
const table = (locale: string) => (tables[locale] ??= {});
const textOf = (locale: string, key: string) => (Object.hasOwn(table(locale), key) ? table(locale)[key] : undefined);

/** All texts of the app, by locale. */
export const i18n = {
  locale: 'zh-CN',
  /** The locale whose texts fill the gaps of the current one. */
  defaultLocale: 'zh-CN',

  /** Adds texts to those of a locale; a later text replaces an earlier one. */
  merge(locale: string, texts: TextTable) {
    Object.assign(table(locale), texts);
  },

  /** A key that nobody knows is its own text, so that the gap is seen. */
  t(key: TextKey, values: Record<string, unknown> = {}): string {
    const text = textOf(i18n.locale, key) ?? textOf(i18n.defaultLocale, key) ?? key;
    return text.replace(/%\{(\w+)\}/g, (placeholder, name) => String(values[name] ?? placeholder));
  },
};

export const t = i18n.t;
