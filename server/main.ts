import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createServer } from './core/server';

/**
 * `PORT` and `DATA` choose port and data folder, `APP` the folder of the built app, `TEST=1` turns the test switches
 * on. Port 0 is any that is free. `SAMPLE=0` begins a new data folder without sample data. `DEV_ORIGIN` is where the app
 * comes from while it is developed.
 */
const { PORT = '8080', DATA, APP, TEST, SAMPLE, DEV_ORIGIN } = process.env;
const root = join(import.meta.dirname, '..');
const test = TEST === '1';
const sample = SAMPLE !== '0';

const server = await createServer({
  data: DATA || join(root, '.data'),
  app: APP ?? join(root, 'dist/web'),
  devOrigin: DEV_ORIGIN,
  sample,
  test,
});
// The test switches let anybody do anything, so they can only be reached from this machine.
await server.listen({ port: Number(PORT), host: test ? '127.0.0.1' : '0.0.0.0' });
const { port } = server.server.address() as AddressInfo;
// Tests ask the address that they read here, and some machines take seconds to look "localhost" up.
console.log(`\n  http://${test ? '127.0.0.1' : 'localhost'}:${port}\n`);
if (sample) {
  console.log(`  手机号        姓名    密码都是 abc123
  13800138000  张三    普通会员
  13800138002  李四    黄金会员，支付密码 123456
  13800138005  陈静    店主
`);
}

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => server.close().then(() => process.exit()));
}
