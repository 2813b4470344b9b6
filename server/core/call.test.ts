/*
 * Checks numbering, the query plans of due work and the news of transactions, on one in-memory
 * database through one call whose time stands still. Rows that one test inserts stay for the next.
 */
import { expect, test, vi } from 'vitest';
import { Call } from './call';
import { openDatabase } from './database';
import { loadModules } from './modules';

const database = openDatabase(':memory:', () => {});
const call = new Call({ database, now: '2027-01-02 10:00:00', sample: true });

test('numbers go on when those of a day have run out, and sort as they were given', () => {
  const numbers = ['ZF27010299998', 'ZF27010300001'];
  for (const number of numbers) call.insert('payment', { number });
  for (let time = 0; time < 12; time++) {
    // After 99998 come 99999, then 999990000000001 to 999990000000011, which still sort before the
    // next day's. Each is inserted, since the next is counted from the day's highest in the table.
    numbers.splice(-1, 0, call.number('payment'));
    call.insert('payment', { number: numbers.at(-2) });
  }
  expect(new Set(numbers).size).toBe(14);
  expect(numbers.toSorted()).toEqual(numbers);
  expect(call.rows('select number from payment order by number').map(({ number }) => number)).toEqual(numbers);
});

test('what falls due is found without looking through all members, orders and payments', async () => {
  const modules = await loadModules();
  const prepare = vi.spyOn(database, 'prepare');
  modules.due(call);
  const statements = prepare.mock.calls.map(([sql]) => sql);
  prepare.mockRestore();
  // Without statements the check for scans would pass emptily.
  expect(statements.length).toBeGreaterThan(5);
  const steps = statements.flatMap((sql) => database.prepare(`explain query plan ${sql}`).all().map((step: any) => step.detail));
  expect(steps.filter((step) => step.startsWith('SCAN'))).toEqual([]);
});

test('others hear of a transaction once it stands, in whosever name it went on, and of none that was undone', () => {
  const heard: string[] = [];
  const tell = (news: string) => () => heard.push(`${news}, ${database.isTransaction ? 'too soon' : 'done'}`);
  const undone = () => call.transaction(() => {
    call.afterwards(tell('undone'));
    throw new Error('no');
  });
  expect(undone).toThrow('no');
  call.transaction(() => {
    // Both calls share one list of news, so this is told after the same commit. Beginning the
    // transaction emptied that list of what the undone one had left.
    call.inNameOf('u1').afterwards(tell('his'));
    call.afterwards(tell('mine'));
    expect(heard).toEqual([]);
  });
  expect(heard).toEqual(['his, done', 'mine, done']);
});
