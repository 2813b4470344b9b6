/*
 * Checks that a data set asks the server again when one of its rows ends, by the server's clock
 * and not the phone's. Fake timers move the time, and a small server built on `offers` answers
 * with the rows still running and notes in `asked` when each question came. Times are seconds from
 * `start`, so the expected lists can be read against the ends in `offers`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { HttpError } from '#/framework/core/http';
import { serverClock } from '#/framework/core/serverClock';
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { Collection } from '../Collection';
import { DataSetContainer } from '../DataSetContainer';
import { Order } from '../server.fixture';

const second = 1000;
const start = new Date(2030, 4, 1, 20).getTime();

/** Offers by their names, each with the second in which it ends on the server. */
let offers: Record<string, number>;
/** How far the server's clock is behind the phone's, in seconds. */
let behind: number;
/** The seconds, by the server's clock, in which it was asked. */
let asked: number[];
let dataSet: Collection;

const serverTime = () => Date.now() - behind * second;

beforeEach(() => {
  vi.useFakeTimers({ now: start });
  [behind, asked] = [0, []];
  // The server clock is shared between the tests, so each begins with it equal to the phone's.
  serverClock.hear(new Date(start).toUTCString());
});

/**
 * With `isHeard` false the answers do not correct the server clock, and the data set goes on
 * taking the phone's time for the server's.
 */
function open(isHeard = true) {
  const request = async () => {
    const time = (serverTime() - start) / second;
    asked.push(time);
    if (isHeard) serverClock.hear(new Date(serverTime()).toUTCString());
    const running = Object.entries(offers).filter(([, end]) => end > time);
    const rows = running.map(([FNUMBER, end]) => ({ FNUMBER, Fname: DateFunc.format(start + end * second, 'yyyy-MM-dd HH:mm:ss') }));
    return { dataPack: { rows }, outParameter: { pageNum: 1, pageSize: 20 } };
  };
  dataSet = new DataSetContainer({ request }).createDataSet({
    model: Order, action: 'autoAction', ends: ({ Fname }) => Fname,
  }) as Collection;
}

const names = () => dataSet.data.map(({ FNUMBER }) => FNUMBER).join('');

it('what ends leaves in its second, with one question for all that end together', async () => {
  // The 40 days of d exceed what one setTimeout can wait, about 24.8 days. A longer delay would
  // fire at once and show up in `asked`.
  offers = { a: 30, b: 30, c: 90, d: 40 * 86_400 };
  open();
  await vi.advanceTimersByTimeAsync(29 * second);
  expect(names()).toBe('abcd');
  await vi.advanceTimersByTimeAsync(second);
  expect(names()).toBe('cd');
  await vi.advanceTimersByTimeAsync(39 * 86_400 * second);
  expect(asked).toEqual([0, 30, 90]);
  dataSet.dispose();
  // This passes the end of d, which must raise no question after `dispose`.
  await vi.advanceTimersByTimeAsync(2 * 86_400 * second);
  expect(asked).toHaveLength(3);
});

it('a phone whose clock is wrong asks when the time has come on the server', async () => {
  for (behind of [600, -600]) {
    // With `behind` 600 the server stands at -600 and a ends at -570, with -600 at 600 and 630:
    // both times 30 seconds after opening.
    offers = { a: 30 - behind, b: 5000 };
    asked = [];
    open();
    await vi.advanceTimersByTimeAsync(100 * second);
    expect(asked).toEqual([-behind, 30 - behind]);
    expect(names()).toBe('b');
    dataSet.dispose();
    vi.setSystemTime(start);
  }
});

it('for each end the server is asked once, though it may see no end yet', async () => {
  behind = 600;
  offers = { a: -300, b: -200, c: 60 };
  open(false);
  await vi.advanceTimersByTimeAsync(100 * second);
  expect(names()).toBe('abc');
  // By the phone's clock a and b are over at once, and one repeated question serves both. The
  // server still lists them, but they are not asked for again; the third question is for c, at 60
  // on the phone.
  expect(asked).toEqual([-600, -600, -540]);
});

it('a question that got lost is asked again, and a refused one keeps no later end from being asked for', async () => {
  offers = { a: 30, b: 60, c: 90 };
  open();
  // Lets the first answer arrive, so that the rejection below meets the question for a.
  await vi.advanceTimersByTimeAsync(0);
  const query = vi.spyOn(dataSet, '_query').mockRejectedValueOnce(new HttpError('No network'));
  await vi.advanceTimersByTimeAsync(30 * second);
  expect(names()).toBe('abc');
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(names()).toBe('bc');

  // Unlike the lost question, which was repeated after 10 seconds, this one is not: b stays until
  // the question for c at 90 removes both. Rejected calls never reach `request`, so `asked` lacks
  // 30 and 60.
  query.mockRejectedValueOnce(new Error('No'));
  await vi.advanceTimersByTimeAsync(30 * second);
  expect(names()).toBe('bc');
  await vi.advanceTimersByTimeAsync(10 * second);
  expect(names()).toBe('');
  expect(asked).toEqual([0, 40, 90]);
});
