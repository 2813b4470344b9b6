import type { Call } from './call';
import { later } from './clock';
import { refuse } from './refusal';

const hour = 3600;

/** Counts a try, and refuses one too many: `most` within so many seconds, an hour at the longest. Answers its row. */
export function countTry(call: Call, what: string, most: number, seconds: number, refusal: string): string {
  call.run('delete from attempt where written <= :hourAgo', { hourAgo: later(call.now, -hour) });
  const { tries } = call.row(
    'select count(*) tries from attempt where what = :what and written > :since and written <= :now',
    { what, since: later(call.now, -seconds) },
  );
  if (tries >= most) throw refuse(refusal);
  return call.insert('attempt', { what, owner: null });
}

export const uncount = (call: Call, tries: string[]) =>
  call.run('delete from attempt where guid in (select value from json_each(:tries))', { tries: JSON.stringify(tries) });
