import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { DatabaseSync } from 'node:sqlite';
import websocket from '@fastify/websocket';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { fillSampleData } from '#/server/sample';
import { allowOrigin } from './allowOrigin';
import { Call } from './call';
import { Clock, timeText } from './clock';
import { compressAnswers } from './compressAnswers';
import { dataOperations } from './data';
import { emptyTables, openDatabase } from './database';
import { limits } from './limits';
import { loadModules } from './modules';
import { makePlans } from './plan';
import { fillRegions } from './regions';
import { serveApp } from './serveApp';
import { serveFiles } from './serveFiles';
import { serveOperations } from './serveOperations';
import { serveTestSwitches } from './serveTestSwitches';
import { serveTexts } from './serveTexts';
import { memberOf } from './sessions';
import { speakProtocol } from './speakProtocol';
import { giveTurns } from './turns';

interface ServerOptions {
  /** The folder of the tables and uploads, or ':memory:'. */
  data: string;
  /** Stands in for WeChat and Alipay, and fills new tables with sample data. Otherwise they hold the country's regions alone. */
  sample?: boolean;
  /** Offers the switches under /test/ and tells the app so. */
  test?: boolean;
  /** The folder of the built app. */
  app?: string;
  /** Another origin from which the app may ask, during development. */
  devOrigin?: string;
}

/** App, data and files from one origin. */
export async function createServer(options: ServerOptions): Promise<FastifyInstance> {
  const { data, sample = true, test = false, app, devOrigin } = options;
  const clock = new Clock();
  const fill = (database: DatabaseSync) => (sample ? fillSampleData : fillRegions)(database, clock.now);
  const database = openDatabase(data, fill);

  const inMemory = data === ':memory:';
  const uploads = inMemory ? mkdtempSync(join(tmpdir(), 'mall-')) : resolve(data, 'files');
  const modules = await loadModules();
  const plans = makePlans(database, modules.views);
  const callOf = (request?: FastifyRequest) => {
    const origin = request && `${request.protocol}://${request.host}`;
    const time = clock.now;
    const moment = time.getTime();
    const circumstances = { database, now: timeText(time), moment, origin, client: request?.ip, test, sample, plans, uploads };
    const { token: sent, authorization = '' } = request?.headers ?? {};
    const token = String(sent ?? authorization.replace(/^Bearer /i, ''));
    const member = token && memberOf(new Call(circumstances), token);
    return new Call({ ...circumstances, token, member: member || '', expired: Boolean(token && !member) });
  };

  const server = fastify({
    requestTimeout: limits.arrival,
    connectionTimeout: limits.silence,
    // A proxy on this machine says who asks, and that he came by https. Others could say anything.
    trustProxy: 'loopback',
    // Pages join addresses with one slash too many.
    rewriteUrl: ({ url = '/' }) => url.replace(/^[^?]+/, (path) => path.replace(/\/{2,}/g, '/')),
    // Pages also append a second `pn` to some addresses. The last value counts, so that no operation has to expect a list.
    routerOptions: { querystringParser: (text) => Object.fromEntries(new URLSearchParams(text)) },
  });
  giveTurns(server);
  if (devOrigin) allowOrigin(server, devOrigin);
  speakProtocol(server);
  compressAnswers(server);
  await server.register(websocket, { options: { maxPayload: limits.message } });

  server.addHook('preHandler', async ({ routeOptions }) => {
    if (routeOptions.url === '/*') return;
    const call = callOf();
    call.transaction(() => modules.due(call));
  });
  if (test) {
    const reset = () => {
      emptyTables(database);
      fill(database);
    };
    serveTestSwitches(server, { modules, clock, callOf, reset });
  }

  serveOperations(server, { ...dataOperations(plans, modules.lookups), ...modules.operations }, callOf);
  modules.routes(server, callOf, await serveFiles(server, uploads, callOf));
  serveTexts(server);
  if (app) await serveApp(server, app, test);

  server.addHook('onClose', () => {
    database.close();
    if (inMemory) rmSync(uploads, { recursive: true });
  });
  return server;
}
