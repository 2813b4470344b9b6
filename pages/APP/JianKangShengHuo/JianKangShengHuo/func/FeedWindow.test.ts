/*
 * Tests FeedWindow against a small server in memory, whose list the tests change between requests.
 * They check which posts arrive, in which order, and in some cases which parts were asked for.
 * Posts are named by their first places, so gaps and repeats show in the joined names.
 */
import { beforeEach, expect, test } from 'vitest';
import { FeedWindow, type Part } from './FeedWindow';

/** The server's list, newest first. */
let list: string[];
let asked: [first: number, count: number][];
let failures: number;

beforeEach(() => {
  list = Array.from({ length: 30 }, (_, index) => String(index));
  asked = [];
  failures = 0;
});

/**
 * Answers as the server does: the part moves with its post. If '12' was at 12 and is now at 15, a
 * part from 13 begins at 16. `asked` keeps the 13.
 */
const feed = () =>
  new FeedWindow(async ({ pageNum, pageSize, FGUID, index }: Part) => {
    asked.push([pageNum, pageSize]);
    await Promise.resolve();
    // Each request uses up one planned failure.
    if (failures-- > 0) throw new Error('no network');
    const place = list.indexOf(FGUID!);
    const start = pageNum + (place < 0 ? 0 : place - index!);
    const posts = list.slice(Math.max(start, 0), start + pageSize).map((number) => ({ FGUID: number }));
    return { posts, pageNum: Math.max(start, 0) };
  });

type Feed = ReturnType<typeof feed>;
const names = (posts: { FGUID: string }[]) => posts.map(({ FGUID }) => FGUID).join(' ');

/**
 * Starts all pulls before the first one is awaited, unlike pullToTop, which goes one by one.
 */
async function pull(window: Feed, times = 1) {
  const posts = await Promise.all(Array.from({ length: times }, () => window.above()));
  return posts.map((post) => post?.FGUID ?? '-').join(' ');
}

async function pullToTop(window: Feed) {
  const seen: string[] = [];
  for (let post; (post = await window.above()); ) seen.push(post.FGUID);
  return seen.join(' ');
}

// Each row: tapped place, part asked for, posts shown, posts pulled from above. Place 1 has only
// one post above it, so 4 are asked for, not 5.
test.each([
  [0, [0, 3], '0 1 2', ''],
  [1, [0, 4], '1 2 3', '0'],
  [10, [8, 5], '10 11 12', '9 8 7 6 5 4 3 2 1 0'],
  [29, [27, 5], '29', '28 27 26 25 24 23 22 21 20 19 18 17 16 15 14 13 12 11 10 9 8 7 6 5 4 3 2 1 0'],
])('opened at %i it shows every post above once, in order', async (index, part, shown, above) => {
  const window = feed();
  expect(names(await window.open(String(index), index))).toBe(shown);
  expect(asked).toEqual([part]);
  expect(await pullToTop(window)).toBe(above);
});

// The last part brings 2 of 5 posts, which ends the list: place 9 is then no longer near an end.
test('more come before the last one is reached, and none after a part that is short', async () => {
  const window = feed();
  await window.open('20', 20);
  expect([0, 1, 2].map(window.isNearEnd)).toEqual([false, true, true]);
  const twice = await Promise.all([window.below(), window.below()]);
  expect(twice.map(names)).toEqual(['23 24 25 26 27', '']);
  expect(names(await window.below())).toBe('28 29');
  expect(window.isNearEnd(9)).toBe(false);
  expect(asked).toEqual([[18, 5], [23, 5], [28, 5]]);
});

// 9 and 8 are held already; the other three pulls wait for one shared request.
test('quick pulls show one post after the other', async () => {
  const window = feed();
  await window.open('10', 10);
  expect(await pull(window, 5)).toBe('9 8 7 6 5');
  expect(await pullToTop(window)).toBe('4 3 2 1 0');
});

test('what failed is asked for again', async () => {
  const window = feed();
  failures = 1;
  await expect(window.open('10', 10)).rejects.toThrow();
  expect(names(await window.open('10', 10))).toBe('10 11 12');

  failures = 1;
  await expect(window.below()).rejects.toThrow();
  expect(names(await window.below())).toBe('13 14 15 16 17');

  // Both pulls share one request, whose failure stays unseen because 9 and 8 were held. The next
  // pull has nothing held and passes the second failure on.
  failures = 2;
  expect(await pull(window, 2)).toBe('9 8');
  await expect(window.above()).rejects.toThrow();
  expect(await pullToTop(window)).toBe('7 6 5 4 3 2 1 0');
});

test('it opens at the tapped post wherever that stands by now', async () => {
  list.unshift('a', 'b', 'c', 'd', 'e', 'f');
  expect(names(await feed().open('10', 10))).toBe('10 11 12');
  list = list.slice(9);
  expect(names(await feed().open('10', 10))).toBe('10 11 12');
  // With '10' gone, the post now at place 6 opens instead, which is '9'.
  list = list.filter((number) => number !== '10');
  expect(names(await feed().open('10', 6))).toBe('9 11 12');
});

test('posts that come and go meanwhile neither repeat nor hide others', async () => {
  const window = feed();
  await window.open('10', 10);
  list.unshift('a', 'b', 'c');
  expect(names(await window.below())).toBe('13 14 15 16 17');
  // Takes away a, b, c and 0, 1, 2, so the top is now '3'.
  list.splice(0, 6);
  expect(names(await window.below())).toBe('18 19 20 21 22');
  expect(await pullToTop(window)).toBe('9 8 7 6 5 4 3');
});

test('a favourite that was removed, or added again, does not hide its neighbours', async () => {
  const window = feed();
  const shown = await window.open('10', 10);
  const [top, , last] = shown;
  // The post that was added again stands first.
  list = ['10', ...list.filter((number) => number !== '10' && number !== '12')];
  window.move(top);
  window.move(last);
  // 12 has moved, so the part is joined to 11 and asks for 6 posts, one more for the place of 12.
  // Further up, the moved 10 is dropped as known.
  expect(names(await window.below())).toBe('13 14 15 16 17 18');
  expect(await pullToTop(window)).toBe('9 8 7 6 5 4 3 2 1 0');
});
