/*
 * Drives a feed of posts in the browser: swiping and pulling between them, playing films,
 * starring, commenting, sharing and recovering from failed requests. Where a test must know which
 * post comes next, it reads the list straight from the server and uses the same index there as in
 * the feed. Neighbouring posts are drawn along with the one on screen, so buttons are looked up by
 * their place on the screen and not by name alone. Failures and delays are set up before the
 * action that triggers the request, and the tests count on a prepared reply being used once.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { FavouritePosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import { TestClient } from '#/server/core/testClient';
import { button, enter, go, open, press, server, signIn, tab, test, text } from './app';

// Tests here star posts, send comments, change a title and prepare replies on the server, so none
// may begin with what another left.
test.beforeEach(({ page }) => server(page, 'reset'));

/** The recommended posts, newest first. */
async function recommended(page: Page): Promise<{ Ftitle: string; FNUMBER: string }[]> {
  // One request for a hundred posts covers every index the tests use, so no paging is needed here.
  const data = { pageNum: 0, pageSize: 100, type: '推荐' };
  const reply = await page.request.post('/pelv/APP/ShouYe/func/index.func?ftype=2', { data });
  // The field res holds JSON as a string inside the JSON reply, hence the second parse.
  return JSON.parse((await reply.json()).res);
}

const titles = async (page: Page) => (await recommended(page)).map(({ Ftitle }) => Ftitle);

/** The post that fills the screen. */
const expectPost = (page: Page, title: string) => expect(text(page, title)).toBeInViewport({ ratio: 1 });

/** Swipes until that post fills the screen: the list misses a swipe while a post is still settling. */
const swipeTo = (page: Page, title: string, way = 500) =>
  expect(async () => {
    // The wheel turns where the mouse is, so the mouse has to be over the list first.
    await page.mouse.move(195, 300);
    // A positive way leads to the next post, a negative one back to the post before.
    await page.mouse.wheel(0, way);
    // The short timeout gives control back to toPass, which then swipes again.
    await expect(text(page, title)).toBeInViewport({ ratio: 1, timeout: 1500 });
  }).toPass({ intervals: [50] });

/** Pulls until the words are on screen: a list that has just opened misses the first pull. */
const pullTo = (page: Page, words: string) =>
  expect(async () => {
    await page.mouse.move(195, 200);
    await page.mouse.down();
    // The drag goes in small steps, 220 pixels down in all, so that the page sees a finger moving
    // and not a jump.
    await page.mouse.move(195, 300, { steps: 4 });
    await page.mouse.move(195, 420, { steps: 4 });
    await page.mouse.up();
    await expect(text(page, words)).toBeInViewport({ timeout: 1000 });
  }).toPass({ intervals: [50] });

/** A button of the post on screen, since the posts beside it are drawn, too. Its name may go on with a count. */
async function inSight(page: Page, name: string) {
  let found: Locator | undefined;
  await expect(async () => {
    // The anchor keeps 收藏 from finding 取消收藏 as well, while the open end lets a count follow the
    // name.
    const all = await button(page, new RegExp(`^${name}`)).all();
    // An element that is not visible has no box but null, which the search below has to skip.
    const places = await Promise.all(all.map((one) => one.boundingBox()));
    // Only the top edge counts: the post above has its button at a negative y, the post below at
    // 844 or more. If nothing fits, findIndex gives -1, all[-1] is undefined, and the expectation
    // below fails, so that toPass looks again.
    found = all[places.findIndex((place) => place && place.y > 0 && place.y < 844)];
    expect(found, `nothing is called ${name}`).toBeDefined();
  }).toPass({ intervals: [50], timeout: 10_000 });
  // Defined by now, since toPass ends without an error only after the check. The locator stands
  // for a position among the matches, so look the button up anew after a swipe or a change of its
  // name.
  return found!;
}

/**
 * The index counts from 0 in the recommended list, as in the array from titles(). Nobody is signed
 * in here unless the test has done so.
 */
const openFeed = (page: Page, index: number) =>
  open(page, 'JianKangShengHuo_XiangQing', { push: { customData: { index, type: '推荐' } } });

