import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { listen } from '#/server/core/listen';
import { memberOf } from '#/server/core/sessions';

/** The phone's word that the member lets the browser in. Others say that he has scanned its code, or refused. */
const confirmed = 2;

/**
 * A phone lets a browser in whose code it has scanned. The member who is signed in there is that of the phone's token,
 * whatever name it sends. A browser sends the token in the list of protocols, a phone in its headers.
 */
export function routes(server: FastifyInstance, callOf: (request?: FastifyRequest) => Call) {
  server.get('/ws/qr/login/mb/:project/:tenant/:uuid', { websocket: true }, (socket, request) => {
    const { headers } = request;
    const [, sent] = headers['sec-websocket-protocol']?.split(/,\s*/) ?? [];
    const member = memberOf(callOf(), sent ?? String(headers.token));
    if (!member) return socket.close(1002, '登录已失效，请重新登录');
    listen(socket, request, ({ type }) => {
      if (type === confirmed) socket.send(JSON.stringify({ status: 200, msg: '登录成功' }));
    });
  });
}
