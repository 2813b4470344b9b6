/*
 * Checks decimal addition and pattern formatting against worked cases, compared exactly so that
 * any binary residue would show.
 */
import { expect, test } from 'vitest';
import { NumberFunc } from '#/framework/core/values/NumberFunc';

test.each([
  [0.1, 0.2, 0.3],
  [1.005, 1e-7, 1.0050001],
  [-19.99, 9.99, -10],
])('%d and %d make %d', (a, b, sum) => {
  expect(NumberFunc.accAdd(a, b)).toBe(sum);
});

// The -0.001 row rounds to 0, and a zero result drops its minus sign.
test.each([
  [1234.5, '￥0.00', '￥1234.50'],
  [1.005, '0.00', '1.01'],
  [99.999, '0.00', '100.00'],
  [-3, '￥0.00', '-￥3.00'],
  [-0.001, '0.00', '0.00'],
  [12.5, '0.00%', '12.50%'],
  [1234.5, '#,##0.0#', '1,234.5'],
  [7, '000', '007'],
])('%d as %s is %s', (value, pattern, text) => {
  expect(NumberFunc.format(value, pattern)).toBe(text);
});
