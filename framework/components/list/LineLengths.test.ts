/*
 * Checks how measured and expected lengths add up to offsets, which lines a stretch touches, and
 * that lengths follow the row objects.
 */
import { expect, it } from 'vitest';
import { LineLengths } from './LineLengths';

const rows = Array.from({ length: 100 }, (_, row) => ({ row }));

it('knows where lines lie, and takes those never drawn for as long as the first ones', () => {
  const lengths = new LineLengths();
  lengths.setLines(rows);
  lengths.setLengths(0, [40, 60]);
  expect([lengths.offsetOf(2), lengths.offsetOf(10), lengths.total]).toEqual([100, 500, 5000]);
  // The expected length stays 50, the mean of 40 and 60, so the total becomes 5000 - 50 + 500.
  lengths.setLengths(50, [500]);
  expect(lengths.total).toBe(5450);
  expect(lengths.between(480, 1020)).toEqual({ first: 9, last: 21 });
  expect(lengths.between(-800, 10)).toEqual({ first: 0, last: 1 });
  expect(lengths.between(5400, 9000)).toEqual({ first: 99, last: 100 });
});

it('remembers each line when others come and go', () => {
  const lengths = new LineLengths();
  lengths.setLines(rows);
  lengths.setLengths(0, [10, 20, 30]);
  // The new object takes the mean, 20; the two rows bring their own 30 and 20.
  lengths.setLines([{}, rows[2], rows[1]]);
  expect([1, 2, 3].map((line) => lengths.offsetOf(line))).toEqual([20, 50, 70]);
});

it('finds the line that fills the screen', () => {
  const lengths = new LineLengths();
  lengths.setLines(rows);
  lengths.setLengths(0, [800, 800, 800]);
  expect([0, 150, 400, 700, 1600].map((start) => lengths.filling(start, start + 800))).toEqual([0, 0, undefined, 1, 2]);
});
