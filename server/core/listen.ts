import type { WebSocket } from '@fastify/websocket';
import type { FastifyRequest } from 'fastify';
import { read, type Takes } from './input';
import { parseJson, Refusal } from './refusal';
import { turn } from './turns';

/**
 * What comes over a socket is a record in JSON, of plain values and of what it `takes` besides. Whoever sends anything
 * else is cut off, and nobody else notices. One record is heard after the other, and none once the line is closed.
 */
export function listen(socket: WebSocket, request: FastifyRequest, hear: (message: any) => unknown, takes?: Takes) {
  let last = Promise.resolve();
  let waiting = 0;

  async function next(data: unknown) {
    await turn(request);
    try {
      if (socket.readyState === socket.OPEN) await hear(read(parseJson(String(data)), takes));
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error);
      socket.close(1008, error instanceof Refusal ? error.message : '服务器出错了');
    }
    if (!--waiting) socket.resume();
  }

  socket.on('message', (data: unknown) => {
    // What has arrived together with it still comes.
    socket.pause();
    waiting++;
    last = last.then(() => next(data));
  });
}
