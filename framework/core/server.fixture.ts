import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';

interface Asked {
  method: string;
  /** The path with its query. */
  url: string;
  headers: IncomingHttpHeaders;
  body: string;
}

interface Reply {
  status?: number;
  /** A record goes out as JSON. */
  body?: unknown;
  type?: string;
  /** Milliseconds before the answer. */
  after?: number;
}

/** A real server for tests: it answers each path as told, and remembers what it was asked. */
export async function startServer() {
  const replies: Record<string, Reply | ((asked: Asked) => Reply)> = {};
  const asked: Asked[] = [];

  const server = createServer(async (request, response) => {
    const body = await text(request).catch(() => undefined);
    if (body === undefined) return; // The client has broken off.
    const { method = '', url = '', headers } = request;
    asked.push({ method, url, headers, body });
    const reply = replies[url.split('?')[0]] ?? { status: 404 };
    const {
      status = 200,
      body: answer = '',
      type,
      after = 0,
    } = typeof reply === 'function' ? reply(asked.at(-1)!) : reply;
    await wait(after);
    const isText = typeof answer === 'string' || Buffer.isBuffer(answer);
    response.writeHead(status, { 'Content-Type': type ?? (isText ? 'text/plain' : 'application/json') });
    response.end(isText ? answer : JSON.stringify(answer));
  });
  await new Promise<void>((resolve) => void server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  return {
    origin,
    replies,
    asked,
    close() {
      server.closeAllConnections();
      return new Promise((resolve) => server.close(resolve));
    },
  };
}
