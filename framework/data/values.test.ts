/*
 * Runs the formatters of the data types over a table of cases. Each case names the type, the
 * formatter, the value, the pattern and the exact result, compared strictly, so 12 and "12"
 * differ.
 */
import { expect, it } from 'vitest';
import { dbType } from './values';

// A percentage is not scaled: 0.5 shows as 0.5%. A pattern that begins with the percent sign gets
// no colour.
it.each<[string, 'format' | 'formatView', any, any, any]>([
  ['dbInt', 'format', '12ab', undefined, 12],
  ['dbInt', 'format', 'ab', undefined, ''],
  ['dbInt', 'format', 7, 'eleAuditPoint', 7],
  ['dbInt', 'format', '99', 'eleAuditPoint', '已驳回'],
  ['dbInt', 'format', '5', (value: number) => value + 1, 6],
  ['dbDouble', 'format', '3.456', '￥0.00', '￥3.46'],
  ['dbFloat', 'formatView', -3, '0.0%', '<font color="green">-3.0%</font>'],
  ['dbFloat', 'formatView', '0.5', '0.0%', '<font color="red">0.5%</font>'],
  ['dbFloat', 'formatView', 3, '%0.0', '%3.0'],
  ['dbBoolean', 'format', '', undefined, ''],
  ['dbBoolean', 'format', '0', undefined, '否'],
  ['dbBoolean', 'format', '2', undefined, '是'],
  ['dbBoolean', 'format', 'abc', undefined, 'abc'],
  ['dbDatetime', 'format', '', undefined, ''],
  ['dbDate', 'format', '2024-01-02 03:04:05', 'yyyy-MM-dd', '2024-01-02'],
])('%s %s of %s with %s', (type, format, value, pattern, expected) => {
  expect(dbType[type][format]!(value, pattern)).toBe(expected);
});
