/*
 * Drives the mark operations and the lists built on them through a running test server. One guest
 * and one registered member are shared by the tests, while the footprint test registers a visitor
 * of its own and moves the server's clock. Each test sends requests first and then reads a dataset
 * back, so that both the answer and the stored rows are checked.
 */
import { expect, test } from 'vitest';
import { Favourites } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeShouCang';
import { VisitedGoods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeZuJi';
import { WholeGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const member = await guest.register('15500000001');

const done = { success: true, status: 200 };

test('a favourite is kept once, whatever is sent twice', async () => {
  // The request is spread after the default type, so a case can replace the type as well as the
  // id.
  const favour = (request: object, who = member) =>
    who.post('/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeShouCang.func?ftype=1', { type: '商品', ...request });
  const kept = async () => (await member.rows(Favourites)).map(({ Fid, Ftype }) => Ftype + Fid);
  const add = { Fid: 'SP1101', FshopId: 'DP000001', dotype: 'add' };

  expect([await favour(add), await favour(add)]).toEqual([done, done]);
  expect(await kept()).toEqual(['商品SP1101']);
  expect(await member.rows(WholeGoods, [['Fid', 'eq', 'SP1101']])).toMatchObject([{ Fid_S3: 'SP1101' }]);
  expect(await guest.rows(WholeGoods, [['Fid', 'eq', 'SP1101']])).toMatchObject([{ Fid_S3: null }]);

  // Things that do not exist, or are of another kind.
  for (const wrong of [{ Fid: 'nothing' }, { type: '店铺' }, { type: 'constructor' }]) {
    // An unknown id, a goods id sent as a shop, and a name that every JavaScript object inherits:
    // none may reach the table of marks.
    expect(await favour({ ...add, ...wrong })).toEqual({ success: false, status: 500, msg: expect.any(String) });
  }
  expect(await favour(add, guest)).toMatchObject({ success: false, status: 401 });

  const remove = { ...add, dotype: 'delete' };
  // Removing what is already gone succeeds as well, so a repeated request does no harm.
  expect([await favour(remove), await favour(remove)]).toEqual([done, done]);
  expect(await kept()).toEqual([]);
});

test('members follow each other, and nobody himself', async () => {
  const { fuserid } = (await member.post('/sys/user/detail')).dataPack;
  for (const [unit, name] of [['ShouYe/func/ShouYe.func?ftype=3', 'Fauthor'], ['GeRenZhongXin/GeRenZhongXin/func/WoDeFenSi.func?ftype=1', 'foperator']]) {
    const follow = (whom: string) => member.post(`/pelv/APP/${unit}`, { [name]: whom, dotype: 'add' });
    expect(await follow('u1')).toEqual(done);
    expect(await follow(fuserid)).toMatchObject({ success: false, msg: '不能关注自己' });
  }
});

test('footprints show each goods at its last visit', async () => {
  await guest.post('/test/clock', { time: '2030-05-01 20:00:00' });
  const visitor = await guest.register('15500000002');
  const visit = (goodsid: string, who = visitor) =>
    who.post(`/pelv/APP/ShouYe/func/index.func?ftype=1&goodsid=${goodsid}&shopid=DP000001`, { goodsid });
  const seen = async () => (await visitor.rows(VisitedGoods)).map(({ sql_tian, Fid }) => sql_tian + Fid);

  for (const goods of ['SP1101', 'SP1202', 'SP3101']) {
    expect(await visit(goods)).toEqual(done);
    // A second between the visits gives each its own time to be sorted by.
    await guest.post('/test/clock', { seconds: 1 });
  }
  await guest.post('/test/clock', { seconds: 24 * 3600 });
  await visit('SP1101');
  expect(await visit('SP1104', guest)).toEqual(done);
  // The second visit moves SP1101 from the oldest place to today's, and the guest's visit to
  // SP1104 leaves no row.
  expect(await seen()).toEqual(['今天SP1101', '昨天SP3101', '昨天SP1202']);
  await guest.post('/test/clock', { seconds: 24 * 3600 });
  expect(await seen()).toEqual(['昨天SP1101', '5月1日SP3101', '5月1日SP1202']);
});
