/*
 * Checks how the parts of a date are derived from a format, which values each part may take, and
 * how a changed part is fitted to month lengths, bounds and minute steps. Months in the Date
 * constructor count from 0, while the parts count from 1.
 */
import { expect, test, vi } from 'vitest';
import { firstDate, partsOf, valuesOf, wholeDate, withPart } from '#/framework/components/picker/dateParts';

/**
 * The first and the last value offered, enough to check a range without listing it.
 */
const spanOf = (...asked: Parameters<typeof valuesOf>) => {
  const values = valuesOf(...asked);
  return [values[0], values.at(-1)];
};

test('a format tells what is chosen', () => {
  expect(partsOf('yyyy-MM-dd')).toEqual(['year', 'month', 'day']);
  expect(partsOf('YYYY-MM-DD HH:mm:ss')).toEqual(['year', 'month', 'day', 'hour', 'minute', 'second']);
  expect(partsOf('HH:mm')).toEqual(['hour', 'minute']);
});

test('the 31st of a shorter month is its last day', () => {
  const january = new Date(2024, 0, 31, 8, 30);
  // February 2024 has 29 days, so day 31 becomes 29 and the time of day stays.
  expect(withPart(january, 'month', 2)).toEqual(new Date(2024, 1, 29, 8, 30));
  expect(withPart(new Date(2024, 1, 29), 'year', 2023)).toEqual(new Date(2023, 1, 28));
  expect(spanOf('day', new Date(2023, 1, 1))).toEqual([1, 28]);
});

test('nothing finer than what was chosen comes along', () => {
  const now = new Date(2024, 4, 17, 8, 30, 45, 120);
  expect(wholeDate(now, 'yyyy-MM-dd HH:mm')).toEqual(new Date(2024, 4, 17, 8, 30));
  expect(wholeDate(now, 'YYYY-MM-DD')).toEqual(new Date(2024, 4, 17));
  expect(wholeDate(now, 'yyyy')).toEqual(new Date(2024, 0, 1));
});

test('a day without its month can be the 31st', () => {
  // February 2023 has 28 days, so the wheels begin in March instead, which has 31.
  const begin = firstDate(new Date(2023, 1, 28), 'DD');
  expect(spanOf('day', begin)).toEqual([1, 31]);
  expect(withPart(begin, 'day', 31).getDate()).toBe(31);
  expect(spanOf('day', firstDate(new Date(2023, 1, 28), 'MM-dd'))).toEqual([1, 28]);
});

test('a choice stays within the bounds', () => {
  const bounds = { minimumDate: new Date(2020, 5, 15), maximumDate: new Date(2024, 5, 15) };
  // 1 December 2024 lies past the latest date, so the result is that date itself, not the nearest
  // December.
  expect(withPart(new Date(2024, 5, 1), 'month', 12, bounds)).toEqual(bounds.maximumDate);
  expect(withPart(new Date(2021, 0, 1), 'year', 2020, bounds)).toEqual(bounds.minimumDate);
  expect(spanOf('year', new Date(), bounds)).toEqual([2020, 2024]);
  // August 2020 shares its year with the earliest date, so months begin at 6; 2021 meets neither
  // bound.
  expect([spanOf('month', new Date(2020, 7, 1), bounds), spanOf('month', new Date(2021, 7, 1), bounds)]).toEqual([[6, 12], [1, 12]]);
  expect(spanOf('day', new Date(2024, 5, 1), bounds)).toEqual([1, 15]);
});

// Each row holds its name, the hour and minute asked for, the bounds and the expected time. In the
// third, 8:10 is first raised to 8:20, and the next quarter is 8:30. In the last, 50 to 59 holds
// no quarter, so 8:50 stays.
test.each([
  ['as it is', [8, 45], {}, [8, 45]],
  ['the step before', [8, 50], {}, [8, 45]],
  ['the first after the earliest moment', [8, 10], { minimumDate: new Date(2024, 0, 1, 8, 20) }, [8, 30]],
  ['the earliest moment, where no step is left', [8, 10], { minimumDate: new Date(2024, 0, 1, 8, 50) }, [8, 50]],
])('in steps of minutes a time becomes %s', (_, [hour, minute], bounds, expected) => {
  const time = withPart(new Date(2024, 0, 1, 0, minute), 'hour', hour, { ...bounds, minuteInterval: 15 });
  expect([time.getHours(), time.getMinutes()]).toEqual(expected);
});

test('on a phone in India China’s hours and minutes are chosen', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata');
  // This moment is 21:40 of the day before in India, so reading the phone's own clock would give
  // another day and other minutes.
  const time = withPart(new Date('2024-01-01T00:10:00+08:00'), 'minute', 50, { minuteInterval: 15 });
  expect([time, wholeDate(time, 'yyyy-MM-dd')]).toEqual([new Date('2024-01-01T00:45:00+08:00'), new Date('2024-01-01T00:00:00+08:00')]);
  vi.unstubAllEnvs();
});
