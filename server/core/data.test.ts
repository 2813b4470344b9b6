/*
 * Drives the generic data interface through requests to one test server, mostly by storing rows as
 * a member and asking for them again. The server, its tables and its clock are shared by all
 * tests, so several tests register a member under an unused phone number and start with an empty
 * address book. `zhou` and `wu` stay signed in from the first test to the last, and whoever moves
 * the clock has to move it back. Rows of other tables are laid down with `put`, by table name and
 * key.
 */
import { describe, expect, test, vi } from 'vitest';
import { CartShops } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { FavouritePosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import { ArticleFeed } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_TuiJian';
import { GiftBoxes } from '#/pages/APP/ShouYe/dataset/LiBaoLingQu_ShangPinLieBiao';
import { CartCount } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { TrialReport } from '#/pages/Showcase/dataset/TrialReport';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';
import { startTestServer } from './startTestServer';

const guest = await startTestServer();
const { put } = guest;
const zhou = await guest.register('15500000001');
const wu = await guest.register('15500000002');

const home = { Fconsignee: '周', Fphone: '15500000001', Fprovince: '江苏省', Fcity: '南京市', Fcounty: '鼓楼区', Faddress: '一号' };
/**
 * `values` override `home`, but never `$id` or `$state`, which come last. Each call makes a new
 * `$id` unless one is given, so sending the same object again means the same row.
 */
const insert = (values: object, $id: string = crypto.randomUUID()) => ({ ...home, ...values, $id, $state: 'rsInsert' });
/**
 * The whole reply to a refused request. A missing sign-in is told apart by its status 401.
 */
const refused = { success: false, status: 500, msg: expect.any(String) };

describe('members', () => {
  test('see and change their own rows alone', async () => {
    // The owner of a row never comes from the body.
    const saved = await zhou.save(AddressBook, insert({ SYS_FOPERATOR: 'u2', Fdefault: true }, 'a'));
    const [row] = saved.outParameter.Mnr3g3ZP;
    // `Sql_area` was not sent: it is put together from province, city and county.
    expect(row).toMatchObject({ ...home, $id: 'a', Fdefault: true, Sql_area: '江苏省/南京市/鼓楼区' });

    const { FGUID } = row;
    expect(await wu.rows(AddressBook, [['FGUID', 'eq', FGUID]])).toEqual([]);
    expect(await guest.rows(AddressBook)).toEqual([]);
    // `$old` names the row to change. For another member this is refused aloud, while his deletion
    // below merely has no effect.
    expect(await wu.save(AddressBook, { Faddress: '二号', $state: 'rsUpdate', $old: row })).toEqual(refused);
    // Another member cannot delete the row: for him it is not there.
    await wu.save(AddressBook, { ...row, $state: 'rsDelete' });
    // Keeps what is warned about the taken key out of the test's output. `FGUID` already belongs
    // to the stored row of `zhou`.
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    expect(await wu.save(AddressBook, insert({ FGUID }))).toEqual(refused);
    warn.mockRestore();
    expect(await guest.save(AddressBook, insert({}))).toMatchObject({ success: false, status: 401 });
    // None of the attempts above has left a trace. `$id` is known only to the page that saved the
    // row, so a query does not return it; `toEqual` treats undefined as absent.
    expect(await zhou.rows(AddressBook)).toEqual([{ ...row, $id: undefined }]);

    // An update carries only what changes: the consignee, who is not sent, keeps his name.
    await zhou.save(AddressBook, { Faddress: '二号', $state: 'rsUpdate', $old: row });
    expect(await zhou.rows(AddressBook)).toMatchObject([{ FGUID, Faddress: '二号', Fconsignee: '周' }]);
    expect((await zhou.save(AddressBook, { ...row, $state: 'rsDelete' })).outParameter).toEqual({ Mnr3g3ZP: [] });
    expect(await zhou.rows(AddressBook)).toEqual([]);
  });

  test('whose sign-in has run out are told so where their rows would look lost', async () => {
    const late = await guest.register('15500000003');
    // 31 days outlast the sign-in that was just made.
    await guest.post('/test/clock', { seconds: 31 * 24 * 3600 });
    // Addresses, the cart and favourite posts, or those whom the member follows.
    for (const entity of [AddressBook, CartShops, FavouritePosts, ArticleFeed]) {
      // Only the feed needs a condition to ask for followed authors. For the other entities this
      // is false, and spreading false adds nothing.
      const followed = entity === ArticleFeed && { __body: '{"items":[{"name":"cdion_fans","sign":"eq","value":"1","enabled":true}]}' };
      expect(await late.query(entity, [], { ...followed })).toMatchObject({ success: false, status: 401 });
      expect(await guest.rows(entity, [], { ...followed })).toEqual([]);
    }
    // The member still sees what guests see, and a number on the cart's tab.
    expect(await late.rows(Regions, [['FNUMBER', 'eq', '32']])).toHaveLength(1);
    // The same feed without that condition is open to guests, so a sign-in that has run out does
    // not matter here.
    expect(await late.rows(ArticleFeed)).not.toEqual([]);
    expect(await late.rows(CartCount)).toMatchObject([{ FSUM: 0 }]);
    // `zhou` and `wu` signed in even earlier than `late`: were the clock left ahead, the cart test
    // at the end would find them signed out.
    await guest.post('/test/clock', { seconds: -31 * 24 * 3600 });
  });
});

describe('saves', () => {
  test('happen as a whole or not at all', async () => {
    const member = await guest.register('15500000004');
    await member.save(AddressBook, insert({ Fdefault: true }));
    const before = await member.rows(AddressBook);
    // The first row would take the default away from the stored one.
    const good = insert({ Fdefault: true });
    // One update of a row that does not exist, and one state that is unknown. Each follows a good
    // row, which therefore has to be undone.
    for (const bad of [{ ...home, $state: 'rsUpdate', $old: { FGUID: 'gone' } }, { $state: 'rsNonsense' }]) {
      expect(await member.save(AddressBook, good, bad)).toEqual(refused);
    }
    // The same across packets: the second names an unknown model, so the first must not be stored
    // either.
    const packets = [{ data: [good], modelFilePath: AddressBook.modelFile }, { data: [{}], modelFilePath: 'nothing' }];
    expect(await member.post('/data/save', { __body: JSON.stringify(packets) })).toEqual(refused);
    expect(await member.rows(AddressBook)).toEqual(before);
  });

  test('that are repeated store one row, as it came last', async () => {
    const member = await guest.register('15500000005');
    // `insert` is called once, so all three saves below carry the same `$id`, by which the server
    // knows the row again.
    const row = insert({ FNUMBER: 'NEW-YYMMDD-9999' });
    const [first, second] = [await member.save(AddressBook, row), await member.save(AddressBook, row)];
    // Even the generated `FGUID` and `FNUMBER` are the same, so a page that repeats a save after a
    // lost answer sees no difference.
    expect(second).toEqual(first);
    await member.save(AddressBook, { ...row, Faddress: '二号' });
    const [{ FGUID, FNUMBER }] = first.outParameter.Mnr3g3ZP;
    // The array has to match in length too: the third save changed the row and added none.
    expect(await member.rows(AddressBook)).toMatchObject([{ FGUID, FNUMBER, Faddress: '二号' }]);
  });

  test('need a name and a street that are more than blanks and fit their fields', async () => {
    const member = await guest.register('15500000008');
    // U+3000 is the wide blank of Chinese text, which `trim` removes like any other. The last
    // street is too long for its field by its 201 characters.
    for (const wrong of [{ Fconsignee: '  ' }, { Faddress: '\u3000' }, { Faddress: '路'.repeat(201) }]) {
      expect(await member.save(AddressBook, insert(wrong))).toMatchObject({ success: false, msg: expect.stringContaining('不能') });
    }
  });

  test('of more rows than others can wait for are refused as a whole', async () => {
    const member = await guest.register('15500000010');
    const [$old] = (await member.save(AddressBook, insert({}))).outParameter.Mnr3g3ZP;
    // A list of 1000 rows is just what `limits.sentRows` allows. Eight such packets make 8000
    // updates, so it is their sum that is too much.
    const data = Array.from({ length: 1000 }, () => ({ $state: 'rsUpdate', $old: { FGUID: $old.FGUID }, Ftag: '家' }));
    const packets = Array.from({ length: 8 }, () => ({ data, modelFilePath: AddressBook.modelFile }));
    expect(await member.post('/data/save', { __body: JSON.stringify(packets) })).toMatchObject({ ...refused, msg: expect.stringContaining('内容太多') });
    expect(await member.rows(AddressBook)).toMatchObject([{ Ftag: null }]);
  });
});

describe('queries', () => {
  test('page through rows of the same second without repeating or losing one', async () => {
    const member = await guest.register('15500000006');
    // One save writes all 45 rows, so the time of writing cannot put them in order. Pages stay
    // apart only if something unique decides between equals.
    await member.save(AddressBook, ...Array.from({ length: 45 }, (_, index) => insert({ Faddress: String(index) })));
    const seen = new Set();
    for (const pageNum of [1, 2, 3, 4, 5]) {
      const page = { pageNum, pageSize: 10, __returnCount: true };
      const { dataPack, outParameter } = await member.query(AddressBook, [], page);
      expect(outParameter).toEqual({ factRecordSize: 45, pageNum, pageSize: 10 });
      for (const { Faddress } of dataPack.rows) seen.add(Faddress);
    }
    // Four pages of ten and one of five: a row lost between two pages would leave fewer than 45
    // addresses.
    expect(seen.size).toBe(45);
    const unpaged = await member.query(AddressBook, [], { pageNum: -1, pageSize: -1 });
    expect(unpaged.dataPack.rows).toHaveLength(45);
    // With -1 as page and size, and no count asked for, the reply names page 1 of 1000 rows and
    // gives -1 as the count.
    expect(unpaged.outParameter).toEqual({ factRecordSize: -1, pageNum: 1, pageSize: 1000 });
  });

  test('are sorted by what differs, and left alone by what is alike', async () => {
    const sorted = async (entity: typeof GiftBoxes, ...orderBy: object[]) =>
      (await guest.rows(entity, [], { __body: JSON.stringify({ orderBy }) })).map(({ Fid }) => Fid);
    const usual = await sorted(GiftBoxes);
    expect(usual.length).toBeGreaterThan(1);
    // All boxes have the same value here, so the usual order has to remain.
    expect(await sorted(GiftBoxes, { name: 'SQ_Famount' })).toEqual(usual);
    const up = await sorted(GiftBoxes, { name: 'Fid' });
    expect(up).toEqual(usual.toSorted());
    // The first key decides nothing, so the second one does. `reverse` turns `up` itself around,
    // which is harmless only because nothing reads it afterwards.
    expect(await sorted(GiftBoxes, { name: 'SQ_Famount' }, { name: 'Fid', type: 'desc' })).toEqual(up.reverse());
  });

  test('refuse names they do not know', async () => {
    // An unknown name, one that every plain object inherits, and a piece of SQL. Each is tried as
    // a condition and as a sort key, since both end up in the statement.
    for (const name of ['Fnothing', 'constructor', "Fname = '' or 1 --"]) {
      expect(await guest.query(Regions, [[name, 'eq', '1']])).toEqual(refused);
      const __body = JSON.stringify({ orderBy: [{ name, type: 'asc' }] });
      expect(await guest.post('/data/query', { __body, modelFilePath: Regions.modelFile })).toEqual(refused);
    }
    expect(await guest.query(Regions, [['Fname', 'inRange', '1']])).toEqual(refused);
  });

  test('hold nobody up, and refuse conditions of no sense', async () => {
    const many = Array.from({ length: 40_000 }, (_, index) => String(index));
    const begun = performance.now();
    const found = await guest.rows(Regions, [['FNUMBER', 'in', [...many, '32']]]);
    expect(found.map(({ Fname }) => Fname)).toContain('江苏省');
    // Values in one `in` may be many, but 5000 separate conditions go far beyond the 100 of
    // `limits.conditions`.
    expect(await guest.query(Regions, many.slice(0, 5000).map((number) => ['FNUMBER', 'eq', number]))).toEqual(refused);
    expect(performance.now() - begun).toBeLessThan(5000);

    const one = { name: 'FNUMBER', sign: 'eq', value: '32' };
    // In turn: a list in place of the record, items that are no list, an item that is null, a
    // value that is an object, a text and a number.
    for (const queryCdions of [[one], { items: one }, { items: [null] }, { items: [{ ...one, value: { a: 1 } }] }, 'x', 7]) {
      const reply = await guest.post('/data/query', { __body: JSON.stringify({ queryCdions }), modelFilePath: Regions.modelFile });
      // The input stands beside the reply so that a failure shows which one caused it.
      expect([queryCdions, reply]).toEqual([queryCdions, refused]);
    }
  });

  test('end in time, however much there is to look through', async () => {
    const member = await guest.signIn('13800138000');
    // 80 reports of 65,000 characters make 5.2 million, more than the 2,000,000 of
    // `limits.shownText`.
    const report = { owner: 'u1', title: '长', goods_name: '茶', text: 'a'.repeat(65_000) };
    for (let place = 0; place < 80; place++) await put('trial_report', `r${place}`, report);
    const search = (value: string) => ({ name: 'FcontentHtml', sign: 'like', value });
    // 99 conditions and texts of at most 191 characters stay just below `limits.conditions` and
    // `limits.search`, so only the limit on working time can end the search.
    const ask = (value: string) => member.query(TrialReport, [], {
      pageNum: 1, pageSize: 20,
      __body: JSON.stringify({ queryCdions: { join: 'or', items: Array.from({ length: 99 }, () => search(value)) } }),
    });
    // Upper case finds lower case, and the first condition already matches, so this is quick.
    expect((await ask('A'.repeat(190))).dataPack.rows).toHaveLength(20);
    // All of them at once are more than a list may hold.
    expect(await member.query(TrialReport)).toMatchObject({ ...refused, msg: expect.stringContaining('内容太多') });
    const begun = process.threadCpuUsage();
    // The final b never matches, but that shows only after 190 equal characters, at nearly each of
    // 65,000 places: some 12 million comparisons for one condition on one report.
    expect(await ask(`${'a'.repeat(190)}b`)).toEqual(refused);
    const { user, system } = process.threadCpuUsage(begun);
    // CPU time comes in microseconds. 1000 milliseconds leave twice the 500 of `limits.work`.
    expect((user + system) / 1000).toBeLessThan(1000);
  });

  test('compare by the sign and by the column, whatever type the value came in', async () => {
    const member = await guest.register('15500000007');
    const tags = ['50%', '500', 'a_b', 'aXb', undefined];
    // `Fsort` is the tag's index and serves as the row's name in the cases below. Row 4 has no
    // tag, and row 1 alone is the default.
    await member.save(AddressBook, ...tags.map((Ftag, Fsort) => insert({ Ftag, Fsort, Fdefault: Fsort === 1 })));

    // Column, sign, value, and the `Fsort` of the rows to be found. `%` and `_` are ordinary
    // characters: '0%' finds '50%' but not '500'. `noteq` and `notIn` include the row without a
    // tag, which a bare SQL comparison would drop. A range may be a text with 到 or a list: [3] has
    // no upper end, and [1, 2, 3] reaches to its last value.
    const cases: [string, string, any, number[]][] = [
      ['Ftag', 'like', '0%', [0]],
      ['Ftag', 'like', 'a_', [2]],
      ['Ftag', 'likeLeft', '50', [0, 1]],
      ['Ftag', 'likeRight', 'b', [2, 3]],
      ['Ftag', 'noteq', '500', [0, 2, 3, 4]],
      ['Ftag', 'in', '500,a_b', [1, 2]],
      ['Ftag', 'notIn', ['500', 'a_b'], [0, 3, 4]],
      ['Ftag', 'in', [], []],
      ['Ftag', 'in', '', []],
      ['Ftag', 'eq', null, [4]],
      ['Ftag', 'isnull', 'null', [4]],
      ['Ftag', 'isnotnull', '', [0, 1, 2, 3]],
      ['Fsort', 'eq', '3', [3]],
      ['Fsort', 'gt', '3', [4]],
      ['Fsort', 'between', '1到3', [1, 2, 3]],
      ['Fsort', 'between', [3], [3, 4]],
      ['Fsort', 'between', [1, 2, 3], [1, 2, 3]],
      ['Fdefault', 'eq', 'true', [1]],
      ['Fdefault', 'noteq', 1, [0, 2, 3, 4]],
      ['SYS_FWRITETIME', 'between', '2020-01-01到2020-01-02', []],
    ];
    for (const [name, sign, value, found] of cases) {
      const rows = await member.rows(AddressBook, [[name, sign, value]]);
      // Sorted because the order of rows is not the point here; sorting as text is good enough for
      // single digits.
      expect([name, sign, value, rows.map(({ Fsort }) => Fsort).sort()]).toEqual([name, sign, value, found]);
    }
  });
});

test('the cart shows its shops with their lines, to its own member alone', async () => {
  await put('shop', 'S1', { name: '一店', state: '启用' });
  await put('shop', 'S2', { name: '二店', state: '启用' });
  // Prices are stored in fen: 1999 has to appear as 19.99 below.
  for (const [id, shop, price] of [['G1', 'S1', 1999], ['G2', 'S1', 500], ['G3', 'S2', 100]]) {
    await put('goods', id, { shop, price, name: `商品${id}`, state: '已上架', quantity: 5 });
  }
  const { fuserid: owner } = (await zhou.post('/sys/user/detail')).dataPack;
  for (const [goods, ticked] of [['G1', 1], ['G2', 0], ['G3', 1]]) {
    await put('cart_line', { owner, goods }, { quantity: 2, ticked });
  }

  const shops = await zhou.rows(CartShops, [], { __zcQuery: true });
  const seen = shops.map(({ Fname, FshopCheck, lUH2GkSF }) => [Fname, FshopCheck, lUH2GkSF.length]);
  // A shop counts as ticked only when all its lines are: the first has G1 ticked but G2 not, hence
  // 0.
  expect(seen.sort()).toEqual([['一店', 0, 2], ['二店', 1, 1]]);
  const lines = shops.flatMap((shop) => shop.lUH2GkSF);
  // `toEqual` pins the full set of fields, so one that is added to the line has to be added here.
  expect(lines.find(({ FgoodsId }) => FgoodsId === 'G1')).toEqual({
    FGUID: expect.any(String), FgoodsId: 'G1', FshopId: 'S1', Famount: 2, Fcheck: true,
    Fstate_D1: '已上架', Famount_D1: 5, Fmoney_D1: 19.99, Fname_D1: '商品G1', Fimg_D1: null, FshopId_D1: 'S1', Fid_D1: 'G1',
    Flevel_NM: null, Fdiscount_NM: null,
  });
  expect(await wu.rows(CartShops, [], { __zcQuery: true })).toEqual([]);
});
