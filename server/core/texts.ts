type Texts = Record<string, string>;

/**
 * Texts that go over those of the app, by locale: for all of it, and for single pages by their path. The app brings a
 * full set, so only what has to change without a new release stands here.
 */
const texts: Record<string, { project: Texts; pages: Record<string, Texts> }> = {
  'zh-CN': { project: {}, pages: {} },
  en: { project: {}, pages: {} },
};

const of = (locale: string) => (Object.hasOwn(texts, locale) ? texts[locale] : texts['zh-CN']);

export const projectTexts = (locale: string): Texts => of(locale).project;
export const pageTexts = (locale: string, page: string): Texts => {
  const { pages } = of(locale);
  return Object.hasOwn(pages, page) ? pages[page] : {};
};
