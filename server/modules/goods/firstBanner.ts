import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';

/** A browser asks for the home page's first banner while the app is still on its way, and so without knowing its name. */
export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get('/first-banner', (request, reply) => {
    const banner = callOf(request).row(`select picture(pictures) path from banner it
      where place = '首页' and shown order by sort limit 1`);
    if (!banner?.path) return reply.code(404).send();
    // The address is the one for which the app will ask: the browser loads the picture once.
    return reply.redirect(`/file/static/preview?relativePath=${banner.path}&${request.url.split('?')[1]}`);
  });
}
