/*
 * Checks two brakes on repetition: the count of wrong passwords, and the pace at which a member
 * adds rows or asks for things that cost nothing. The first test makes its own calls on a database
 * in memory. The second starts a server, sends real requests and moves the server's clock between
 * them. Both use up a limit exactly and then expect the next attempt to be refused, so a limit
 * that is too strict fails as well as one that is too loose.
 */
import { expect, test } from 'vitest';
import type { Entity } from '#/framework/data/entity';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { GiftCardPurchases } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/LiPinKaGouMai';
import { FranchiseShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import { OwnEnterprises, OwnShops } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/WoYaoKaiDian';
import { ActivityOrders } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { CurrentActivity } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';
import { Call } from './call';
import { openDatabase } from './database';
import { limits } from './limits';
import { isPassword } from './passwords';
import { startTestServer } from './startTestServer';
import { md5 } from './testClient';

test('wrong passwords count against who tries them, for that one thing and member', async () => {
  // Each guess makes a new call, and all of them share this database, as requests to one server
  // do. The fixed time keeps them within one window.
  const database = openDatabase(':memory:', () => {});
  const guess = (kind: string, whose: string, client: string) => {
    const call = new Call({ database, now: '2027-01-02 10:00:00', client });
    return call.patiently(() => isPassword(call, kind, whose, 'wrong'));
  };
  // These five start together, so the count has to hold for guesses that overlap. All five are
  // answered with false, and the sixth is refused.
  const guesses: [string, string, string][] = Array.from({ length: 5 }, () => ['登录密码', 'u2', '10.0.0.1']);
  expect(await Promise.all(guesses.map((one) => guess(...one)))).toEqual(guesses.map(() => false));
  await expect(guess('登录密码', 'u2', '10.0.0.1')).rejects.toThrow('次数过多');
  // Each line differs from the blocked combination in one part only: client, member or kind of
  // password. All three still get an answer, so a block must not spread.
  for (const [kind, whose, client] of [
    ['登录密码', 'u2', '10.0.0.2'], ['登录密码', 'u3', '10.0.0.1'], ['支付密码', 'u2', '10.0.0.1'],
  ]) expect([kind, whose, client, await guess(kind, whose, client)]).toEqual([kind, whose, client, false]);
});

test('a member adds what costs him nothing no faster than people do', async () => {
  const guest = await startTestServer();
  const username = '13800138002';
  const member = await guest.signIn(username);
  const [{ FNUMBER: FactivitiesNum }] = await guest.rows(CurrentActivity);
  // The shops below name `QY9` as their company, so the enterprise and its approved application
  // have to be there first.
  await guest.put('enterprise', 'QY9', { owner: 'u2' });
  await guest.put('franchise_join', { owner: 'u2', enterprise: 'QY9' }, { state: '已通过' });

  // Both helpers only prepare a request; nothing is sent until the loop calls the result. `save`
  // sends the same row each time, while `func` puts the attempt's number into the request: orders
  // ask for 1, 2 and 3 pieces.
  const save = (entity: Entity, row: object) => () => member.save(entity, { ...row, $state: 'rsInsert' });
  const func = (unit: string, request: (time: number) => object) => (time: number) =>
    member.post(`/pelv/APP/${unit}`, request(time));
  const place = { Fprovince: '江苏省', Fcity: '南京市', Fcounty: '鼓楼区', Faddress: '一号' };
  const shop = {
    ...place, Fname: '茶铺', FstoreType: '标准店', Flogo: 'a.png', Ftel: '1', FreferrerPhone: '1', SYS_FCOMPANY: 'QY9',
    FbusinessHoursStart: '2027-01-01 08:00:00', FbusinessHoursEnd: '2027-01-01 20:00:00',
  };
  const papers = { FbusinessLicense: 'a.png', FattachmentType: '身份证', Fattachment1: 'a.png', Fattachment2: 'a.png' };
  const ways: Record<string, (time: number) => Promise<any>> = {
    addresses: save(AddressBook, { ...place, Fconsignee: '李', Fphone: username }),
    'gift cards': save(GiftCardPurchases, { Fmoney: 100, FuserId: 'u1', FuserPhone: '13800138000' }),
    activities: save(ActivityOrders, { FactivitiesNum }),
    purchases: save(PurchaseRequest, { Fname: '纸', Famount: 1 }),
    'own shops': save(OwnShops, shop),
    'franchise shops': save(FranchiseShops, shop),
    enterprises: save(OwnEnterprises, { ...papers, Fname: '茶业', FcreditCode: '1', FlegalPerson: '李' }),
    orders: func('ShouYe/func/ShouYe.func?ftype=6', (amount) => ({ goodsId: 'SP1101', amount })),
    payments: func('GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=1', (Fmoney) =>
      ({ dotype: 'create_yecz_payorder', payType: '0', Fmoney })),
    calls: () => member.post('/im/shengwang/getRtcToken', { channelName: 'a' }),
    'sign-ins': () => guest.post('/login/sso-login', { username, password: md5('abc123') }),
  };
  // Changed in place, so whoever already holds the array sees the new numbers: two in a minute, a
  // hundred in a day. Three attempts stay far below the second number, so only the minute can
  // refuse.
  Object.assign(limits.freeRows, [2, 100]);
  for (const [name, add] of Object.entries(ways)) {
    // More than the window of 60 seconds passes, so nothing added before this counts against the
    // next way.
    await guest.post('/test/clock', { seconds: 61 });
    const refusals = [(await add(1)).msg, (await add(2)).msg, (await add(3)).msg];
    // The name is compared only to show in a failure which way it was. `keepPace` and `countTry`
    // callers word their refusals differently, so just the shared part is looked for.
    expect([name, ...refusals]).toEqual([name, undefined, undefined, expect.stringContaining('过于频繁')]);
  }
});
