/*
 * Writes what members have marked and what stands in their carts. Follows, favourites, likes and
 * footprints all become rows of one table, told apart by act and kind. Targets are mostly queried
 * rather than listed, so goods, articles and comments must be there already. Counts and readers
 * are derived from the position in each list, which makes them look uneven yet come out the same
 * for the same rows.
 */
import type { Scribe } from '#/server/sample/scribe';

/** What u1 has looked at: on that day, from that hour on, one each minute. */
const seen: [days: number, hour: number, goods: string][] = [
  [0, 0, 'SP1101 SP3204 SP2107 SP1106'], [1, 21, 'SP3101 SP3105 SP1202'], [5, 20, 'SP1129 SP1133 SP3206 SP2101 SP3310 SP3401 SP1109'],
];

/** Favourites, likes, follows and footprints. */
export function addMarks(scribe: Scribe) {
  const mark = (owner: string, act: string, kind: string, target: string, days: number, time: string) =>
    scribe.write('mark', owner, scribe.at(days, time), { act, kind, target });
  // Each query must answer a column called `id`, hence the aliases on `number`.
  const all = (sql: string) => scribe.hand(null).rows(sql).map(({ id }) => id as string);
  /** Some members of the club, others for each `from`. */
  const someOfClub = (count: number, from: number) => Array.from({ length: count }, (_, index) => `f${1 + (from + index * 3) % 30}`);

  // f1 followed 97 days ago, f30 10 days ago.
  for (let number = 1; number <= 30; number++) mark(`f${number}`, '关注', '作者', 'u1', 100 - number * 3, '21:00');
  const follows = { u1: ['u2', 'u3', 'f2', 'f5'], u2: ['u1', 'u3'], u4: ['u2'] };
  for (const [owner, authors] of Object.entries(follows)) for (const author of authors) mark(owner, '关注', '作者', author, 80, '21:30');

  const curated = all("select id from goods where state = '已上架' and score > 0 order by score desc limit 13");
  const others = all("select id from goods where state = '已上架' and score = 0 order by id desc limit 12");
  // One goods a day further back for each position, curated ones first and so most recent.
  [...curated, ...others].forEach((goods, index) => mark('u1', '收藏', '商品', goods, 2 + index, '12:15'));
  for (const shop of ['DP000001', 'DP000002']) mark('u1', '收藏', '店铺', shop, 60, '12:00');

  const posts = all("select number id from article where number like 'JK%' order by recommended desc, number limit 25");
  posts.forEach((post, index) => {
    mark('u1', '收藏', '健康生活', post, 1 + index, '22:20');
    // u2 keeps every second post, beginning with the second, twenty minutes after u1.
    if (index % 2) mark('u2', '收藏', '健康生活', post, 1 + index, '22:40');
  });
  const articles = all("select number id from article where number like 'ZX%' order by written desc");
  articles.forEach((article, index) => {
    // The second article gets seven likes, from f2, f5, f8 and on to f20. The remainder by 11 caps
    // the count at ten, and ten steps of three just fit the thirty members, so no reader likes an
    // article twice.
    for (const reader of someOfClub((index * 7) % 11, index)) mark(reader, '点赞', '文章', article, 0, '07:30');
    // None, one or two readers in turn, starting one member further on than the likes.
    for (const reader of someOfClub(index % 3, index + 1)) mark(reader, '收藏', '文章', article, 0, '07:40');
    if (index < 6) mark('u1', '点赞', '文章', article, 0, '07:50');
  });
  const comments = all("select number id from comment where article like 'JK%' order by written");
  comments.forEach((comment, index) => {
    // At most six likes for each comment.
    for (const reader of someOfClub((index * 5) % 7, index)) mark(reader, '点赞', '评论_健康生活', comment, 0, '08:00');
  });

  for (const [days, hour, goods] of seen) {
    // The position is the minute, so the order of the ids is the order of viewing.
    goods.split(' ').forEach((id, minute) => mark('u1', '足迹', '商品', id, days, `${hour}:${minute}`));
  }
}

/** What stands in carts; an asterisk marks what is ticked. u1's begins with goods sold out and delisted. */
const carts: Record<string, [goods: string, quantity: number][]> = {
  u1: [['SP1109', 1], ['SP1125', 1], ['SP1201*', 2], ['SP3101*', 1], ['SP3204*', 1], ['SP1129', 2]],
  u4: [['SP1101*', 1], ['SP1203*', 2], ['SP3104*', 1]],
};

export function addCarts(scribe: Scribe) {
  for (const [owner, lines] of Object.entries(carts)) {
    lines.forEach(([goods, quantity], index) => {
      // 'SP1201*' becomes SP1201 and ticked; the asterisk must stand last.
      const line = { goods: goods.replace('*', ''), quantity, ticked: goods.endsWith('*') };
      // Starting at minute 10 keeps two digits and gives each line its own time.
      scribe.write('cart_line', owner, scribe.at(2, `18:${10 + index}`), line);
    });
  }
}
