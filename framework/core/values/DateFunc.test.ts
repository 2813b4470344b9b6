/*
 * Pins the clock to one instant and checks that `DateFunc` reads, writes and subtracts times by
 * China's clock, whatever zone the phone is in.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateFunc } from '#/framework/core/values/DateFunc';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-05-03T14:05:09+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

// At the pinned instant it is still 2 May, 23:05, in Los Angeles, yet "08:30" must land on 3 May.
test.each(['Asia/Shanghai', 'UTC', 'Europe/Berlin', 'America/Los_Angeles'])('a phone in %s has China’s time', (zone) => {
  vi.stubEnv('TZ', zone);
  expect([DateFunc.now(), DateFunc.format('08:30', 'yyyy-MM-dd HH:mm')]).toEqual(['2024-05-03 14:05:09', '2024-05-03 08:30']);
  expect(DateFunc.strToDate('2024-05-01 00:30:00')).toEqual(new Date('2024-05-01T00:30:00+08:00'));
  // Berlin's clocks jump from 02:00 to 03:00 that night, so this time does not exist there.
  expect(DateFunc.dateOf('2024-03-31 02:30:00')).toBe('2024-03-31');
});

test.each([
  ['2024-05-01 08:30:07.123', '2024-05-01 08:30:07'],
  ['2024-05-01', '2024-05-01 00:00:00'],
  ['08:30', '2024-05-03 08:30:00'],
  ['2024-01-01T19:04:05.000Z', '2024-01-02 03:04:05'],
  ['', ''],
  ['20240501', ''],
])('%j is read as %j', (text, time) => {
  // Only '20240501' logs: its digits form a single run, which leaves no month.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(DateFunc.format(text, 'yyyy-MM-dd hh:mm:ss')).toBe(time);
});

test.each([
  ['YYYY-MM-DD HH:mm', '2024-05-03 14:05'],
  ['yyyy-MM-dd hh: mm:ss', '2024-05-03 14: 05:09'],
  ['M月D日 HH:mm', '5月3日 14:05'],
])('%s gives %s', (pattern, text) => {
  expect(DateFunc.format(DateFunc.now(), pattern)).toBe(text);
});

test('spans count whole units, backwards too', () => {
  expect(DateFunc.secondsBetween(DateFunc.now(), '2024-05-03 14:06:00')).toBe(51);
  expect(DateFunc.durationOfDate('2024-05-01', '2024-05-03 10:00')).toBe(2);
  // 58 hours are about 2.4 days; cutting towards zero gives -2, where rounding down would give -3.
  expect(DateFunc.durationOfDate('2024-05-03 10:00', '2024-05-01')).toBe(-2);
});
