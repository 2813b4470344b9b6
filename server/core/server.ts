import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { DatabaseSync } from 'node:sqlite';
import multipart from '@fastify/multipart';
import websocket from '@fastify/websocket';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import type { Entity } from '#/framework/data/entity';
import { fillSampleData } from './firstRows';
import { Call } from './call';
import { Clock, timeText } from './clock';
import { dataOperations } from './data';
import { emptyTables, openDatabase } from './database';
import { loadModules } from './module';
import type { Operation } from './operation';
import { makePlans } from './plan';
import { RequestLog } from './requestLog';
import { serveApp } from './serveApp';
import { serveFiles } from './serveFiles';
import { serveOperations } from './serveOperations';
import { serveTestSwitches } from './serveTestSwitches';
import { memberOf } from './sessions';
import { speakProtocol } from './speakProtocol';
import { pageTexts, projectTexts } from './texts';

export interface ServerOptions {
  /** The folder of the tables and uploads, or ':memory:'. */
  data: string;
  /** Offers the switches under /test/ and tells the app so. */
  test?: boolean;
  /** The folder of the built app. */
  app?: string;
}

/** App, data and files from one origin. */
export async function createServer({ data, test = false, app }: ServerOptions): Promise<FastifyInstance> {
  const clock = new Clock();
  const fill = (database: DatabaseSync) => fillSampleData(database, clock.now);
  const database = openDatabase(data, fill);

  const callOf = (request?: FastifyRequest) => {
    const circumstances = { database, now: timeText(clock.now), test };
    const { token, authorization = '' } = request?.headers ?? {};
    const sent = String(token ?? authorization.replace(/^Bearer /i, ''));
    const member = sent && memberOf(new Call(circumstances), sent);
    return new Call({ ...circumstances, member: member || '', expired: Boolean(sent && !member) });
  };

  const server = fastify({
    bodyLimit: 20 * 1024 * 1024,
    // Pages join addresses with one slash too many.
    rewriteUrl: ({ url = '/' }) => url.replace(/^[^?]+/, (path) => path.replace(/\/{2,}/g, '/')),
  });
  speakProtocol(server);
  await server.register(multipart, { limits: { fileSize: 200 * 1024 * 1024 } });
  await server.register(websocket);

  const modules = await loadModules();
  const log = new RequestLog();
  server.addHook('preHandler', async ({ method, url, query, body, routeOptions }) => {
    if (routeOptions.url === '/*' || url.startsWith('/test/')) return;
    log.add({ time: timeText(clock.now), method, path: url.split('?')[0], query, body });
    const call = callOf();
    call.transaction(() => modules.forEach((module) => module.due?.(call)));
  });
  if (test) {
    const reset = () => {
      emptyTables(database);
      fill(database);
    };
    serveTestSwitches(server, { modules, clock, log, callOf, reset });
  }

  const plans = makePlans(database, modules.flatMap(({ views = [] }) => views));
  const lookups = Object.assign({}, ...modules.map((module) => module.lookups)) as Record<string, Entity>;
  const operations: Record<string, Operation> = Object.assign(dataOperations(plans, lookups), ...modules.map((module) => module.operations));
  serveOperations(server, operations, callOf);
  for (const module of modules) module.routes?.(server, callOf);

  const inMemory = data === ':memory:';
  const uploads = inMemory ? mkdtempSync(join(tmpdir(), 'mall-')) : resolve(data, 'files');
  server.addHook('onClose', () => {
    database.close();
    if (inMemory) rmSync(uploads, { recursive: true });
  });
  await serveFiles(server, uploads, callOf);
  server.get<{ Querystring: Record<string, string> }>('/lang/static', ({ query }) => projectTexts(query.locale));
  server.get<{ Querystring: Record<string, string> }>('/lang/ref', ({ query }) => pageTexts(query.locale, query.bizPath));
  if (app) await serveApp(server, app, test);
  return server;
}
