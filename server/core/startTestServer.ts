import { afterAll } from 'vitest';
import { createServer } from './server';
import { TestClient } from './testClient';

/** A real server for one file of tests, with its tables in memory. Answers a guest's client. */
export async function startTestServer() {
  const server = await createServer({ data: ':memory:', test: true });
  afterAll(() => server.close());
  return new TestClient(await server.listen({ port: 0, host: '127.0.0.1' }));
}
