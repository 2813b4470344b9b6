import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from './call';
import { timeText, type Clock } from './clock';
import { latestCode } from './codes';
import { factsOf } from './columns';
import type { Module } from './modules';
import { refuse } from './refusal';
import { RequestLog } from './requestLog';
import { tables } from './schema';

interface Preset {
  path: string;
  /** A text that the JSON of query and body must hold. */
  match?: string;
  times?: number;
  /** Milliseconds. */
  delay?: number;
  /** Answered in place of the real reply. */
  body?: any;
  /** An HTTP status that fails the request. */
  status?: number;
}

interface Parts {
  modules: Required<Module>;
  clock: Clock;
  callOf: (request?: FastifyRequest) => Call;
  /** Fills the tables with sample data anew. */
  reset: () => void;
}

/** What tests may do to the server: each a POST to /test/ and its name. */
export function serveTestSwitches(server: FastifyInstance, { modules, clock, callOf, reset }: Parts) {
  const log = new RequestLog();
  let presets: Preset[] = [];
  const lastingRows: object[] = [];

  const switches: Record<string, (call: Call, body: any) => object | void> = {
    reset(call) {
      clock.set(new Date());
      log.entries = [];
      presets = [];
      reset();
      for (const row of lastingRows) switches.row(call, row);
    },
    requests: () => ({ dataPack: log.entries }),
    reply(_call, preset: Preset) {
      presets.push({ times: 1, ...preset });
    },
    sms: (call, { phone }) => ({ code: latestCode(call, phone)?.code }),
    clock(_call, { seconds, time }) {
      if (time) clock.set(new Date(time));
      else clock.move(seconds);
      return { now: timeText(clock.now) };
    },

    /**
     * `key` is the value of the table's key, or a record when it has several columns. Money is in fen. A row that `lasts`
     * is written again after each reset.
     */
    row(call, { table, key, values, lasts }) {
      if (lasts) lastingRows.push({ table, key, values });
      if (!Object.hasOwn(tables, table)) throw refuse(`没有表"${table}"`);
      const named: Record<string, any> = typeof key === 'object' ? key : { [tables[table].key[0]]: key };
      const unknown = Object.keys({ ...named, ...values }).find((name) => !Object.hasOwn(factsOf(table), name));
      if (unknown) throw refuse(`表"${table}"没有列"${unknown}"`);
      const where = Object.keys(named).map((name) => `${name} = :${name}`).join(' and ');
      const old = call.row(`select guid from ${table} where ${where}`, named);
      if (values === null) call.run(`delete from ${table} where ${where}`, named);
      else if (old) call.update(table, old.guid, values);
      else call.insert(table, { ...named, ...values });
    },

    move(call, { table, ...move }) {
      if (!Object.hasOwn(modules.moves, table)) throw refuse(`"${table}"没有可用的流转`);
      modules.moves[table](call, move);
    },
    ...modules.switches,
  };

  for (const [name, work] of Object.entries(switches)) {
    server.post(`/test/${name}`, async (request) => {
      const call = callOf();
      const result = name === 'reset' ? work(call, {}) : call.transaction(() => work(call, request.body ?? {}));
      return { success: true, status: 200, ...result };
    });
  }

  server.addHook('preHandler', async (request, reply) => {
    const { url, query, body, routeOptions } = request;
    if (routeOptions.url === '/*' || url.startsWith('/test/')) return;
    log.add(request, timeText(clock.now));
    const preset = presets.find(({ path, match = '' }) =>
      url.split('?')[0] === path && JSON.stringify([query, body]).includes(match));
    if (!preset) return;
    preset.times!--;
    presets = presets.filter(({ times }) => times! > 0);
    if (preset.delay) await wait(preset.delay);
    const { status, body: answer = status && { success: false, status, msg: '服务器出错了' } } = preset;
    if (answer !== undefined) return reply.code(status ?? 200).send(answer);
  });
}