test('a card opens its post, and those around it are a swipe or a pull away', async ({ page }) => {
  const posts = await titles(page);
  await signIn(page);
  await tab(page, '健康生活').click();
  await press(page, text(page, posts[4]));
  await expectPost(page, posts[4]);
  // Seven posts, 5 to 11, each of which must come directly after the one before.
  for (const next of posts.slice(5, 12)) await swipeTo(page, next);

  await page.goBack();
  // Post 1 has a single newer one above it, so the first pull reaches post 0 and the next one
  // finds nothing newer.
  await press(page, text(page, posts[1]));
  await expectPost(page, posts[1]);
  await pullTo(page, posts[0]);
  await pullTo(page, '已是最新一条~');
});

test('a film plays while it is seen, and begins anew when it is seen again', async ({ page }) => {
  const posts = await titles(page);
  const films = () =>
    page.evaluate(() => {
      // A paused film counts as waiting only near its start. One that was stopped at 3 seconds
      // without being wound back gives false, which matches neither word and fails the comparison.
      const stateOf = ({ paused, currentTime }: HTMLVideoElement) => (paused ? currentTime < 0.5 && 'waits' : 'plays');
      return [...document.querySelectorAll('video')].map(stateOf);
    });
  await openFeed(page, 0);
  // The film must be well past 0.5 seconds before the swipe, or 'waits' would not prove that it
  // was wound back.
  await expect.poll(() => page.evaluate(() => document.querySelector('video')?.currentTime)).toBeGreaterThan(1);
  expect(await films()).toEqual(['plays', 'waits']);
  await swipeTo(page, posts[1]);
  await expect.poll(films).toEqual(['waits', 'plays']);
  // Post 2 has no player of its own: while post 1 was on screen, only those of posts 0 and 1
  // existed. The single one left now belongs to post 1, and that of post 0, two posts away, is
  // gone.
  await swipeTo(page, posts[2]);
  // There are players for the posts beside the one on screen, and for no others.
  await expect.poll(films).toEqual(['waits']);

  // Another screen lies over it for a while.
  await openFeed(page, 0);
  await expect.poll(films).toEqual(['plays', 'waits']);
  // A guest who presses the star gets another screen on top. The feed stays beneath it with both
  // players, and neither may go on playing.
  await press(page, await inSight(page, '收藏'));
  await expect.poll(films).toEqual(['waits', 'waits']);
  await page.goBack();
  await expect.poll(films).toEqual(['plays', 'waits']);
});

test('a film goes on in full screen where it was, however slowly it loads', async ({ page }) => {
  await openFeed(page, 0);
  // The page hears a moment later how far it has come.
  await expect.poll(() => page.evaluate(() => document.querySelector('video')?.currentTime)).toBeGreaterThan(1.5);
  // Added once the small player has its film, so the delay of 700 ms hits what is requested from
  // here on.
  await page.route(/longjing/, async (route) => {
    await new Promise((done) => setTimeout(done, 700));
    await route.continue();
  });
  await press(page, await inSight(page, '全屏'));
  // Waits for the first position that is neither missing nor 0. A film that began anew would give
  // a small fraction of a second here, one that goes on gives more than 1.
  const begun = await page.waitForFunction(() => document.querySelector<HTMLVideoElement>('[role=dialog] video')?.currentTime);
  expect(await begun.jsonValue()).toBeGreaterThan(1);
});

test('a film that could not be had is asked for again', async ({ page }) => {
  await page.route(/\.mp4/, (route) => route.abort());
  await openFeed(page, 0);
  // The button has to be found while requests still fail. If they were let through earlier, the
  // film could start without being asked for again.
  const start = await inSight(page, '播放');
  await page.unroute(/\.mp4/);
  await press(page, start);
  await expect.poll(() => page.evaluate(() => document.querySelector('video')?.currentTime)).toBeGreaterThan(0.5);
});

test('a swipe that begins on the bar of a film leads on, too', async ({ page }) => {
  const posts = await titles(page);
  await openFeed(page, 0);
  const { y } = (await page.getByRole('slider', { name: '播放进度' }).first().boundingBox())!;
  // The touch has to move between its start and its end, so the events are sent through the
  // DevTools protocol.
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  // Begins 22 pixels below the top edge of the slider, so the finger lands on the bar and not on
  // the post.
  await touch('touchStart', { x: 195, y: y + 22 });
  // Fifteen moves of 40 pixels take the finger 600 pixels up.
  for (let way = 40; way <= 600; way += 40) await touch('touchMove', { x: 195, y: y + 22 - way });
  // With the last finger lifted, the event must carry an empty list of points.
  await touch('touchEnd');
  await expectPost(page, posts[1]);
});

