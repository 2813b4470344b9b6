import { Duplex } from 'node:stream';
import type { WebSocket } from '@fastify/websocket';
import type { FastifyRequest } from 'fastify';
import { limits } from '#/server/core/limits';
import { turn } from '#/server/core/turns';

/** A socket as the message broker reads and writes it. */
export class Wire extends Duplex {
  private heard = 0;

  constructor(private readonly socket: WebSocket, request: FastifyRequest) {
    super();
    socket.on('message', async (data: Buffer) => {
      // Members send no more than a sign-in and pings: a line that brings more is cut.
      this.heard += data.length;
      if (this.heard > limits.message) return socket.terminate();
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
