/*
 * Checks over a real socket that `listen` hears packets one at a time and holds the sender back
 * while it is busy. `line` starts a server for each test, closes it afterwards, and counts
 * messages that arrive apart from those that `hear` has finished.
 */
import { setTimeout as wait } from 'node:timers/promises';
import websocket, { type WebSocket as Socket } from '@fastify/websocket';
import fastify from 'fastify';
import { expect, onTestFinished, test } from 'vitest';
import { listen } from './listen';

/** A line to a server that gives each packet to `hear`. */
async function line(hear: (packet: any, socket: Socket) => unknown) {
  const server = fastify();
  onTestFinished(() => server.close());
  await server.register(websocket);
  let arrived = 0;
  server.get('/', { websocket: true }, (socket, request) => {
    socket.on('message', () => arrived++);
    listen(socket, request, (packet) => hear(packet, socket), { text: String });
  });
  // Port 0 lets the system choose a free one.
  const socket = new WebSocket((await server.listen({ port: 0, host: '127.0.0.1' })).replace('http', 'ws'));
  await new Promise((open) => (socket.onopen = open));
  return { say: (packet: object) => socket.send(JSON.stringify(packet)), arrived: () => arrived };
}

test('a packet is heard when the last one is done, and none after the line is closed', async () => {
  const heard: string[] = [];
  const { say } = await line(async ({ name }, socket) => {
    heard.push(`${name} begins`);
    // Were packets heard side by side, b would end long before a.
    await wait(name === 'a' ? 30 : 1);
    heard.push(`${name} ends`);
    if (name === 'c') socket.close();
  });
  for (const name of ['a', 'b', 'c', 'd']) say({ name });
  await expect.poll(() => heard).toContain('c ends');
  // Time enough for d to be heard by mistake.
  await wait(50);
  expect(heard.join(', ')).toBe('a begins, a ends, b begins, b ends, c begins, c ends');
});

test('who sends more than can be heard keeps it on his side', async () => {
  let goOn = () => {};
  // Keeps the first packet unfinished until `goOn` is called.
  const held = new Promise<void>((resolve) => (goOn = resolve));
  let heard = 0;
  const { say, arrived } = await line(async () => {
    await held;
    heard++;
  });
  // 50 million characters in all, far more than buffers along the way should take in.
  for (let packet = 0; packet < 100; packet++) say({ text: 'x'.repeat(500_000) });
  await wait(300);
  expect(arrived()).toBeLessThan(10);
  goOn();
  // Held back does not mean lost: all 100 are heard in the end.
  await expect.poll(() => heard, { timeout: 20_000 }).toBe(100);
});
