/*
 * Runs the rules for shops and enterprises through a real test server, from the first application
 * to the closing of an account. A test acts as one or more signed-in clients, saves rows through
 * the page datasets, and lets `move` play the back office between the steps. What the rules did is
 * then read back through other views, since a change to a shop can also delete enterprises, files
 * and goods. All tests share one server and its data, so each registers its own phone number or
 * signs in as an existing member.
 */
import { expect, test } from 'vitest';
import { MemberOverview } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { MyShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoDeDianPuGuanLi';
import { Enterprises, FranchiseApplications, FranchiseShops, MainShop } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import { OwnEnterprises, OwnShops, ShopApplications } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/WoYaoKaiDian';
import { WholeGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

/**
 * One server serves the whole file, and nothing resets it between tests. A row that one test
 * changes stays changed for those after it.
 */
const guest = await startTestServer();
const done = { success: true, status: 200 };
/**
 * The key is the id of a shop, or an object of columns where a row is known by several, as
 * `franchise_join` is. The note matters when a shop leaves 审核中, where it is stored as the review
 * note.
 */
const move = (table: string, key: any, to: string, note?: string) => guest.post('/test/move', { table, key, to, note });

/**
 * New rows carry this in place of a number. The server assigns the real one, so the tests must go
 * on with the number from the reply.
 */
const placeholder = 'NEW-YYMMDD-9999';
const enterprise = {
  $state: 'rsInsert', FNUMBER: placeholder, Fname: '小林食品', FcreditCode: '91X', FbusinessLicense: 'a;1;a.png;;png',
  FlegalPerson: '林', FattachmentType: '身份证', Fattachment1: 'b;1;b.png;;png', Fattachment2: 'c;1;c.png;;png',
};
/**
 * The opening hours bear a date, but the rule compares characters 11 to 16 alone, here 09:00 and
 * 21:00.
 */
const shop = {
  $state: 'rsInsert', Fid: placeholder, Fname: '小林铺子', FstoreType: '标准店', Flogo: 'd;1;d.png;;png', Ftel: '13700000000',
  FbusinessHoursStart: '2027-01-01 09:00:00', FbusinessHoursEnd: '2027-01-01 21:00:00',
};
/**
 * Takes the first row of the first table in a reply, whatever that table is called. If the save
 * was refused there is no such row and the test fails here.
 */
const saved = async (reply: Promise<any>) => Object.values<any>((await reply).outParameter)[0][0];

test('an own shop goes through the review, and its papers go with it', async () => {
  const member = await guest.register('15600000001');
  const papers = async () => (await member.rows(OwnEnterprises)).map(({ FNUMBER }) => FNUMBER);
  const { FNUMBER: first } = await saved(member.save(OwnEnterprises, { ...enterprise, FGUID: 'first-enterprise-1' }));
  // These hours lie a day and two seconds apart, yet both are cut to 04:03. Equal times are
  // refused, so neither the date nor the seconds may make a difference.
  const moment = { ...shop, FbusinessHoursStart: '2027-01-01 04:03:35', FbusinessHoursEnd: '2027-01-02 04:03:37' };
  expect(await member.save(OwnShops, { ...moment, SYS_FCOMPANY: first })).toMatchObject({ success: false });
  // The state is the review's to write.
  const { Fid } = await saved(member.save(OwnShops, { ...shop, SYS_FCOMPANY: first, Fstate: '启用', FreviewNote: '好' }));
  const status = async () => (await member.rows(ShopApplications))[0];
  expect(await status()).toMatchObject({ Fid, Fstate: '审核中', FreviewNote: null, Fname_HC: '小林食品' });
  // Only an application in state 不通过 can be withdrawn, and this one is still 审核中.
  expect(await member.save(ShopApplications, { Fid, $state: 'rsDelete' })).toMatchObject({ success: false });

  // A refusal opens the shop to changes again: `describe` accepts the states 审核中 and 不通过.
  await move('shop', Fid, '不通过', '执照不清');
  const { FNUMBER: second } = await saved(member.save(OwnEnterprises, { ...enterprise, FGUID: 'second-enterprise' }));
  // Until the shop has moved over, its old papers stay.
  expect((await papers()).sort()).toEqual([first, second].sort());
  const revised = { $state: 'rsUpdate', Fid, SYS_FCOMPANY: second, Fstate: '审核中' };
  expect(await member.save(OwnShops, revised)).toMatchObject(done);
  // Saving the shop with the second enterprise deletes the first, because no other shop of the
  // table stands on it. The shop's own guid is left out of that search, or its old row would still
  // hold the first.
  expect(await papers()).toEqual([second]);

  await move('shop', Fid, '通过');
  // The same update that passed before is refused now, as the state has become 通过 and the
  // description is fixed.
  expect(await member.save(OwnShops, revised)).toMatchObject({ success: false });
  // The shop is stored as 通过, but the member's overview gives 启用 and the list of applications 已通过.
  // Both readings have to hold for the one row.
  expect((await member.rows(MemberOverview))[0]).toMatchObject({ Fid_WF: Fid, Fstate_WF: '启用' });
  expect((await status()).Fstate).toBe('已通过');
});

// Withdrawing deletes the enterprise along with the shop only if the member owns it and no other
// shop uses it.
test('a refused application is withdrawn once, with the own papers and never the chain’s', async () => {
  const member = await guest.signIn('13800138007');
  const withdrawn = { Fid: 'DP000009', $state: 'rsDelete' };
  expect(await guest.save(ShopApplications, withdrawn)).toMatchObject({ success: false });
  // The second round finds the shop gone and must still succeed, so that a repeated request does
  // no harm.
  for (let time = 0; time < 2; time++) expect(await member.save(ShopApplications, withdrawn)).toMatchObject(done);
  expect([await member.rows(MyShops), await member.rows(OwnEnterprises)]).toEqual([[], []]);

  const franchisee = await guest.signIn('13800138002');
  expect(await franchisee.save(ShopApplications, { Fid: 'DP000008', $state: 'rsDelete' })).toMatchObject(done);
  // The delete asks for `owner = :member`, so an enterprise that the franchisee does not own has
  // to remain.
  expect(await guest.rows(Enterprises, [['FNUMBER', 'eq', 'QY001']])).toHaveLength(1);
});

test('a franchise shop needs the enterprise’s consent', async () => {
  const member = await guest.register('15600000002');
  const { fuserid: owner } = (await member.post('/sys/user/detail')).dataPack;
  const region = { Fprovince: '江苏省', Fcity: '苏州市', FCounty: '姑苏区' };
  const franchise = { ...shop, ...region, FreferrerPhone: '13800138000', SYS_FCOMPANY: 'QY002' };
  // The applicant claims to be accepted already. The claim must not count, which the refusal of
  // the shop below proves.
  const join = { $state: 'rsInsert', FNUMBER: 'QY002', Fstate: '已通过' };
  await member.save(FranchiseApplications, join);
  expect(await member.save(FranchiseShops, franchise)).toMatchObject({ success: false, msg: '请先加盟该企业' });

  // Now the back office accepts the join, and the same shop can be saved.
  await move('franchise_join', { owner, enterprise: 'QY002' }, '已通过');
  // The first main shop of the enterprise joined last serves as the model for a new one.
  expect(await member.rows(MainShop)).toMatchObject([{ SYS_FCOMPANY: 'QY002', SYS_FCOMPANYNAME: '百草堂', FstoreType: '标准店' }]);
  expect(await saved(member.save(FranchiseShops, franchise))).toMatchObject({
    Ftype: '加盟', Fstate: '审核中', SYS_FCOMPANYNAME: '百草堂', sql_address: '江苏省/苏州市/姑苏区',
  });
  // Joining again begins a new review.
  await member.save(FranchiseApplications, join);
  // The list still has one row: joining again resets the existing join and adds no second.
  expect(await member.rows(FranchiseApplications)).toMatchObject([{ Fstate: '审核中', Fname_CO: '百草堂' }]);
  expect(await member.save(FranchiseApplications, { ...join, FNUMBER: 'QY100' })).toMatchObject({ success: false });
});

test('who closes his account takes his papers and shops with him', async () => {
  const member = await guest.register('15600000004');
  // Uploads a small file and returns the path under which the server keeps it.
  const send = async () => {
    const upload = new FormData();
    upload.append('file', new Blob(['papers']), 'licence.png');
    const { dataPack: [{ nname }] } = await (await member.fetch('/file/upload', { method: 'POST', body: upload })).json();
    return nname;
  };
  // One picture is published, one is the licence, and one was chosen and never saved.
  const files = [await send(), await send(), await send()];
  // Only two of the three paths are taken, so the third file belongs to no saved row.
  const [pictures, FbusinessLicense] = files.map((path) => `licence.png;6;${path};;png`);
  const { fuserid: owner } = (await member.post('/sys/user/detail')).dataPack;
  await guest.put('article', 'ZX-own', { owner, pictures });
  const { FNUMBER } = await saved(member.save(OwnEnterprises, { ...enterprise, FbusinessLicense, FGUID: 'papers-that-go-too' }));
  const open = await saved(member.save(OwnShops, { ...shop, SYS_FCOMPANY: FNUMBER }));
  // A shop has to pass before it can open, so both moves are needed, in this order.
  for (const state of ['通过', '启用']) await move('shop', open.Fid, state);
  await guest.put('goods', 'SP-own', { shop: open.Fid, name: '茶', price: 100, quantity: 1, state: '已上架' });
  // This second shop stays under review. Closing the account deletes such shops, while the open
  // one is kept as 关闭.
  const asked = await saved(member.save(OwnShops, { ...shop, Fname: '二店', SYS_FCOMPANY: FNUMBER }));
  // The shop of somebody else stands on the same enterprise.
  await guest.put('shop', 'DP000006', { enterprise: FNUMBER });
  await guest.put('goods_order', 'DD-own', { owner: 'u3', shop: open.Fid, state: 3 });

  const close = () => member.post('/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/YongHuXinXi.func?ftype=1');
  const found = () => Promise.all(files.map(async (path) => (await guest.fetch(`/file/download?path=${path}`)).status));
  const onSale = async () => (await guest.rows(WholeGoods, [['Fid', 'eq', 'SP-own']]))[0].Fstate;
  expect(await close()).toMatchObject({ success: false, msg: expect.stringContaining('客服') });
  // A refused closing must leave everything as it was, files and goods included.
  expect([...await found(), await onSale()]).toEqual([200, 200, 200, '已上架']);

  // The order in state 3 stood in the way. With state 0 the account can be closed.
  await guest.put('goods_order', 'DD-own', { state: 0 });
  expect(await close()).toEqual(done);
  // The published picture survives; the licence and the file that was never saved are gone.
  expect(await found()).toEqual([200, 404, 404]);
  // The shop under review no longer exists, so no road leads from its state and the move is
  // refused.
  expect(await move('shop', asked.Fid, '通过')).toMatchObject({ success: false });
  // Opened again by mistake, the shop sells nothing.
  expect(await move('shop', open.Fid, '启用')).toMatchObject(done);
  expect(await onSale()).toBe('已下架');
  const other = await guest.signIn('13800138006');
  // The other member's shop still shows the name: the enterprise is deleted with its papers and
  // inserted again with number and name alone.
  expect(await other.rows(ShopApplications, [['Fid', 'eq', 'DP000006']])).toMatchObject([{ Fname_HC: '小林食品' }]);
});

test('nobody reads or changes the shops and papers of others', async () => {
  const stranger = await guest.register('15600000003');
  expect(await stranger.rows(OwnEnterprises, [['FNUMBER', 'eq', 'QY001']])).toEqual([]);
  expect(await stranger.rows(FranchiseShops, [['Fid', 'eq', 'DP000006']])).toEqual([]);
  expect(await stranger.save(FranchiseShops, { $state: 'rsUpdate', Fid: 'DP000006', Fname: '我的' })).toMatchObject({ success: false });
  // A guest can find the enterprise by search, but its licence and attachments must come back as
  // null.
  const found = await guest.rows(Enterprises, [['userParamQuery', 'like', '沈文华']]);
  expect(found).toMatchObject([{ Fname: '百草堂', FbusinessLicense: null, Fattachment1: null, Fattachment2: null }]);
});

test('a business card leads to shops that may be seen', async () => {
  // Asks for the name and the QR code together, since both must agree on whether a shop may be
  // seen. The charset is cut from the content type before comparing.
  const card = async (who: TestClient, shopid: string) => {
    const { dataPack } = await who.post('/koroute/interface/getshopname.do?pn=mall', { shopid });
    const code = await who.fetch(`/koroute/interface/getwechatshopqrcode.do?pn=mall&shopid=${shopid}`);
    return [dataPack, code.headers.get('content-type')?.split(';')[0]];
  };
  expect(await card(guest, 'DP000007')).toEqual([[{ Fname: '山野集·老街店', Fmsg: '店铺暂停营业' }], 'image/png']);
  // A hidden shop, an empty id and an id with a quote in it get the same answer: no name, and JSON
  // in place of the picture.
  for (const hidden of ['DP000006', '', "' or 1"]) expect(await card(guest, hidden)).toEqual([[], 'application/json']);
});
