import type { FastifyInstance } from 'fastify';

type Texts = Record<string, string>;

/**
 * Texts that replace those of the app, by locale: for all of it, and for single pages by their path. The app brings a
 * full set, so only what has to change without a new release stands here.
 */
const texts: Record<string, { project: Texts; pages: Record<string, Texts> }> = {
  'zh-CN': { project: {}, pages: {} },
  en: { project: {}, pages: {} },
};

export function serveTexts(server: FastifyInstance) {
  type Asked = { Querystring: { locale: string; bizPath: string } };
  server.get<Asked>('/lang/static', ({ query }) => texts[query.locale]?.project ?? {});
  server.get<Asked>('/lang/ref', ({ query }) => {
    const pages = texts[query.locale]?.pages ?? {};
    return Object.hasOwn(pages, query.bizPath) ? pages[query.bizPath] : {};
  });
}
