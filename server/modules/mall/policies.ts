/*
 * Answers with one agreement, chosen by Fid from the policies record, as a page with a title and a
 * heading for each section. An Fid that is not in the record gets a plain 404.
 */
import type { FastifyInstance } from 'fastify';
import { webPage } from '#/server/core/webPage';
import { policies } from '#/server/sample/policies';

const look = `
  body { padding: 20px; }
  h1 { margin: 0 0 16px; color: #222; }
  h2 { margin: 24px 0 4px; color: #222; }
  p { margin: 0; }`;

/** The agreements, as web pages. */
export function routes(server: FastifyInstance) {
  const address = '/pelv/HouTaiGongNen/JiChuShuJu/YinSiTiaoKuanWeiHu/func/YinSiTiaoKuan.func';
  server.get<{ Querystring: { Fid?: string } }>(address, ({ query: { Fid = '' } }, reply) => {
    // Only own keys count: a name such as constructor, which objects inherit, must not pass as an
    // agreement, as it has no sections.
    if (!Object.hasOwn(policies, Fid)) return reply.code(404).type('text/plain; charset=utf-8').send('没有这份协议');
    const { title, sections } = policies[Fid];
    const text = sections.map(([heading, paragraph]) => `<h2>${heading}</h2><p>${paragraph}</p>`).join('\n');
    return reply.type('text/html; charset=utf-8').send(webPage({ title, look, body: `<h1>${title}</h1>\n${text}` }));
  });
}
