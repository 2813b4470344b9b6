/*
 * Checks how requests take turns: fairly between addresses, with rests after long work, with a
 * limit on unanswered requests of a connection, and with large bodies let in one by one. The first
 * two tests call `turn` directly with a minimal request. The other two talk to a running server,
 * partly over raw sockets, because they need requests that an ordinary client would not send.
 */
import { once } from 'node:events';
import { connect } from 'node:net';
import type { FastifyRequest } from 'fastify';
import { expect, test } from 'vitest';
import { limits } from './limits';
import { worked } from './patience';
import { startTestServer } from './startTestServer';
import { turn } from './turns';

/**
 * `turn` reads nothing but the address and whether the socket is destroyed. Each request gets a
 * socket of its own unless one is passed.
 */
const from = (ip: string, socket = { destroyed: false }) => ({ ip, raw: { socket } }) as FastifyRequest;

test('the second request of an address comes after the first of others, and none whose caller has gone', async () => {
  const leaving = { destroyed: false };
  const done: string[] = [];
  const ask = async (name: string, request: FastifyRequest) => {
    await turn(request);
    done.push(name);
    // The first work to finish marks the caller of `gone` as having left, while its request still
    // waits behind a1 and a2.
    leaving.destroyed = true;
  };
  const first = [ask('a1', from('a')), ask('a2', from('a'))];
  // Not awaited: a turn that is skipped never begins, so this promise stays pending for good.
  void ask('gone', from('a', leaving));
  await Promise.all([...first, ask('a3', from('a')), ask('b1', from('b'))]);
  expect(done.join(' ')).toBe('a1 b1 a2 a3');
});

test('after long work new connections come in, more than one', async () => {
  let rounds = 0;
  // Counts the rounds of the event loop. `next` is renewed each time so that the last one can be
  // cancelled; otherwise the loop would run on.
  let next = setImmediate(function count() {
    rounds++;
    next = setImmediate(count);
  });
  const between: number[] = [];
  await Promise.all([1, 2, 3].map(async () => {
    await turn(from('a'));
    between.push(rounds);
    const before = worked();
    // Keeps the thread busy until 300 are worked. The rest that follows is a tenth of that, 30
    // milliseconds, instead of a single round.
    while (worked() - before < 300);
    // Set to zero after the work, so the next turn reads just the rounds of the rest. The first
    // turn had no rest before it and is left out below.
    rounds = 0;
  }));
  clearImmediate(next);
  // On a busy machine one rest may be over before anything could come.
  expect(Math.max(...between.slice(1))).toBeGreaterThan(2);
});

test('a connection that asks on and on without waiting for answers is closed', async () => {
  const { port, hostname } = new URL((await startTestServer()).address);
  const send = async (requests: number) => {
    const socket = connect(Number(port), hostname);
    let answers = 0;
    socket.on('data', (data) => {
      // One chunk may hold several answers, so the status lines in it are counted.
      answers += String(data).split('HTTP/1.1 200').length - 1;
      if (answers === requests) socket.destroy();
    });
    socket.write('GET /login/user/token HTTP/1.1\r\nhost: x\r\n\r\n'.repeat(requests));
    await once(socket, 'close');
    return answers;
  };
  // At the limit all are answered, and the client hangs up itself. One more makes the server close
  // the connection before any answer is out.
  expect(await send(limits.unanswered)).toBe(limits.unanswered);
  expect(await send(limits.unanswered + 1)).toBe(0);
});

test('large bodies of an address come in one after the other, and one that does not end holds up nobody for long', async () => {
  limits.slowBody = 3000; // A busy machine, too, answers the others by then.
  limits.largeBodies = 2;
  const guest = await startTestServer();
  const { port, hostname } = new URL(guest.address);
  const endless = connect(Number(port), hostname);
  const head = ['POST /login/user/token HTTP/1.1', 'host: x', 'content-type: application/json', 'content-length: 100000'];
  // Promises 100000 bytes and sends one, so this body holds the address's turn until `slowBody` is
  // over.
  await new Promise<void>((sent) => endless.write(`${head.join('\r\n')}\r\n\r\n{`, () => sent()));
  await guest.post('/login/user/token');

  const answered: string[] = [];
  const send = async (name: string, length: number, from?: string) => {
    const headers = { 'content-type': 'application/json', ...(from && { 'x-forwarded-for': from }) };
    const body = JSON.stringify({ text: 'x'.repeat(length) });
    const reply = await guest.fetch('/login/user/token', { method: 'POST', headers, body });
    answered.push(name);
    return (await reply.json()).msg;
  };
  const read = '提交的数据有误'; // No text may be that long.
  const large = send('large', 100_000);
  await guest.post('/login/user/token');
  // It waits. Another one would fill the memory, and is told so at once.
  const others = [send('one too many', 900_000), send('small', 100), send('from elsewhere', 100_000, '10.0.0.2')];
  expect(await Promise.all(others)).toEqual(['服务器繁忙，请稍后再试', '请先登录', read]);
  expect(answered).toHaveLength(3);
  // `large` gets in once the endless body has used up its time. That one still counts as under
  // way, so `large again` is the second of two and just fits.
  expect([await large, await send('large again', 100_000)]).toEqual([read, read]);
  endless.destroy();
});