test('what can be done about a post stays in sight, however much it says', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  // Runs in each new document before the app's own scripts, so the setting is there when the app
  // first reads it. It must be registered before the feed is opened.
  await page.addInitScript(() => localStorage.setItem('PRE_LOAD_FONTSIZE', '6'));
  const [{ FNUMBER }] = await recommended(page);
  // Gives the first post a title of 100 characters, four repeated 25 times, before the feed
  // fetches it.
  await server(page, 'row', { table: 'article', key: FNUMBER, values: { title: '春天的茶'.repeat(25) } });
  await openFeed(page, 0);
  await expect(button(page, /^收藏/).first()).toBeInViewport({ ratio: 1 });
  await expect(button(page, /^同款/).first()).toBeInViewport({ ratio: 1 });
});

test('posts that could not be had are asked for again', async ({ page }) => {
  // The titles come first, because recommended() posts to the same path with pageNum 0 and would
  // run into the failure prepared below.
  const posts = await titles(page);
  const fail = (match: string) => server(page, 'reply', { path: '/pelv/APP/ShouYe/func/index.func', match, status: 500 });
  await fail('"pageNum":0');
  await openFeed(page, 0);
  await press(page, '刷新');
  await expectPost(page, posts[0]);

  // Prepared before the swipe, since the feed fetches further posts while one is still reading the
  // earlier ones.
  await fail('"pageNum":3');
  await swipeTo(page, posts[1]);
  await press(page, '没有加载出来，请再试一次');
  // The message must be gone before the swipes go on to posts 2, 3 and 4.
  await expect(button(page, '没有加载出来，请再试一次')).toHaveCount(0);
  for (const next of posts.slice(2, 5)) await swipeTo(page, next);
});

test('a star turns at once, tells the card, and goes back when it is refused', async ({ page }) => {
  const [post] = (await titles(page)).slice(4);
  await signIn(page, '13812345678');
  await tab(page, '健康生活').click();
  await press(page, text(page, post));
  // Waits for the post: the cards that led here have stars, too, but no comments.
  await inSight(page, '评论');
  await expectPost(page, post);
  // A button without any text counts as 0, as Number('') is 0.
  const count = async (name: string) => Number(await (await inSight(page, name)).innerText());
  const before = await count('收藏');

  const path = '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeShouCang.func';
  // The delay leaves time to see the star turned and the count raised before the refusal arrives
  // and takes both back.
  await server(page, 'reply', { path, delay: 700, body: { success: false, status: 500, msg: '稍后再试' } });
  await press(page, await inSight(page, '收藏'));
  expect(await count('取消收藏')).toBe(before + 1);
  await expect(text(page, '稍后再试')).toBeVisible();
  expect(await count('收藏')).toBe(before);

  // On, off and on again, without waiting for answers: the count must end one higher, not three.
  for (const name of ['收藏', '取消收藏', '收藏']) await press(page, await inSight(page, name));
  expect(await count('取消收藏')).toBe(before + 1);
  await page.goBack();
  // Back among the cards, exactly one star is set, so the card has learnt of the change made in
  // the feed.
  await expect(button(page, '取消收藏')).toHaveCount(1);
});

test('a guest who signs in at a star sees which posts are his', async ({ page }) => {
  const posts = await titles(page);
  await openFeed(page, 1);
  await expectPost(page, posts[1]);
  await press(page, await inSight(page, '收藏'));
  await enter(page);
  await expectPost(page, posts[1]);
  // This call is the check itself: it fails if no such button comes on screen within ten seconds.
  await inSight(page, '取消收藏');
});

test('comments, goods and the whole text are a tap away', async ({ page }) => {
  const posts = await titles(page);
  await signIn(page);
  await go(page, 'JianKangShengHuo_XiangQing', { push: { customData: { index: 2, type: '推荐' } } });
  await expectPost(page, posts[2]);
  await press(page, await inSight(page, '评论'));
  await expect(text(page, '25条评论')).toBeVisible();
  await page.getByRole('textbox', { name: '评论' }).fill('明天就做');
  await press(page, '发送');
  await expect(text(page, '26条评论')).toBeVisible();
  await press(page, '关闭');
  // The count on the post behind the comments has to follow from 25 to 26 without the feed being
  // opened again.
  await expect(await inSight(page, '评论')).toHaveText(/26/);

  await press(page, await inSight(page, '分享'));
  const card = page.getByRole('dialog', { name: '分享到微信' });
  await expect(card).toContainText('剩下的五分钟用来叫孩子起床。');
  await card.getByText('取消').click();

  await press(page, await inSight(page, '同款'));
  await expect(button(page, '立即购买')).toBeVisible();
});

