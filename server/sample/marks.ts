import type { Scribe } from '#/server/sample/scribe';

/** Favourites, likes, follows and footprints. */
export function addMarks(scribe: Scribe) {
  const mark = (owner: string, act: string, kind: string, target: string, time: string) => scribe.hand(owner, time).insert('mark', { act, kind, target });
  const all = (sql: string) => scribe.hand(null).rows(sql).map(({ id }) => id as string);

  for (let number = 1; number <= 30; number++) mark(`f${number}`, '关注', '作者', 'u1', scribe.at(100 - number * 3, '21:00'));
  for (const author of ['u2', 'u3', 'f2', 'f5']) mark('u1', '关注', '作者', author, scribe.at(90, '21:30'));
  for (const [owner, author] of [['u2', 'u1'], ['u2', 'u3'], ['u4', 'u2']]) mark(owner, '关注', '作者', author, scribe.at(80, '20:00'));

  const favourites = all("select id from goods where state = '已上架' and score > 0 order by score desc limit 13")
    .concat(all("select id from goods where state = '已上架' and score = 0 order by id desc limit 12"));
  favourites.forEach((goods, index) => mark('u1', '收藏', '商品', goods, scribe.at(2 + index, '12:15')));
  for (const shop of ['DP000001', 'DP000002']) mark('u1', '收藏', '店铺', shop, scribe.at(60, '12:00'));
  const posts = all("select number id from article where number like 'JK%' order by recommended desc, number");
  posts.slice(0, 25).forEach((post, index) => mark('u1', '收藏', '健康生活', post, scribe.at(1 + index, '22:20')));
  posts.slice(0, 12).forEach((post, index) => mark('u2', '收藏', '健康生活', post, scribe.at(3 + index, '22:05')));

  const articles = all("select number id from article where number like 'ZX%' order by written desc");
  articles.forEach((article, index) => {
    for (let reader = 0; reader < (index * 7) % 11; reader++) mark(`f${1 + (index + reader * 3) % 30}`, '点赞', '文章', article, scribe.at(0, '07:30'));
    if (index % 4 === 0) mark(`f${1 + index % 30}`, '收藏', '文章', article, scribe.at(0, '07:40'));
  });
  for (const article of articles.slice(0, 6)) mark('u1', '点赞', '文章', article, scribe.at(0, '07:50'));
  const comments = all("select number id from comment where article like 'JK%' order by written");
  comments.forEach((comment, index) => {
    for (let reader = 0; reader < (index * 5) % 7; reader++) mark(`f${1 + (index + reader * 2) % 30}`, '点赞', '评论_健康生活', comment, scribe.at(0, '08:00'));
  });

  const seen: [days: number, time: string, goods: string][] = [
    [0, '00:00', 'SP1101 SP3204 SP2107 SP1106'], [1, '21:10', 'SP3101 SP3105 SP1202'], [5, '20:30', 'SP1129 SP1133 SP3206 SP2101 SP3310 SP3401 SP1109'],
  ];
  for (const [days, time, goods] of seen) goods.split(' ').forEach((id, index) => mark('u1', '足迹', '商品', id, scribe.at(days, `${time.slice(0, 3)}${String(Number(time.slice(3)) + index).padStart(2, '0')}`)));
}

/** What stands in carts. */
export function addCarts(scribe: Scribe) {
  const carts: [owner: string, goods: string, quantity: number, ticked: boolean][] = [
    ['u1', 'SP1109', 1, false], ['u1', 'SP1125', 1, false], ['u1', 'SP1201', 2, true], ['u1', 'SP3101', 1, true], ['u1', 'SP3204', 1, true], ['u1', 'SP1129', 2, false],
    ['u4', 'SP1101', 1, true], ['u4', 'SP1203', 2, true], ['u4', 'SP3104', 1, true],
  ];
  carts.forEach(([owner, goods, quantity, ticked], index) => scribe.hand(owner, scribe.at(2, `18:${10 + index}`)).insert('cart_line', { goods, quantity, ticked }));
}
