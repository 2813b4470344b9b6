/*
 * Sends malformed values to the data operations and those of the modules, and expects `perform` to
 * answer with an object instead of throwing. A spying request first finds out which fields an
 * operation reads; then one field at a time is spoiled. The runs share one database and one call,
 * so each is rolled back before the next.
 */
import { expect, test, vi } from 'vitest';
import { fillSampleData } from '#/server/sample';
import { Call } from './call';
import { dataOperations } from './data';
import { openDatabase } from './database';
import { loadModules } from './modules';
import { perform } from './operation';
import { makePlans } from './plan';

const now = new Date();
const database = openDatabase(':memory:', (tables) => fillSampleData(tables, now));
const modules = await loadModules();
const plans = makePlans(database, modules.views);
const operations = Object.entries({ ...dataOperations(plans, modules.lookups), ...modules.operations });
const call = new Call({ database, now: '2030-01-01 10:00:00', member: 'u1', plans });

/** Tries some work, and undoes all that it has written. */
async function tried(work: () => unknown) {
  database.exec('begin');
  try {
    // Without `await` here, the rollback would come before asynchronous work had finished.
    return await work();
  } finally {
    database.exec('rollback');
  }
}

/** The fields that an operation reads. */
async function fieldsOf(work: (call: Call, request: any) => unknown) {
  const names = new Set<string>();
  // Given undefined, work may stop at the first field it needs; given '1', it can get further and
  // read more names.
  for (const value of [undefined, '1']) {
    const spy = new Proxy({}, { get: (_, name) => (names.add(String(name)), value) });
    await tried(() => work(call, spy)).catch(() => {});
  }
  return [...names];
}

test.each(operations)('%s refuses nonsense as such', async (_, operation) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const names = await fieldsOf(operation.work);
  for (const name of names) {
    for (const value of [undefined, null, '', 'x', '__proto__', 5, 1e300, true, {}, [], [null], [{}], { a: {} }]) {
      const request = { ...Object.fromEntries(names.map((other) => [other, '1'])), [name]: value };
      // Refusals and failed constraints come back as objects; other errors reject, and the message
      // shows the request.
      await expect(tried(() => perform(operation, call, request)), JSON.stringify(request)).resolves.toBeTypeOf('object');
    }
  }
});
