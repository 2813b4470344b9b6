/*
 * Checks articles, posts and comments through the same requests that the pages send: reading lists
 * and the whole screen, following, liking, saving and the limits on writing. The tests share one
 * server and its starting data, so those that add articles to lists delete them again. The test of
 * the limits moves the clock forward by days and does not turn it back, which is why it stands
 * last.
 */
import { expect, test } from 'vitest';
import type { Entity } from '#/framework/data/entity';
import { MyArticles } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeDongTai';
import { Feedback } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YiJianFanKui';
import { ListedPosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { PostComments } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_PingLun';
import { FavouritePosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import { ArticleFeed } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_TuiJian';
import { Articles } from '#/pages/APP/ShouYe/dataset/TouTiao';
import { TrialReport } from '#/pages/Showcase/dataset/TrialReport';
import { limits } from '#/server/core/limits';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
const member = await guest.register('15500000001');
/**
 * This account is signed in and not registered, since the tests need the favourites that it
 * already has.
 */
const zhang = await guest.signIn('13800138000');

const numbers = (rows: any[]) => rows.map(({ FNUMBER }) => FNUMBER);
const like = (request: object) => member.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=4', request);

test('the pictures that the back office has set for phones are there', async () => {
  for (const name of ['guangao.gif', 'logo.png', 'shop_share.png', 'WoDe/share_wexi.png']) {
    const reply = await guest.fetch(`/render/1000001/pelv/setting/mobile/resource/${name}`);
    // The name is compared as well, so that a failure tells which picture it was. More than 1000
    // bytes rules out an empty reply or a short message sent with status 200.
    expect([name, reply.status, (await reply.arrayBuffer()).byteLength > 1000]).toEqual([name, 200, true]);
  }
});

/**
 * The rows arrive as JSON text inside the field `res` of the reply, so they are parsed a second
 * time.
 */
const feed = async (who: TestClient, ftype: number, request: object) =>
  JSON.parse((await who.post(`/pelv/APP/ShouYe/func/index.func?ftype=${ftype}`, request)).res);

test('posts come to the whole screen in the order of their list', async () => {
  // 推荐 is a flag on the post, while any other type is the name of a category. The conditions here
  // ask the plain list for the same posts that the type asks of the whole screen.
  const lists = { 推荐: ['Frecommend', 'eq', 1], 养生: ['FdataType', 'eq', '养生'] } as const;
  for (const [type, condition] of Object.entries(lists)) {
    const list = numbers(await guest.rows(ListedPosts, [[...condition]]));
    expect(list).toHaveLength(25);
    // `pageNum` is the place of the first row and not the number of a page: 3 with a size of 5
    // gives rows 3 to 7. Near the end of the 25 posts, 23 gives the last two, and 25 gives an
    // empty list.
    expect(numbers(await feed(guest, 2, { type, pageNum: 3, pageSize: 5 }))).toEqual(list.slice(3, 8));
    expect(numbers(await feed(guest, 2, { type, pageNum: 23, pageSize: 5 }))).toEqual(list.slice(23));
    expect(await feed(guest, 2, { type, pageNum: 25, pageSize: 5 })).toEqual([]);
  }

  const favourites = (await zhang.rows(FavouritePosts)).map(({ Fid }) => Fid);
  const rows = await feed(zhang, 3, { pageNum: 2, pageSize: 4 });
  // Both lists must agree in order as well as in content, because the page opens a favourite by
  // its place.
  expect(rows.map(({ FNUMBER_XK }: any) => FNUMBER_XK)).toEqual(favourites.slice(2, 6));
  expect(rows[0].isCollected_XI).toBe(true);
});

test('a part of the posts moves along with one that stands elsewhere by now', async () => {
  const list = await guest.rows(ListedPosts, [['Frecommend', 'eq', 1]]);
  const request = (index: number, pageNum: number) => ({ type: '推荐', pageNum, pageSize: 5, FGUID: list[10].FGUID, index });
  // The post is at 10 now. It was at 6 before four others came, or at 14 before four others went.
  for (const [index, pageNum] of [[6, 4], [14, 12]]) {
    // The part moves by the distance that the post has moved: 4 + (10 - 6) and 12 + (10 - 14) both
    // start at 8, so five rows end before 13.
    expect(numbers(await feed(guest, 2, request(index, pageNum)))).toEqual(numbers(list.slice(8, 13)));
  }
  // A part that would begin before the list begins with its first post.
  expect(numbers(await feed(guest, 2, request(20, 7)))).toEqual(numbers(list.slice(0, 2)));

  const favourites = await zhang.rows(FavouritePosts);
  // The favourite is at 7 now and was at 2, so the part that was to begin at 1 begins at 6.
  const moved = await feed(zhang, 3, { pageNum: 1, pageSize: 3, FGUID: favourites[7].FGUID_VX, index: 2 });
  expect(numbers(moved)).toEqual(favourites.slice(6, 9).map(({ Fid }) => Fid));
});

test('an article finds those who follow its author', async () => {
  // The number and the author sent here are not the writer's to choose. The checks below expect a
  // number that the server has given, ZX and eleven digits.
  const article = { Ftitle: '早睡', FcontentHtml: '十一点', Ftype: '睡眠', FNUMBER: 'NEW-270101-9999', SYS_FOPERATOR: 'u2' };
  const { outParameter } = await member.save(Articles, { ...article, $state: 'rsInsert', $id: 'a' });
  const [{ FNUMBER, SYS_FOPERATOR }] = outParameter.wLAFYOTO;
  expect(FNUMBER).toMatch(/^ZX\d{11}$/);

  // The value 'aaaa' has no effect: this condition looks only at who is asking, and just needs to
  // be present.
  const followed = async () => numbers(await zhang.rows(ArticleFeed, [['cdion_fans', 'eq', 'aaaa']]));
  const follow = (dotype: string) =>
    zhang.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=3', { Fauthor: SYS_FOPERATOR, dotype, type: '文章' });
  expect(await followed()).not.toContain(FNUMBER);
  await follow('add');
  expect(await followed()).toContain(FNUMBER);
  await follow('delete');
  expect(await followed()).not.toContain(FNUMBER);

  await like({ Fid: FNUMBER, dotype: 'add', Ftype: '文章' });
  const read = async (who: TestClient) => (await who.rows(ArticleFeed, [['FNUMBER', 'eq', FNUMBER]]))[0];
  // The number of likes is the same for everybody, but Fid_I6 is filled only for the reader who
  // gave one.
  expect(await read(member)).toMatchObject({ wzsum_WT: 1, Fid_I6: FNUMBER, plsum_BF: 0 });
  expect(await read(guest)).toMatchObject({ wzsum_WT: 1, Fid_I6: null });

  await guest.put('article', FNUMBER, { deleted: true });
  expect(await like({ Fid: FNUMBER, dotype: 'add', Ftype: '文章' })).toMatchObject({ success: false, msg: '内容不存在或已被删除' });
});

test('lists begin each article, however long all of them are, and its own page has the whole', async () => {
  const writer = await guest.register('15500000003');
  const { fuserid: owner } = (await writer.post('/sys/user/detail')).dataPack;
  // Forty texts of this length make 2.4 million characters, which a list would have to carry if it
  // did not shorten them.
  const text = '长'.repeat(60_000);
  // The numbers run from ZX910 to ZX949. The prefix matters, because the views tell articles from
  // posts by it.
  const long = Array.from({ length: 40 }, (_, index) => `ZX9${index + 10}`);
  for (const number of long) await guest.put('article', number, { owner, text, shown: true, deleted: false });
  // MyArticles holds only what the reader has written, so the writer has to ask for both lists.
  for (const list of [ArticleFeed, MyArticles]) {
    const rows = (await writer.rows(list)).filter(({ FNUMBER }) => long.includes(FNUMBER));
    expect(rows.map(({ FcontentHtml }) => FcontentHtml)).toEqual(long.map(() => text.slice(0, 500)));
  }
  expect((await guest.rows(Articles, [['FNUMBER', 'eq', long[0]]]))[0].FcontentHtml).toBe(text);
  // Taken down again, so that the long articles do not fill the lists of later tests.
  for (const number of long) await guest.put('article', number, { deleted: true });
});

test('a comment is saved together with the likes that the page has counted', async () => {
  const { FNUMBER: Fid } = (await guest.rows(ListedPosts))[0];
  const comment = (Fcontent: string) => ({ Fid, Fcontent, Fpid: '-1', Flikes: 0, $state: 'rsInsert', $id: Fcontent });
  const [theirs] = (await zhang.save(PostComments, comment('好看'))).outParameter.bKmqfWKS;
  await like({ Fid: theirs.FNUMBER, dotype: 'add', Ftype: '评论_健康生活' });

  // The page sends back a comment of somebody else with a count of its own. The save has to
  // succeed for the sake of the new comment next to it, yet neither the changed text nor the 9
  // likes may be stored: the row keeps 好看 and its one real like.
  const liked = { ...theirs, Fcontent: '改了', Flikes: 9, $state: 'rsUpdate', $old: theirs };
  expect(await member.save(PostComments, liked, comment('真好看'))).toMatchObject({ success: true });
  const rows = await member.rows(PostComments, [['Fid', 'eq', Fid]]);
  expect(rows.map(({ Fcontent, Flikes }) => Fcontent + Flikes).sort()).toEqual(['好看1', '真好看0']);
  expect(await member.save(PostComments, comment(''))).toMatchObject({ success: false, msg: '内容不能为空' });
});

test('comments stand under what is there, with pictures of this server', async () => {
  const [{ FNUMBER: Fid }, { FNUMBER: other }] = await guest.rows(ListedPosts);
  const say = (comment: object) => member.save(PostComments, { Fid, Fcontent: '好看', $state: 'rsInsert', ...comment });
  const entry = (path: string) => `a.png;120;${path};image/png;`;
  // Three ways to point away from this server: a bare address, one inside an entry with its scheme
  // in capitals, and one in the second of two entries, so looking at the first alone would not do.
  const elsewhere = ['https://elsewhere.example/a.png', entry('HTTPS://elsewhere.example/a.png'), `${entry('a.png')}|${entry('file:///a.png')}`];
  // Phones take the whole text for a file that begins like this.
  for (const Fimg of [...elsewhere, 'Data:image/svg+xml,<svg/>;1;a.png;']) {
    expect(await say({ Fimg })).toMatchObject({ success: false, msg: '"评论图片"有误' });
  }
  expect(await say({ Fimg: entry('2027-01/a.png') })).toMatchObject({ success: true });

  await guest.put('article', other, { deleted: true });
  // One post has just been deleted and the other number belongs to none. Both get the same answer.
  for (const Fid of [other, 'JK0']) expect(await say({ Fid })).toMatchObject({ success: false, msg: '内容不存在或已被删除' });
});

test('a member writes as much as people can, by the minute and by the day', async () => {
  const { FNUMBER: Fid } = (await guest.rows(ListedPosts))[0];
  const sorts: [Entity, number[], object][] = [
    [Articles, limits.articles, { Ftitle: '早睡', FcontentHtml: '十一点', Ftype: '睡眠' }],
    [PostComments, limits.comments, { Fid, Fcontent: '好看' }],
    [Feedback, limits.feedback, { Ftitle: '建议', Fcontent: '多一点茶' }],
    [TrialReport, limits.articles, { Ftitle: '十天', Fgoods: '红参' }],
  ];
  // A new member has written nothing yet, so the counts start at zero whatever the tests above
  // have saved.
  const wu = await guest.register('15500000002');
  const refused = (when: string) => ({ success: false, msg: expect.stringContaining(when) });
  for (const [entity, [inMinute, inDay], row] of sorts) {
    const write = (count: number) =>
      wu.save(entity, ...Array.from({ length: count }, () => ({ ...row, $id: crypto.randomUUID(), $state: 'rsInsert' })));
    // One row too many refuses the whole save and uses up nothing, as the full `inMinute` rows
    // still fit right after it.
    expect(await write(inMinute + 1)).toMatchObject(refused('一分钟'));
    // Fills the day in steps of a full minute's worth. The daily limit has to be a multiple of the
    // one per minute, or the last step would go over it and be refused.
    for (let written = 0; written < inDay; written += inMinute) {
      expect(await write(inMinute)).toMatchObject({ success: true });
      // 61 seconds leave the minute behind, so that only the daily limit can refuse the write
      // after the loop.
      await guest.post('/test/clock', { seconds: 61 });
    }
    expect(await write(1)).toMatchObject(refused('明天'));
    // A whole day later the member can write again, which also gives the next entity a fresh
    // start.
    await guest.post('/test/clock', { seconds: 24 * 3600 });
    expect(await write(1)).toMatchObject({ success: true });
  }
});
