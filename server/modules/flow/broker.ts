import type { DatabaseSync } from 'node:sqlite';
import { Aedes, type Client } from 'aedes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { projectName } from '#/server/core/project';
import { memberOf } from '#/server/core/sessions';
import { Wire } from '#/server/modules/flow/wire';

const brokers = new WeakMap<DatabaseSync, Aedes>();

const topicOf = (member: string) => `${projectName}/${member}/flow`;

/** Sends a message to all devices of a member that listen. */
export function publish({ database }: Call, member: string, message: object) {
  const packet = { cmd: 'publish', topic: topicOf(member), payload: JSON.stringify(message), qos: 0, retain: false, dup: false } as const;
  brokers.get(database)?.publish(packet, () => {});
}

/**
 * The message broker. A member signs in with his id and the token of his sign-in, hears what is meant for him, and says
 * nothing himself.
 */
export function routes(server: FastifyInstance, callOf: (request?: FastifyRequest) => Call) {
  const logins = new WeakMap<Client, { member: string; token: string }>();
  /** The member who listens on a line, as long as his sign-in holds. */
  const memberAt = (client: Client) => {
    const login = logins.get(client);
    return login && memberOf(callOf(), login.token) === login.member ? login.member : undefined;
  };

  const broker = new Aedes({
    // A device's own name, last will and stored session are dropped: with them it could disturb others.
    preConnect(_client, packet, answer) {
      Object.assign(packet, { clientId: '', clean: true, will: undefined });
      answer(null, true);
    },
    authenticate(client, member = '', password, answer) {
      logins.set(client, { member, token: String(password ?? '') });
      answer(null, Boolean(memberAt(client)));
    },
    authorizeSubscribe(client, subscription, answer) {
      const member = memberAt(client);
      answer(null, member && subscription.topic === topicOf(member) ? subscription : null);
    },
    authorizePublish: (_client, _packet, answer) => answer(new Error('Members only listen')),
    authorizeForward(client, packet) {
      if (memberAt(client)) return packet;
      client.close();
      return null;
    },
  });

  brokers.set(callOf().database, broker);
  server.addHook('onReady', () => broker.listen());
  server.addHook('preClose', (done) => broker.close(done));
  server.get('/mqtt', { websocket: true }, (socket, request) => void broker.handle(new Wire(socket, request), request.raw));
}
