import type { Socket } from 'node:net';
import { setImmediate as nextRound, setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { limits } from './limits';
import { worked } from './patience';
import { refuse } from './refusal';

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

/** Counts requests until they are answered. Answers how many there are with the same key, this one among them. */
function counter<Key>() {
  const counts = new Map<Key, number>();
  return (key: Key, reply: FastifyReply) => {
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    reply.raw.once('close', () => {
      const left = counts.get(key)! - 1;
      if (left) counts.set(key, left);
      else counts.delete(key);
    });
    return count;
  };
}

const largeBodies = counter<string>();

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
 * that comes slowly, or never to its end, holds up the next for a moment only. With too many under way it is refused: nobody
 * can tell whether the callers of those that wait have gone.
 */
export const bodyTurn = ({ ip, raw: { socket } }: FastifyRequest, reply: FastifyReply) => new Promise<void>((begin) => {
  if (largeBodies(ip, reply) > limits.largeBodies) throw refuse('服务器繁忙，请稍后再试');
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
  const ofConnection = counter<Socket>();
  server.addHook('onRequest', ({ raw: { socket } }, reply, goOn) => {
    if (ofConnection(socket, reply) > limits.unanswered) socket.destroy();
    else goOn();
  });
  server.addHook('preHandler', (request) => turn(request));
}
