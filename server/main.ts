import { join } from 'node:path';
import { createServer } from './core/server';

/** `PORT` and `DATA` choose port and data folder, `TEST=1` turns the test switches on. */
const { PORT = '8080', DATA, TEST } = process.env;
const root = join(import.meta.dirname, '..');

const server = await createServer({
  data: DATA || join(root, '.data'),
  test: TEST === '1',
  app: process.env.APP ?? join(root, 'dist/web'),
});
const address = await server.listen({ port: Number(PORT), host: TEST === '1' ? '127.0.0.1' : '0.0.0.0' });
console.log(address);
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => server.close().then(() => process.exit()));
