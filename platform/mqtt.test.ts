import { connect, createServer, type AddressInfo, type Socket } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { expect, it, onTestFinished, vi } from 'vitest';
import { startTestServer } from '#/server/core/startTestServer';
import { MqttConnection } from './mqtt';

let tellOfNetwork = (_state: { isConnected: boolean }) => {};
vi.mock('./network', () => ({
  network: {
    watch(listener: typeof tellOfNetwork) {
      tellOfNetwork = listener;
      return { remove() {} };
    },
  },
}));

const guest = await startTestServer();
const { token } = await guest.signIn('13800138000');

/** The way to the broker, which can be cut. */
async function openWay() {
  const sockets: Socket[] = [];
  const { hostname, port } = new URL(guest.address);
  const way = createServer((socket) => {
    const on = connect(Number(port), hostname);
    socket.on('error', () => {}).on('close', () => on.destroy()).pipe(on).on('error', () => {}).pipe(socket);
    sockets.push(socket);
  });
  await new Promise<void>((ready) => void way.listen(0, '127.0.0.1', ready));
  return { port: (way.address() as AddressInfo).port, cut: () => sockets.at(-1)!.destroy() };
}

it('opens a line again that has stood for a while, though no timer runs in the background', async () => {
  const { port, cut } = await openWay();
  const line = new MqttConnection();
  onTestFinished(() => {
    vi.unstubAllGlobals();
    vi.useRealTimers();
    return line.disconnect();
  });
  const states: boolean[] = [];
  line.on('action', ({ state }) => states.push(state));
  line.initClient({ host: '127.0.0.1', port });
  await line.connect({ username: 'u1', password: token });
  await expect.poll(() => states).toEqual([true]);

  for (const timer of ['setTimeout', 'setInterval']) vi.stubGlobal(timer, () => 0);
  vi.setSystemTime(Date.now() + 90_000);
  cut();
  await expect.poll(() => states).toEqual([true, false, true]);
  // A line that is cut as soon as it stands has to wait: two phones in one name would cut each other for ever.
  cut();
  await expect.poll(() => states).toEqual([true, false, true, false]);
  await wait(200);
  expect(states).toHaveLength(4);
  // A change of the network makes the waiting line try again.
  tellOfNetwork({ isConnected: true });
  await expect.poll(() => states).toEqual([true, false, true, false, true]);
});
