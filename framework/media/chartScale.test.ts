/*
 * Checks the axis marks for fractions, mixed signs, all zeros and no values; 0 is always among
 * them.
 */
import { expect, test } from 'vitest';
import { ticksOf } from './chartScale';

test.each([
  [[3, 7.5, 9], [0, 5, 10]],
  [[12, 38], [0, 10, 20, 30, 40]],
  [[0.1, 0.3], [0, 0.1, 0.2, 0.3]],
  [[-20, 35], [-20, 0, 20, 40]],
  [[0, 0], [0, 0.5]],
  [[], [0, 0.5]],
])('the axis for %o', (values, ticks) => expect(ticksOf(values)).toEqual(ticks));
