import type { FastifyInstance } from 'fastify';

/** With fast refresh the app comes from its bundler's origin and asks this server from there. */
export function allowOrigin(server: FastifyInstance, origin: string) {
  server.addHook('onRequest', async ({ method, headers }, reply) => {
    reply.header('access-control-allow-origin', origin);
    if (method !== 'OPTIONS') return;
    reply.header('access-control-allow-headers', headers['access-control-request-headers'] ?? '');
    return reply.code(204).send();
  });
}
