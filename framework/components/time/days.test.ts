/*
 * Checks the weeks and the month steps of days written as texts, at the edges of months and years.
 */
import { expect, test } from 'vitest';
import { addMonths, weeksOfMonth } from './days';

test.each([
  ['2027-02-10', 5, '2027-01-31', '2027-03-06'],
  ['2026-02-28', 4, '2026-02-01', '2026-02-28'], // Begins on a Sunday and fills its weeks.
  ['2028-02-29', 5, '2028-01-30', '2028-03-04'],
])('the weeks of the month of %s', (day, count, first, last) => {
  const weeks = weeksOfMonth(day);
  expect([weeks.length, weeks[0][0], weeks.at(-1)![6]]).toEqual([count, first, last]);
});

// February 2027 has 28 days, so the 31st is cut to the 28th; December runs over into January.
test.each([
  ['2027-01-31', 1, '2027-02-28'], ['2027-12-15', 1, '2028-01-15'], ['2027-01-01', -1, '2026-12-01'],
])('%s, %i months on', (day, count, other) => expect(addMonths(day, count)).toBe(other));
