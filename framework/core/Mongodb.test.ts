import { readFileSync, writeFileSync } from 'node:fs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Mongodb } from '#/framework/core/Mongodb';
import { databases, files } from '#/framework/core/documents/phoneDisk.fixture';
import { documents } from '#/platform/documents';
import { storage } from '#/platform/storage';

vi.mock('expo-sqlite', () => import('#/framework/core/documents/phoneDisk.fixture'));
vi.mock('expo-file-system', () => import('#/framework/core/documents/phoneDisk.fixture'));
vi.mock('#/platform/files', () => import('#/framework/core/documents/phoneDisk.fixture'));
vi.mock('#/platform/documents', phoneSide);
/**
 * Has to be a function declaration: `vi.mock` is moved above the imports, where a constant would
 * not be set yet.
 */
function phoneSide() {
  return vi.importActual('#/platform/documents.ts?phone');
}

/** The answer of one operation: [error, result]. */
const answer = (run: (callback: (...answer: any[]) => void) => void) =>
  new Promise<any[]>((resolve) => run((...all) => resolve(all)));

/**
 * Gives the result alone; an error shows as undefined.
 */
const all = async (db: Mongodb, condition = {}) => (await answer((done) => db.find(condition, done, true)))[1];

let count = 0;
/**
 * The slash and the space are part of the test: a collection's name may hold them. The counter
 * keeps the tests out of each other's documents.
 */
const freshName = () => `pelv/1234567 ${(count += 1)}`;

/** What a later run of the app finds on the same phone. Its process may be the same: then the former connection is open still. */
async function reopened(name: string) {
  // This forgets the loaded modules but not the mocks, so the phone side is registered again for
  // the import that follows.
  vi.resetModules();
  vi.doMock('#/platform/documents', phoneSide);
  const later = await import('#/framework/core/Mongodb');
  return new later.Mongodb(name) as Mongodb;
}

// `void` matters: Vitest would take a returned function, which the spy is, for a clean-up to call.
beforeEach(() => void vi.spyOn(console, 'debug').mockImplementation(() => {}));
afterEach(() => vi.restoreAllMocks());

