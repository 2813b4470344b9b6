/*
 * Fills new tables with three members who can sign in, then with the regions.
 */
import { createHash } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { Call } from './call';
import { timeText } from './clock';
import { hashPassword } from './passwords';

import { fillRegions } from './regions';

/** Three members, until the sample data stands. */
export function fillSampleData(database: DatabaseSync, now: Date) {
  // `hashPassword` gets the MD5 digest as hex text, not the password itself. One result serves all
  // three members.
  const password = hashPassword(createHash('md5').update('abc123').digest('hex'));
  const call = new Call({ database, now: timeText(now) });
  call.transaction(() => {
    for (const [id, name, phone] of [['u1', '张三', '13800138000'], ['u2', '李四', '13800138002'], ['u4', '赵敏', '13812345678']]) {
      // A member owns his own row, so `owner` repeats `id`.
      call.insert('member', { id, owner: id, name, phone, password, level: 0 });
    }
  });
  fillRegions(database, now);
}
