import type { Socket } from 'node:net';
import { setImmediate as nextRound, setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { limits } from './limits';
import { worked } from './patience';

/** For each address: when the last turn that it has asked for is over. */
type Ends = Map<string, Promise<void>>;

/** A turn of that address, which waits for the one before it. */
function next(ends: Ends, ip: string, take: (last?: Promise<void>) => Promise<void>) {
  const end = take(ends.get(ip));
  ends.set(ip, end);
  void end.then(() => ends.get(ip) === end && ends.delete(ip));
}

const work: Ends = new Map();
const bodies: Ends = new Map();

/**
 * Waits for a request's turn: one piece of work for a network address, then one for the next. A turn lasts until the work is
 * done or waits for something. A client that has gone gets none.
 */
export const turn = ({ ip, raw: { socket } }: FastifyRequest) => new Promise<void>((begin) => {
  async function take(last?: Promise<void>) {
    await last;
    if (socket.destroyed) return;
    const before = worked();
    begin();
    await new Promise(process.nextTick); // Comes when the work has paused.
    const took = worked() - before;
    // Between two pieces of work Node accepts one new connection. A rest after long work lets in all that wait.
    await (took > 10 ? wait(took / 10) : nextRound());
  }
  next(work, ip, take);
});

/**
 * A large body comes in when the one before it from its address is answered: a thousand at once would fill the memory. One
 * that comes slowly, or never to its end, holds up the next for a moment only.
 */
export const bodyTurn = ({ ip, raw: { socket } }: FastifyRequest, reply: FastifyReply) => new Promise<void>((begin) => {
  const answered = new Promise((done) => reply.raw.once('close', done));
  next(bodies, ip, async (last) => {
    await last;
    if (socket.destroyed) return;
    begin();
    await Promise.race([answered, wait(limits.slowBody, undefined, { ref: false })]);
  });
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
