import { randomBytes } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { guest } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { memberOf } from '#/server/core/sessions';

/** A ticket lets another web system of the house sign the member in, once and within a minute, without the token. */
const tickets = new Map<string, string>();

export const operations = {
  '/sso/get-ticket': guest((call, { token }) => {
    if (!memberOf(call, String(token))) return refuse('登录已失效，请重新登录');
    const ticket = randomBytes(16).toString('hex');
    tickets.set(ticket, later(call.now, 60));
    return { dataPack: ticket };
  }),
};

export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get('/sso/get-sso-info', ({ protocol, host }) => ({
    success: true,
    status: 200,
    dataPack: { clientId: 'mall', serverPn: 'pelv/1000001', serverUrl: `${protocol}://${host}` },
  }));

  /** That other system's door: it leads on to its own pages alone. */
  server.get<{ Querystring: { ticket: string; service: string } }>('/sso/remote-login', (request, reply) => {
    const { ticket, service = '/' } = request.query;
    const goodUntil = tickets.get(ticket) ?? '';
    tickets.delete(ticket);
    const origin = `${request.protocol}://${request.host}`;
    const target = URL.parse(service, origin);
    if (goodUntil < callOf(request).now || target?.origin !== origin) {
      return reply.code(403).type('text/plain; charset=utf-8').send('登录凭证无效或已过期');
    }
    return reply.redirect(target.href);
  });
}