test('a comment that could not be sent waits under its own post', async ({ page }) => {
  const [first, second] = await recommended(page);
  // Boxes of other posts may be in the page but hidden, so the filter picks the one that is open.
  // It is applied anew at each use.
  const box = page.getByRole('textbox', { name: '评论' }).filter({ visible: true });
  const openComments = async (title: string) => {
    await expectPost(page, title);
    await press(page, await inSight(page, '评论'));
    await expect(box).toBeInViewport({ ratio: 1 });
  };
  await signIn(page);
  await go(page, 'JianKangShengHuo_XiangQing', { push: { customData: { index: 0, type: '推荐' } } });
  await openComments(first.Ftitle);
  const refusal = { success: false, status: 500, msg: '稍后再试' };
  // The refusal takes four seconds, so it arrives when the second post's comments are open and
  // something is typed there.
  await server(page, 'reply', { path: '/data/save', delay: 4000, body: refusal });
  await box.fill('好茶');
  await press(page, '发送');
  await press(page, '关闭');
  // The comments must have closed before the swipe, or it would not reach the feed.
  await expect(box).toBeHidden();
  await swipeTo(page, second.Ftitle);
  await openComments(second.Ftitle);
  await box.fill('好甜');
  await expect(text(page, '稍后再试')).toBeVisible();
  // The refusal belongs to the first post and must not put its text into this box.
  await expect(box).toHaveValue('好甜');
  await press(page, '发送');
  await expect(text(page, '1条评论')).toBeVisible();

  await press(page, '关闭');
  await expect(box).toBeHidden();
  await swipeTo(page, first.Ftitle, -500);
  await openComments(first.Ftitle);
  // The refused text has come back, but only where it was written.
  await expect(box).toHaveValue('好茶');
});

test('favourites that are taken out, or added again, hide no others', async ({ page, baseURL }) => {
  // Asks the server directly, as the member who is signed in on the page. The two must be the
  // same, since the names are compared with what the page shows.
  const member = await new TestClient(baseURL!).signIn('13800138000');
  const favourites = async () => (await member.rows(FavouritePosts)).map(({ Ftitle_VX }) => Ftitle_VX);
  const names = await favourites();
  await signIn(page);
  await go(page, 'JianKangShengHuo_ShouCangXiangQing', { push: { customData: { index: 3 } } });
  await expectPost(page, names[3]);
  for (const name of ['取消收藏', '收藏']) await press(page, await inSight(page, name));
  await swipeTo(page, names[4]);
  // On the server post 3 now comes first and post 4 is gone, which leaves 3, 0, 1, 2, 5. The open
  // feed must nevertheless go on from 4 to 5 in the order it began with.
  await press(page, await inSight(page, '取消收藏'));
  for (const name of names.slice(5, 9)) await swipeTo(page, name);
  // A favourite that was removed and added again comes first.
  expect((await favourites()).slice(0, 5)).toEqual([names[3], ...names.slice(0, 3), names[5]]);
});

test('a shared post stands alone, and the shop lies behind it', async ({ page }) => {
  const [, , { FNUMBER: Fid, Ftitle }] = await recommended(page);
  // This screen is given the post's own number instead of a place in the list.
  await open(page, 'JianKangShengHuo_XiangQing_FenXiangYong', { push: { customData: { Fid } } });
  await expectPost(page, Ftitle);
  await press(page, '返回');
  await expect(tab(page, '首页')).toBeVisible();
});

test('whoever opens a post can leave it again before its code is there', async ({ page }) => {
  await open(page);
  await tab(page, '健康生活').click();
  const card = text(page, '蜂蜜这样舀不滴');
  await expect(card).toBeVisible();
  // A handler that does nothing leaves the request hanging, neither answered nor failed. It is
  // added once the card is visible, so the code for the list is there already, and the 返回 pressed
  // below cannot depend on code that is still to come.
  await page.route(/\.js$/, () => {});
  await press(page, card);
  await press(page, '返回');
  await expect(card).toBeVisible();
});
