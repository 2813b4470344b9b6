/*
 * Runs a statement twice, once to count its rows and once for the page asked for.
 */
import type { Call } from '#/server/core/call';
import { upTo } from '#/server/core/input';

/** One page of what a statement finds. */
export function paged(call: Call, sql: string, { curPage, limit, ...values }: any) {
  const size = upTo(1000, limit, 30);
  const page = upTo(1e6, curPage);
  const { totalCount } = call.row(`select count(*) totalCount from (${sql})`, values);
  // With size 30, page 3 skips 60 rows.
  const list = call.rows(`${sql} limit :size offset :skipped`, { ...values, size, skipped: size * (page - 1) });
  return { list, currPage: page, totalPage: Math.ceil(totalCount / size), totalCount };
}
