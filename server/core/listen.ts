import type { WebSocket } from '@fastify/websocket';
import type { FastifyRequest } from 'fastify';
import { read, type Takes } from './input';
import { parseJson, Refusal } from './refusal';
import { turn } from './turns';

/**
 * Hears the messages of a socket: each is a record in JSON, of plain values and of what it `takes` besides. A phone that
 * sends anything else is cut off, and nobody else notices. Messages are heard one after the other, and none once the line
 * is closed.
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
    // Messages that have arrived together with this one still come.
    socket.pause();
    waiting++;
    last = last.then(() => next(data));
  });
}
