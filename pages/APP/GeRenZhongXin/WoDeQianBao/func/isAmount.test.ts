/*
 * Runs right and wrong texts through one filter, so a miss in either list breaks the equality.
 */
import { expect, test } from 'vitest';
import { isAmount } from './isAmount';

test('an amount is more than nothing, and in whole fen', () => {
  const right = ['1', '25', '100.5', '100.25', '100.00', '0.5', '0.05', '0.50'];
  const wrong = ['', '0', '0.0', '0.00', '01', '1.', '.5', '1.234', '1,5', '-5', '1e3', '１'];
  expect([...right, ...wrong].filter(isAmount)).toEqual(right);
});
