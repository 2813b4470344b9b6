import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateFunc } from '#/framework/core/values/DateFunc';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 3, 14, 5, 9) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2024-05-01 08:30:07.123', '2024-05-01 08:30:07'],
  ['2024-05-01', '2024-05-01 00:00:00'],
  ['08:30', '2024-05-03 08:30:00'],
  [new Date(2024, 0, 2, 3, 4, 5).toJSON(), '2024-01-02 03:04:05'],
  ['', ''],
  ['20240501', ''],
])('%j is read as %j', (text, time) => {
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
  expect(DateFunc.durationOfDate('2024-05-03 10:00', '2024-05-01')).toBe(-2);
});
