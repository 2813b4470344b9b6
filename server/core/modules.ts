import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Entity } from '#/framework/data/entity';
import type { Call } from './call';
import type { Operation } from './operation';
import type { Files } from './serveFiles';
import type { View } from './view';

type Named<Part> = Record<string, Part>;

/** What a file under `modules/` may declare, each as an export of its own. */
export interface Module {
  views?: View[];
  /** By the name of a field that looks its value up: the entity whose rows it offers. */
  lookups?: Named<Entity>;
  /** By func unit, `ftype` and variant ('GouWuChe 1 add'), or by address ('/sms/captcha'). */
  operations?: Named<Operation>;
  /** Makes happen what has fallen due by `:now`. Runs before every request. */
  due?(call: Call): void;
  /** The test switch `move`, by table: one transition by the hand of the back office, the shop or the carrier. */
  moves?: Named<(call: Call, move: { key: string; to: any; note?: string; [detail: string]: any }) => void>;
  /** Further test switches, such as `pay`. */
  switches?: Named<(call: Call, body: any) => object | void>;
  /** Addresses that answer something else than a record: a page, a picture, a socket. */
  routes?(server: FastifyInstance, callOf: (request?: FastifyRequest) => Call, files: Files): void;
}

const folder = join(import.meta.dirname, '../modules');

/** Every file in `modules/` takes part, but for tests and their fixtures: there is no list to keep. */
export async function loadModules(): Promise<Required<Module>> {
  const files = readdirSync(folder, { encoding: 'utf8', recursive: true }).filter((name) => /^[^.]+\.ts$/.test(name)).sort();
  const modules: Module[] = await Promise.all(files.map((name) => import(pathToFileURL(join(folder, name)).href)));

  /** One part of all modules, by name. A name that stands twice is an error: the later one would silently win. */
  function all<Part>(part: (module: Module) => Named<Part> | undefined): Named<Part> {
    const declared = modules.flatMap((module, index) =>
      Object.entries(part(module) ?? {}).map(([name, value]) => ({ name, value, file: files[index] })));
    for (const [name, same] of Map.groupBy(declared, ({ name }) => name)) {
      if (same.length > 1) throw new Error(`"${name}" stands in ${same.map(({ file }) => file).join(' and ')}`);
    }
    return Object.fromEntries(declared.map(({ name, value }) => [name, value]));
  }
  return {
    views: modules.flatMap(({ views = [] }) => views),
    lookups: all(({ lookups }) => lookups),
    operations: all(({ operations }) => operations),
    moves: all(({ moves }) => moves),
    switches: all(({ switches }) => switches),
    due: (call) => modules.forEach((module) => module.due?.(call)),
    routes: (...parts) => modules.forEach((module) => module.routes?.(...parts)),
  };
}
