import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Entity } from '#/framework/data/entity';
import type { Call } from './call';
import type { Operation } from './operation';
import type { View } from './view';

/** What a file under `modules/` may declare, each as its own export. */
export interface Module {
  views?: View[];
  /** By the name of a field that looks its value up: the entity whose rows it offers. */
  lookups?: Record<string, Entity>;
  /** By func unit, `ftype` and variant ('GouWuChe 1 add'), or by address ('/sms/captcha'). */
  operations?: Record<string, Operation>;
  /** Makes happen what has fallen due by `:now`. Runs before every request. */
  due?(call: Call): void;
  /** The test switch `move`, by table: one transition by the hand of the back office, the shop or the carrier. */
  moves?: Record<string, (call: Call, move: { key: string; to: any; note?: string; [detail: string]: any }) => void>;
  /** Further test switches, such as `pay`. */
  switches?: Record<string, (call: Call, body: any) => object | void>;
  /** Addresses that answer something else than a record: a page, a picture, a socket. */
  routes?(server: FastifyInstance, call: (request: FastifyRequest) => Call): void;
}

const folder = join(import.meta.dirname, '../modules');

/** Every file in `modules/` takes part: there is no list to keep. */
export const loadModules = (): Promise<Module[]> =>
  Promise.all(
    readdirSync(folder)
      .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
      .sort()
      .map((name) => import(pathToFileURL(join(folder, name)).href)),
  );
