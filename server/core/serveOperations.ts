/*
 * Turns a table of operations into HTTP routes. A key that starts with a slash becomes a route of
 * its own; other keys wait for the catch-all under `/pelv/`, which builds candidate keys from the
 * address, query and body. Both ways end in `answer`, which makes a fresh call for the request and
 * hands it to `perform`.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { pageOf } from '#/pages/units';
import type { Call } from './call';
import { perform, type Operation } from './operation';
import { refuse } from './refusal';

/** Serves operations under their own addresses and under func units. A func unit without `ftype` answers a page's path. */
export function serveOperations(
  server: FastifyInstance,
  operations: Record<string, Operation>,
  callOf: (request: FastifyRequest) => Call,
) {
  // Body fields win over query fields of the same name; a missing body adds nothing.
  const answer = (operation: Operation, request: FastifyRequest) =>
    perform(operation, callOf(request), { ...(request.query as object), ...(request.body as object) });
  const method = ['GET', 'POST'];

  for (const [url, operation] of Object.entries(operations)) {
    if (url.startsWith('/')) server.route({ method, url, handler: async (request) => answer(operation, request) });
  }

  server.route({
    method,
    url: '/pelv/*',
    async handler(request) {
      const func = request.url.split('?')[0];
      const name = /(\w+)\.func$/.exec(func)?.[1];
      const { ftype, viewItemId } = request.query as any;
      if (!ftype) {
        const path = pageOf(func, viewItemId);
        if (!path) throw refuse(`功能"${viewItemId || name}"不存在`);
        return { success: true, status: 200, dataPack: { path } };
      }
      // The body's `dotype` or `type` names the variant, unless the operation has none.
      const { dotype, type } = (request.body ?? {}) as any;
      // The order decides: `/pelv/a/b.func?ftype=save` with the body `{ type: 'x' }` tries "b save
      // undefined", "b save x", then "b save". So a variant goes before the general operation, and
      // `dotype` before `type`.
      const keys = [`${name} ${ftype} ${dotype}`, `${name} ${ftype} ${type}`, `${name} ${ftype}`];
      const key = keys.find((text) => Object.hasOwn(operations, text));
      // The message names the variant only when `dotype` was sent, otherwise the general key.
      if (!key) throw refuse(`操作"${keys[dotype ? 0 : 2]}"不存在`);
      return answer(operations[key], request);
    },
  });
}
