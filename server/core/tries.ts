import type { Call } from './call';
import { later } from './clock';
import { limits } from './limits';
import { refuse } from './refusal';

const hour = 3600;

/** What is tried, by whom or for whom, and how often at most. Each `who` has a count of its own. */
type Count = [what: string, who: string | undefined, most: number];

/** Counts a try, and refuses one too many within `seconds`, an hour at the longest. Answers the try's rows. */
export function countTry(call: Call, counts: Count[], seconds: number, refusal: string): string[] {
  call.run('delete from attempt where written <= :hourAgo', { hourAgo: later(call.now, -hour) });
  for (const [what, who, most] of counts) {
    const { tries } = call.row(
      'select count(*) tries from attempt where what = :what and who is :who and written > :since and written <= :now',
      { what, who, since: later(call.now, -seconds) },
    );
    if (tries >= most) throw refuse(refusal);
  }
  return counts.map(([what, who]) => call.insert('attempt', { what, who, owner: null }));
}

export const uncount = (call: Call, tries: string[]) =>
  call.run('delete from attempt where guid in (select value from json_each(:tries))', { tries: JSON.stringify(tries) });

/** Refuses a new row when the member has added too many. The rows themselves are counted: they are kept longer than tries. */
export function keepPace(call: Call, table: string, [inMinute, inDay] = limits.freeRows) {
  const { minute, day } = call.row(
    `select count(*) day, sum(written > :minuteAgo) minute from ${table} where owner = :member and written > :dayAgo`,
    { minuteAgo: later(call.now, -60), dayAgo: later(call.now, -24 * hour) },
  );
  if (day >= inDay) throw refuse('今天提交的内容过多，请明天再试');
  if (minute >= inMinute) throw refuse('提交过于频繁，请一分钟后再试');
}
