/*
 * Checks what the documents store still finds in a damaged SQLite file, and what it leaves on the
 * disk. The tests fill a collection on a disk fixture, change the bytes of its database with
 * damage, and start the store again as the next run of the app would. The counter of runs is
 * shared by all tests: it gives each start a fresh module and each filled collection a folder of
 * its own.
 */
import { cpSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { afterEach, expect, it, vi } from 'vitest';
import { databases, files, openDatabaseAsync } from '#/framework/core/documents/phoneDisk.fixture';

vi.mock('expo-sqlite', () => import('#/framework/core/documents/phoneDisk.fixture'));
vi.mock('expo-file-system', () => import('#/framework/core/documents/phoneDisk.fixture'));
vi.mock('#/platform/files', () => import('#/framework/core/documents/phoneDisk.fixture'));
afterEach(() => vi.restoreAllMocks());

const page = 4096;
const folderOf = (name: string) => `${files.documentPath}/documents/${name}`;
const fileOf = (name: string) => `${folderOf(name)}/documents.db`;

let runs = 0;

/** The store as the next run of the app has it. */
async function start() {
  runs += 1;
  // The new query makes the module load again, so nothing that an earlier run kept in memory
  // carries over.
  return (await vi.importActual<typeof import('./documents')>(`./documents.ts?run=${runs}`)).documents;
}

/** Fills a collection, of which much is shortened and removed again, and ends the app. Answers what is in it. */
async function fill() {
  const store = await start();
  const name = `filled${runs}`;
  // 20 of them fill a page.
  const messages = Array.from({ length: 1500 }, (_, index) => ({ _id: `m${index}`, text: 'x'.repeat(index === 1450 ? 9000 : 163) }));
  await store.write(name, messages);
  const shortened = messages.splice(1100, 200).map(({ _id }) => ({ _id, text: '' }));
  await store.write(name, shortened);
  // m1100 to m1299 are out of the list by now, so index 1100 holds m1300: this removes m1300 to
  // m1399.
  await store.remove(name, messages.splice(1100, 100));
  databases.at(-1)!.close();
  // The shortened ones return to their place before m1400, which leaves 1400 messages in the order
  // of their first writing.
  messages.splice(1100, 0, ...shortened);
  return { name, messages };
}

/** Changes the database's file, or takes a part of it, and answers what it has become. */
function damage(name: string, change: (bytes: Buffer) => unknown) {
  const bytes = readFileSync(fileOf(name));
  const changed = change(bytes);
  // fill and subarray answer with a Buffer, which is taken; write and copy answer with a number,
  // and then the bytes changed in place count.
  const damaged = changed instanceof Buffer ? changed : bytes;
  writeFileSync(fileOf(name), damaged);
  return damaged;
}

/** Where the page begins on which a message stands. */
const rowsAt = (bytes: Buffer, id: string) => Math.floor(bytes.indexOf(`{"_id":"${id}"`) / page) * page;
const indexAt = (bytes: Buffer) => [...bytes.keys()].findLast((at) => at % page === 0 && bytes[at] === 10)!;
const clear = (bytes: Buffer, from: number, length = page) => bytes.fill(0, from, from + length);
/** Ends it within its one long message. */
const cut = (bytes: Buffer) => bytes.subarray(0, bytes.indexOf('x'.repeat(2000)) + 1000);

// Each case has a name, the number of messages that may be lost at most, and the change. Zero
// stands where the rows themselves are whole, 20 where a full page of them is gone.
it.each<[string, most: number, change: (bytes: Buffer) => unknown]>([
  ['the first page', 0, (bytes) => clear(bytes, 0)],
  ['the page that leads to all rows', 0, (bytes) => clear(bytes, page)],
  ['a page of rows', 20, (bytes) => clear(bytes, rowsAt(bytes, 'm700'))],
  ['half a page of rows', 12, (bytes) => clear(bytes, rowsAt(bytes, 'm700') + page / 2, page / 2)],
  // 500 rows are read at once: these end where they began, again and again.
  ['a page of rows, where former ones stand', 20, (bytes) => {
    // m499 and m999 are the last of the first and of the second 500 rows.
    const former = rowsAt(bytes, 'm499');
    bytes.copy(bytes, rowsAt(bytes, 'm999'), former, former + page);
  }],
  ['the description of its table', 0, (bytes) => bytes.write('integral', bytes.indexOf('integer '))],
  ['the rest of a long row, and all that came later', 50, cut],
  ['a row that is no JSON any more', 1, (bytes) => bytes.write('?', bytes.indexOf('{"_id":"m700"'))],
  ['a page of the index', 0, (bytes) => clear(bytes, indexAt(bytes))],
  ['half a page of the index', 0, (bytes) => bytes.fill('x', indexAt(bytes) + page / 2, indexAt(bytes) + page)],
])('reads on and writes on without %s', async (_, most, change) => {
  const { name, messages } = await fill();
  const damaged = damage(name, change);

  const store = await start();
  const found = await store.read(name);
  const ids = new Set(found.map(({ _id }) => _id));
  // Messages may be missing, but those found must be unaltered and in their former order.
  expect(found).toEqual(messages.filter(({ _id }) => ids.has(_id)));
  expect(messages.length - found.length).toBeLessThanOrEqual(most);
  expect(readFileSync(`${folderOf(name)}/damaged.db`)).toEqual(damaged);

  await store.write(name, [{ _id: 'm0', text: 'changed' }, { _id: 'new' }]);
  // Another start reads what is on the disk. m0 keeps its place at the front although it was
  // written again, and the new one comes last.
  expect(await (await start()).read(name)).toEqual([{ _id: 'm0', text: 'changed' }, ...found.slice(1), { _id: 'new' }]);
});

it('finds all rows after the next start, whenever the phone ends while it mends', async () => {
  const { name, messages } = await fill();
  const last = { ...messages.pop()!, text: 'changed' };
  // The connection of a former run may be open still. Then the change lies beside the database.
  await (await start()).write(name, [last]);
  damage(name, (bytes) => clear(bytes, 0));

  const moments: string[] = [];
  const keepMoment = () => {
    moments.push(`moment${moments.length}`);
    cpSync(folderOf(name), folderOf(moments.at(-1)!), { recursive: true });
  };
  for (const kind of ['copy', 'move', 'remove'] as const) {
    // Taken before the spy replaces it; looked up later, the mock would call itself.
    const step: (from: string, to: string) => Promise<void> = files[kind];
    vi.spyOn(files, kind).mockImplementation(async (from: string, to?: any) => {
      keepMoment();
      await step(from, to);
      keepMoment();
    });
  }
  expect(await (await start()).read(name)).toEqual([...messages, last]);
  // The real functions must be back before the moments are read, or mending those would add
  // further moments to the list being walked.
  vi.restoreAllMocks();
  // Each file step gives two moments, so this asks for at least five steps and shows that the
  // spies were reached.
  expect(moments.length).toBeGreaterThan(9);
  for (const moment of moments) expect(await (await start()).read(moment), moment).toEqual([...messages, last]);
});

it('finds that a file was cut short, though its latest changes are whole', async () => {
  const { name, messages } = await fill();
  const changed = { _id: 'm0', text: 'changed' };
  await (await start()).write(name, [changed]);
  // The file now ends within m1450, so m1450 to m1499 may be lost: 50 messages.
  damage(name, cut);
  const found = await (await start()).read(name);
  expect(found[0]).toEqual(changed);
  expect(messages.length - found.length).toBeLessThanOrEqual(50);
});

it('leaves a damaged database as it is while the phone is full, and says so', async () => {
  const { name, messages } = await fill();
  const damaged = damage(name, (bytes) => clear(bytes, page));
  const { copy } = files;
  // The first copy fails at once. The second works, but before it the newest database is kept from
  // growing, so that writing to it fails later.
  vi.spyOn(files, 'copy')
    .mockRejectedValueOnce(new Error('no space left'))
    .mockImplementationOnce(async (...paths) => {
      databases.at(-1)!.exec('pragma max_page_count = 9');
      await copy(...paths);
    });
  const store = await start();
  for (const reason of ['no space left', 'disk is full']) {
    await expect(store.read(name)).rejects.toThrow(reason);
    expect(readdirSync(folderOf(name))).toEqual(['documents.db']);
    expect(readFileSync(fileOf(name))).toEqual(damaged);
  }
  // Both single mocks are used up, so copy is the real one again, and the same store succeeds
  // without a new start.
  expect(await store.read(name)).toEqual(messages);
});

it('keeps every damaged database', async () => {
  const { name } = await fill();
  const damaged: Buffer[] = [];
  for (let times = 0; times < 3; times += 1) {
    damaged.push(damage(name, (bytes) => clear(bytes, 0)));
    await (await start()).read(name);
    // Closed so that the mended rows stand in documents.db itself, the one file that damage
    // changes next.
    databases.at(-1)!.close();
  }
  expect(['damaged', 'damaged2', 'damaged3'].map((file) => readFileSync(`${folderOf(name)}/${file}.db`))).toEqual(damaged);
});

it('takes the latest of a document that stands there twice, and no rows that are none', async () => {
  const database = await openDatabaseAsync('documents.db', undefined, folderOf('strange'));
  await database.execAsync(`
    create table documents (place integer primary key, id, document text);
    insert into documents (id, document) values
      ('a', '{"_id":"a"}'), (1, '{"_id":1}'), ('a', '{"_id":"a","text":"later"}'),
      (null, '{}'), ('b', null), ('c', '7'), ('d', '{"_id":"e"}'), ('f', '{"_id":"f"');`);
  await database.closeAsync();
  damage('strange', (bytes) => clear(bytes, 0));
  // The later text of "a" wins but keeps the first place, and the number 1 is a valid id. Left out
  // are a missing id, a missing document, a bare 7, a document whose _id differs from its row's,
  // and broken JSON.
  expect(await (await start()).read('strange')).toEqual([{ _id: 'a', text: 'later' }, { _id: 1 }]);
});
