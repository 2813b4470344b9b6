/*
 * Serves a web page that tells the origin of one piece of goods. The route loads the goods,
 * gathers brand, specifications and date into one list of names and texts, and renders that list
 * as rows.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { escapeHtml, webPage } from '#/server/core/webPage';

const look = `
  body { padding: 32px 20px; background: #f5f5f7; }
  h1 { margin: 0; color: #222; }
  h1 + p { margin: 0 0 20px; color: #8d00c4; }
  dl { margin: 0; padding: 8px 16px; border-radius: 12px; background: white; }
  div { display: flex; justify-content: space-between; gap: 24px; padding: 8px 0; }
  dt { color: #999; white-space: nowrap; }
  dd { margin: 0; text-align: right; }`;

/** Where goods come from, as their maker tells it. */
export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get<{ Params: { goods: string } }>('/origins/:goods', (request, reply) => {
    const call = callOf(request);
    // Goods without a source address get the same 404 as unknown ones.
    const goods = call.row('select * from goods where id = :goods and source_address is not null', request.params);
    if (!goods) return reply.code(404).type('text/plain; charset=utf-8').send('没有这件商品的溯源信息');
    const facts = call.rows("select name, text from goods_fact where goods = :id and kind = '规格' order by sort", goods);
    // The first ten characters of the time are its date: 2030-05-01 20:00:00 gives 2030-05-01.
    const told = [{ name: '品牌', text: goods.brand }, ...facts, { name: '检验入库', text: goods.written.slice(0, 10) }];
    // Names and texts come from the database and are escaped, so that a "<" in them shows as text.
    const lines = told.map(({ name, text }) => `<div><dt>${escapeHtml(name)}</dt><dd>${escapeHtml(text)}</dd></div>`);
    const body = `<h1>${escapeHtml(goods.name)}</h1>\n<p>产地直供，批批留样</p>\n<dl>${lines.join('\n')}</dl>`;
    return reply.type('text/html; charset=utf-8').send(webPage({ title: `${goods.name}溯源`, look, body }));
  });
}
