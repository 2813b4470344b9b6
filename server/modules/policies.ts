/*
 * Answers one GET address with an agreement from `policies`, picked by the query's Fid and built
 * into a page that carries its own style. An Fid without an agreement ends in a 404.
 */
import type { FastifyInstance } from 'fastify';
import { policies } from '#/server/sample/policies';

const look = `
  body { margin: 0; padding: 20px; color: #444; font: 15px/1.8 system-ui, sans-serif; }
  h1 { margin: 0 0 16px; color: #222; font-size: 22px; }
  h2 { margin: 24px 0 4px; color: #222; font-size: 16px; }
  p { margin: 0; }`;

/** The agreements, as web pages. */
export function routes(server: FastifyInstance) {
  const address = '/pelv/HouTaiGongNen/JiChuShuJu/YinSiTiaoKuanWeiHu/func/YinSiTiaoKuan.func';
  server.get<{ Querystring: { Fid?: string } }>(address, ({ query: { Fid = '' } }, reply) => {
    // Looks at own keys alone: a plain lookup would also find inherited names such as
    // `constructor`, which have no sections to map.
    if (!Object.hasOwn(policies, Fid)) return reply.code(404).type('text/plain; charset=utf-8').send('没有这份协议');
    const { title, sections } = policies[Fid];
    const text = sections.map(([heading, paragraph]) => `<h2>${heading}</h2><p>${paragraph}</p>`).join('\n');
    return reply.type('text/html; charset=utf-8').send(`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${look}</style>
<h1>${title}</h1>
${text}`);
  });
}
