/*
 * Checks reviews from the member's side: which lines wait for one, what saving it again does, and
 * which orders accept one. Both tests share a server and the member zhang, and the first uses up
 * his single order that waits for reviews.
 */
import { expect, test } from 'vitest';
import { MyReviews } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/FaBiaoPingJia';
import { ReviewableLines } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/FaBiaoPingJiaDingDanShuJu';
import { ReviewableOrders } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/WoDePingJia';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const zhang = await guest.signIn('13800138000');

const written = (order: string) => zhang.rows(MyReviews, [['ForderNum', 'eq', order]]);

test('each line of an order has one review, however often and in whatever words it is sent', async () => {
  const waiting = await zhang.rows(ReviewableOrders, [['sqlFstate', 'eq', '待评价']], { __zcQuery: true });
  expect(waiting).toHaveLength(1);
  const [{ FNUMBER: order, Y4KgTaGW: goods }] = waiting;
  const lines = await zhang.rows(ReviewableLines, [['FNUMBER', 'eq', order]]);
  // The lines nested in the order and those of the separate dataset must come in the same
  // sequence.
  expect(lines.map(({ FgoodsName }) => FgoodsName)).toEqual(goods.map(({ FgoodsName }: any) => FgoodsName));
  expect(lines).toHaveLength(3);

  // The scores are 5, 4 and 3, so each stored row can be traced to the line it was written for.
  const reviews = lines.map(({ FgoodsId }, index) => ({
    $state: 'rsInsert', $id: `new${index}`, FGUID: `a-new-review-number-${index}`, ForderNum: order, FgoodsId,
    Ftype: '味道好,很新鲜', Fscore: 5 - index, Fcontent: '好',
  }));
  expect(await zhang.save(MyReviews, ...reviews)).toMatchObject({ success: true });
  // The answer was lost, and the member went on writing; so did the member's other phone.
  const [first, ...others] = reviews;
  await zhang.save(MyReviews, { ...first, Fcontent: '很好', Ftype: '味道好' }, ...others);
  // Another FGUID for the same order and goods must change the existing review: the second line's
  // score goes from 4 to 1.
  await zhang.save(MyReviews, { ...others[0], $id: 'other', FGUID: 'from-another-phone', Fscore: 1 });

  const stored = await written(order);
  expect(stored.map((row) => [row.FgoodsName_JI, row.Ftype, row.Fscore, row.Fcontent])).toEqual([
    [lines[0].FgoodsName, '味道好', 5, '很好'], [lines[1].FgoodsName, '味道好,很新鲜', 1, '好'],
    [lines[2].FgoodsName, '味道好,很新鲜', 3, '好'],
  ]);
  expect(stored[0]).toMatchObject({ FNUMBER_JI: order, FNUMBER_EE: order, FgoodsId_JI: stored[0].FgoodsId, Fhidden: false });
  // Only the tags that the app offers are taken, and each once.
  const tags = Array.from({ length: 100 }, (_, index) => `乱${index}`);
  // The 102 tags sent hold one offered tag twice and a hundred invented ones; a single tag
  // remains.
  await zhang.save(MyReviews, { ...stored[0], Ftype: ['价格便宜', ...tags, '价格便宜'].join(','), $state: 'rsUpdate', $old: stored[0] });
  expect((await written(order)).map(({ Ftype }) => Ftype)).toEqual(['价格便宜', '味道好,很新鲜', '味道好,很新鲜']);
  // With all three lines reviewed, the order's state changes.
  expect(await zhang.rows(ReviewableOrders, [['FNUMBER', 'eq', order]])).toMatchObject([{ sqlFstate: '已评价' }]);
});

test('only what the member has received can be reviewed', async () => {
  const li = await guest.signIn('13800138002');
  const [theirs] = await li.rows(ReviewableLines, [['Fstate_Z5', 'eq', '4']]);
  const [onItsWay] = await zhang.rows(ReviewableLines, [['Fstate_Z5', 'eq', '3']]);
  // One order is completed but belongs to somebody else, the other is the member's own but still
  // in state 3. Each fails one half of the condition.
  for (const { FNUMBER: ForderNum, FgoodsId } of [theirs, onItsWay]) {
    const review = { $state: 'rsInsert', $id: ForderNum, ForderNum, FgoodsId, Ftype: '味道好', Fscore: 5, Fcontent: '好' };
    expect(await zhang.save(MyReviews, review)).toMatchObject({ success: false });
    expect(await written(ForderNum)).toEqual([]);
  }
});
