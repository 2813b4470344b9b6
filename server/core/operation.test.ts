/*
 * Repeats requests with the same mark and tells a stored reply from a fresh run by the counter
 * `done`, which grows only when the work really runs.
 */
import { expect, test } from 'vitest';
import { Call } from './call';
import { openDatabase } from './database';
import { limits } from './limits';
import { bar, perform } from './operation';

const database = openDatabase(':memory:', (tables) => tables.exec("insert into member (guid, id) values ('a', 'a'), ('b', 'b')"));

test('what comes again with its mark is done once, while the member’s latest answers are kept', async () => {
  let done = 0;
  const ask = (member: string, mark: unknown) => {
    const call = new Call({ database, now: '2027-01-02 10:00:00', member });
    return perform(bar(() => ({ done: ++done })), call, { mark });
  };
  const first = await ask('a', 'first');
  // Member a now holds exactly `limits.answers` replies, 'first' being the oldest. Those of b must
  // not push it out, as each member's replies are counted apart.
  for (const [member, others] of [['b', limits.answers], ['a', limits.answers - 1]] as const) {
    for (let other = 0; other < others; other++) await ask(member, `m${other}`);
  }
  expect(await ask('a', 'first')).toEqual(first);
  await ask('a', 'one more');
  // 'one more' has displaced 'first', so the work runs again and answers the current count, not 1.
  expect(await ask('a', 'first')).toMatchObject({ success: true, done });

  expect(await ask('a', 'm'.repeat(limits.mark + 1))).toMatchObject({ success: false, msg: '提交的数据有误' });
});
