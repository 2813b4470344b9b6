import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { guest } from '#/server/core/operation';
import { projectName } from '#/server/core/project';
import { refuse } from '#/server/core/refusal';
import { sessionOf } from '#/server/core/sessions';
import { giveTicket, takeTicket } from '#/server/core/tickets';

/**
 * Lets another web system of the house sign the member in without the token: once, within a minute, and for as long as
 * the member himself is signed in.
 */
export const letIn = (call: Call, session: string, seconds = 60) => giveTicket(call, '单点登录', session, seconds);

/** The sign-in that a ticket stands for, if both are still good. */
export function sessionBy(call: Call, ticket: string): { guid: string; owner: string } | undefined {
  const guid = takeTicket(call, '单点登录', ticket);
  return call.row('select guid, owner from session where guid = :guid and expires_at > :now', { guid });
}

export const operations = {
  '/sso/get-ticket': guest((call, { token }) => {
    const session = sessionOf(call, token);
    return session ? { dataPack: letIn(call, session.guid) } : refuse('登录已失效，请重新登录');
  }),
};

export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get('/sso/get-sso-info', ({ protocol, host }) => ({
    success: true,
    status: 200,
    dataPack: { clientId: 'mall', serverPn: projectName, serverUrl: `${protocol}://${host}` },
  }));

  /** That other system's door: it leads on to its own pages alone. */
  server.get<{ Querystring: { ticket: string; service: string } }>('/sso/remote-login', (request, reply) => {
    const { ticket, service = '/' } = request.query;
    const session = sessionBy(callOf(request), ticket);
    const origin = `${request.protocol}://${request.host}`;
    const target = URL.parse(service, origin);
    if (!session || target?.origin !== origin) {
      return reply.code(403).type('text/plain; charset=utf-8').send('登录凭证无效或已过期');
    }
    return reply.redirect(target.href);
  });
}