describe('Mongodb', () => {
  it('runs queued operations in order, each after the callback of the one before', async () => {
    const db = new Mongodb(freshName());
    const seen: string[] = [];
    const insert = vi.spyOn(db.db, 'insert');
    // The queue is released before this callback runs, but the next operation starts a turn later,
    // so just one insert has begun.
    db.insert({ _id: 'a' }, () => seen.push(`a answered, ${insert.mock.calls.length} begun`));
    // A refused operation releases the queue as well, or the update would never run.
    db.insert({ _id: 'a' }, (error) => seen.push(`second refused: ${!!error}`));
    db.update({ _id: 'a' }, { name: 'n' }, undefined, {}, (error, changed) => seen.push(`updated ${changed}`));
    expect(await all(db)).toEqual([{ _id: 'a', name: 'n' }]);
    expect(seen).toEqual(['a answered, 1 begun', 'second refused: true', 'updated 1']);
  });

  it('lets a find hold the queue until its follow-up is done', async () => {
    const db = new Mongodb(freshName());
    const addOne = () =>
      db.find(
        { _id: 'chat' },
        (_, [found]: any) => {
          const unread = (found?.unread ?? 0) + 1;
          // The follow-up goes past the queue, since a queued one would wait for the very hold
          // that it is to end. Its callback then lets the next find begin.
          const release = () => db.startNext();
          if (found) db.update({ _id: 'chat' }, { unread }, 'set', {}, release, false);
          else db.insert({ _id: 'chat', unread }, release, false);
        },
        true,
        false,
      );
    // All five are asked for before the first is answered. Without the hold, several could read
    // the same count and the sum would fall short.
    for (let times = 0; times < 5; times += 1) addOne();
    expect(await all(db)).toEqual([{ _id: 'chat', unread: 5 }]);
  });

  it('finds, sorts and pages', async () => {
    const db = new Mongodb(freshName());
    const rows = Array.from({ length: 25 }, (_, index) => ({
      _id: `m${index}`,
      chatId: index % 2 ? 'x' : 'y',
      time: index,
      content: `text ${index}`,
    }));
    db.insert(rows);
    // Queries do not queue up, so the rows have to be in first.
    await all(db);
    const ids = async (condition: any, paging?: any) =>
      (await answer((done) => db.query(condition, paging, done)))[1].map(({ _id }: any) => _id).join();

    expect(await ids({}, {})).toBe('m0,m1,m2,m3,m4,m5,m6,m7,m8,m9');
    // Page 3 skips (3 - 1) * 10 = 20 of the 25 rows, which leaves the five oldest. The direction
    // may be a text.
    expect(await ids({}, { page: 3, limit: 10, sort: { time: '-1' } })).toBe('m4,m3,m2,m1,m0');
    expect(await ids({ chatId: 'x', time: { $gt: 3, $lte: 7 } }, { sort: { time: -1 } })).toBe('m7,m5');
    expect(await ids({ content: { $regex: /1$/ } })).toBe('m1,m11,m21');
    expect(await ids({ $or: [{ _id: 'm2' }, { time: { $lt: 1 } }] })).toBe('m0,m2');
    // A text does not match the number 3.
    expect(await ids({ time: '3' })).toBe('');
    expect((await answer((done) => db.count({ chatId: 'x' }, done)))[1]).toBe(12);
    // A condition that cannot be understood comes back as an error in the callback; nothing is
    // thrown.
    expect((await answer((done) => db.query({ time: { $unknown: 1 } }, null, done)))[0]).toBeInstanceOf(Error);
  });

  it('keeps groups in order through every change, and answers a page of a long one many times sooner', async () => {
    const grouped = new Mongodb(freshName(), { by: 'chatId', order: 'time' });
    const plain = new Mongodb(freshName());
    const both = (change: (db: Mongodb) => void) => [grouped, plain].forEach(change);
    // Late ones, several of one moment, some that move to another chat or time, some that go.
    const row = (index: number) => ({ _id: `m${index}`, chatId: index % 5 ? 'x' : 'y', time: (index * 7919) % 3000 });
    // Times repeat every 3000 rows, and 3000 is a multiple of 5, so rows of one moment are in the
    // same chat, three or four at a time.
    both((db) => db.insert(Array.from({ length: 10_000 }, (_, index) => row(index))));
    for (let index = 0; index < 60; index += 1) {
      both((db) => db.insert({ ...row(index), _id: `late${index}` }));
      // Odd turns move a row in time, even ones move it to the other chat.
      both((db) => db.update({ _id: `m${index * 11}` }, index % 2 ? { time: index } : { chatId: 'y', read: true }));
      both((db) => db.remove({ _id: `m${index * 13}` }));
    }
    // Waits until both queues have done their writes; asking for one row keeps the answers small.
    await Promise.all([all(grouped, { _id: 'm1' }), all(plain, { _id: 'm1' })]);

    const page = async (db: Mongodb, condition: object, direction: 1 | -1) => {
      // `_id` decides between rows of one moment. Without it the two collections could both be
      // right and still differ.
      const sort = { time: direction, _id: direction };
      // The condition comes last, so its own `chatId` replaces 'x'.
      return (await answer((done) => db.query({ chatId: 'x', ...condition }, { sort, page: 2, limit: 15 }, done)))[1];
    };
    const times = { $lt: 700, $lte: 700, $gt: 2900 };
    // Each limit becomes a condition of its own, which makes eight in all, each tried in both
    // directions.
    const conditions = [{}, { time: 700 }, { read: true }, { chatId: 'y' }, { chatId: 'nobody' }].concat(
      Object.entries(times).map(([name, limit]) => ({ time: { [name]: limit } }) as object),
    );
    for (const condition of conditions)
      for (const direction of [1, -1] as const)
        expect(await page(grouped, condition, direction)).toEqual(await page(plain, condition, direction));

    const best = async (db: Mongodb) => {
      let shortest = Infinity;
      // The shortest of seven runs counts, so that a chance pause does not decide.
      for (let times = 0; times < 7; times += 1) {
        const start = performance.now();
        await page(db, {}, -1);
        shortest = Math.min(shortest, performance.now() - start);
      }
      return shortest;
    };
    expect(await best(grouped)).toBeLessThan((await best(plain)) / 5);
  });

  it('lets the screen have its turn while it answers thousands', async () => {
    const db = new Mongodb(freshName());
    await answer((done) => db.insert(Array.from({ length: 3000 }, (_, _id) => ({ _id })), done));
    let turns = 0;
    // Ticks only when the find gives up its turn; if it worked in one go, the count would stay at
    // zero.
    const counting = setInterval(() => (turns += 1));
    const found = await all(db);
    clearInterval(counting);
    expect(found.map(({ _id }: { _id: number }) => _id)).toEqual([...found.keys()]);
    expect([found.length, turns > 2]).toEqual([3000, true]);
  });

  it('has one queue for all who open the collection', async () => {
    const name = freshName();
    const [holder, other] = [new Mongodb(name), new Mongodb(name)];
    // `release` is false, so the queue stays held after this answer.
    const [, found] = await answer((done) => holder.find({ _id: 'a' }, done, true, false));
    other.insert({ _id: 'a', by: 'other' });
    // Time enough for the other's insert to slip in, if the hold did not reach it.
    await new Promise((resolve) => setTimeout(resolve, 20));
    // Goes past the held queue and then frees it. The other's insert runs after that and is
    // refused, as 'a' is taken.
    holder.insert({ _id: 'a', by: 'holder' }, () => holder.startNext(), false);
    expect([found, await all(other)]).toEqual([[], [{ _id: 'a', by: 'holder' }]]);
  });

  it('inserts a list wholly or not at all, and removes all matches only when asked', async () => {
    const db = new Mongodb(freshName());
    db.insert({ _id: 'a', kind: 1 });
    // 'a' is taken, so 'b' must not stay either. If it did, the next list would be refused too,
    // and the last removal would find one document instead of two.
    const [refused] = await answer((done) => db.insert([{ _id: 'b', kind: 1 }, { _id: 'a' }], done));
    expect(refused).toBeInstanceOf(Error);
    db.insert([
      { _id: 'b', kind: 1 },
      { _id: 'c', kind: 1 },
    ]);
    expect(await answer((done) => db.remove({ kind: 1 }, {}, done))).toEqual([null, 1]);
    expect(await answer((done) => db.remove({ kind: 1 }, { multi: true }, done))).toEqual([null, 2]);
  });

  it('survives the run and the clearing of the key-value store, in its order', async () => {
    const name = freshName();
    const db = new Mongodb(name);
    // More documents than are read at once.
    const expected: object[] = Array.from({ length: 1200 }, (_, index) => ({ _id: index, text: '😀"\ud83d\0' }));
    db.insert(expected as any);
    for (let index = 0; index < 50; index += 1) {
      db.insert({ _id: `m${index}` });
      // Takes away every third, 17 of the 50, right after its insert; in another order they would
      // stay.
      if (index % 3 === 0) db.remove({ _id: `m${index}` });
      else expected.push({ _id: `m${index}` });
    }
    // A number is not its text.
    db.insert({ _id: '1' });
    // Changes the document with the number 1 in its place, and not the later one whose `_id` is
    // the text.
    db.update({ _id: 1 }, { text: '' });
    expected.push({ _id: '1' });
    expected[1] = { _id: 1, text: '' };
    expect(await all(db)).toEqual(expected);
    // The documents must not depend on the key-value store.
    await storage.clear();
    expect(await all(await reopened(name))).toEqual(expected);
  });

  it('answers an error on a full phone, writes nothing by halves, and goes on when there is room', async () => {
    const name = freshName();
    const db = new Mongodb(name);
    await answer((done) => db.insert({ _id: 'a' }, done));
    const database = databases.at(-1)!;
    // SQLite does not go below the pages already in use, so this stops the file from growing any
    // further.
    database.exec('pragma max_page_count = 1');
    const many = Array.from({ length: 1000 }, (_, index) => ({ _id: index, content: 'x'.repeat(99) }));
    expect(await answer((done) => db.insert(many, done))).toMatchObject([{ message: expect.stringContaining('disk is full') }]);
    expect(await all(db)).toEqual([{ _id: 'a' }]);
    database.exec('pragma max_page_count = 9999');
    await answer((done) => db.insert({ _id: 'b' }, done));
    // The open collection and the stored one have to agree: nothing of the refused list may be
    // left in either.
    for (const run of [db, await reopened(name)]) expect(await all(run)).toEqual([{ _id: 'a' }, { _id: 'b' }]);
  });

  it.each([
    ['from its first byte', 0],
    ['somewhere within', 5000],
  ])('sets a database aside that is damaged %s, and begins a new one', async (_, from) => {
    const name = `damaged${from}`;
    const db = new Mongodb(name);
    // Enough documents to make the file longer than 5000 bytes, so that the second case has
    // something to damage.
    await answer((done) => db.insert(Array.from({ length: 500 }, (_, _id) => ({ _id })), done));
    // Closed first, so that the file is complete and no longer in use when it is overwritten.
    databases.at(-1)!.close();
    const folder = `${files.documentPath}/documents/${name}`;
    const content = readFileSync(`${folder}/documents.db`).fill('x', from);
    writeFileSync(`${folder}/documents.db`, content);

    const later = await reopened(name);
    expect(await all(later)).toEqual([]);
    await answer((done) => later.insert({ _id: 'new' }, done));
    expect(await all(await reopened(name))).toEqual([{ _id: 'new' }]);
    // The old file is kept beside the new one, byte for byte as it was found.
    expect(readFileSync(`${folder}/damaged.db`)).toEqual(content);
  });

  it('forgets the collections of one member, and no others', async () => {
    const names = ['chat_u1', 'tasks of_u1', 'chat_u2'];
    for (const name of names) await answer((done) => new Mongodb(name).insert({ _id: name }, done));
    await documents.forget('_u1');
    // Read through newly loaded modules, so that documents still held in memory cannot answer for
    // the stored ones.
    const left = await Promise.all(names.map(async (name) => all(await reopened(name))));
    expect(left).toEqual([[], [], [{ _id: 'chat_u2' }]]);
  });

  it('shares a collection between those who open it', async () => {
    const name = freshName();
    // Not queued and not waited for, yet the second opener finds it, ahead of its own.
    new Mongodb(name).insert({ _id: 'a' }, undefined, false);
    const other = new Mongodb(name);
    expect(await answer((done) => other.insert({ _id: 'b' }, done))).toEqual([null, { _id: 'b' }]);
    expect(await all(other)).toEqual([{ _id: 'a' }, { _id: 'b' }]);
  });
});
