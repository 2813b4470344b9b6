import { Duplex } from 'node:stream';
import type { WebSocket } from '@fastify/websocket';
import type { FastifyRequest } from 'fastify';
import { turn } from '#/server/core/turns';

/** Bytes of a sign-in and a week of pings. Members send no more, and a phone whose line is cut opens another. */
const enough = 20_000;

/** A socket as the message broker reads and writes it. */
export class Wire extends Duplex {
  private heard = 0;

  constructor(private readonly socket: WebSocket, request: FastifyRequest) {
    super();
    socket.on('message', async (data: Buffer) => {
      this.heard += data.length;
      if (this.heard > enough) return socket.terminate();
      await turn(request);
      this.push(data);
    });
    socket.on('error', (error: Error) => this.destroy(error));
    socket.on('close', () => this.destroy());
  }

  _read() {}

  /** All that has arrived: the broker reads once and expects everything, while a stream would give one piece. */
  read(size?: number | null) {
    return super.read(size ?? this.readableLength);
  }

  _write(data: Buffer, _encoding: string, done: (error?: Error | null) => void) {
    this.socket.send(data, done);
  }

  _destroy(error: Error | null, done: (error: Error | null) => void) {
    this.socket.close();
    done(error);
  }
}
