import { randomBytes } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { guest } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { memberOf } from '#/server/core/sessions';

const tickets = new Map<string, { member: string; goodUntil: string }>();

/** Lets another web system of the house sign the member in without the token: once, and within a minute. */
export function giveTicket(call: Call, member: string, seconds = 60) {
  const ticket = randomBytes(16).toString('hex');
  tickets.set(ticket, { member, goodUntil: later(call.now, seconds) });
  return ticket;
}

/** Whom it signs in, if it is still good. */
export function takeTicket(call: Call, ticket: string) {
  const { member, goodUntil = '' } = tickets.get(ticket) ?? {};
  tickets.delete(ticket);
  return goodUntil < call.now ? undefined : member;
}

export const operations = {
  '/sso/get-ticket': guest((call, { token }) => {
    const member = memberOf(call, String(token));
    return member ? { dataPack: giveTicket(call, member) } : refuse('登录已失效，请重新登录');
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
    const member = takeTicket(callOf(request), ticket);
    const origin = `${request.protocol}://${request.host}`;
    const target = URL.parse(service, origin);
    if (!member || target?.origin !== origin) {
      return reply.code(403).type('text/plain; charset=utf-8').send('登录凭证无效或已过期');
    }
    return reply.redirect(target.href);
  });
}
