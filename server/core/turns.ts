import type { Socket } from 'node:net';
import { setImmediate as nextRound, setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { limits } from './limits';
import { worked } from './patience';

/** When the last turn that an address has asked for is over. */
const ends = new Map<string, Promise<void>>();

/**
 * Everybody gets his turn: one piece of work for a network address, then one for the next. A turn lasts until the work is
 * done or waits for something. For whoever has gone it never comes.
 */
export const turn = ({ ip, raw: { socket } }: FastifyRequest) => new Promise<void>((begin) => {
  async function take(last?: Promise<void>) {
    await last;
    if (socket.destroyed) return;
    const before = worked();
    begin();
    await new Promise(process.nextTick); // Comes when the work has paused.
    const took = worked() - before;
    // Between two pieces of work Node lets in one new connection, during a rest all that wait.
    await (took > 10 ? wait(took / 10) : nextRound());
  }
  const end = take(ends.get(ip));
  ends.set(ip, end);
  void end.then(() => ends.get(ip) === end && ends.delete(ip));
});

/** Every request waits for its turn. A connection that asks on and on without reading is closed. */
export function giveTurns(server: FastifyInstance) {
  const unanswered = new WeakMap<Socket, number>();
  const count = (socket: Socket, change: number) => {
    const now = (unanswered.get(socket) ?? 0) + change;
    unanswered.set(socket, now);
    return now;
  };
  server.addHook('onRequest', ({ raw: { socket } }, reply, goOn) => {
    reply.raw.once('close', () => count(socket, -1));
    if (count(socket, 1) > limits.unanswered) socket.destroy();
    else goOn();
  });
  server.addHook('preHandler', (request) => turn(request));
}
