import { expect, test } from 'vitest';
import { asStored } from '#/framework/form/asStored';
import { toggleChoice } from '#/framework/components/choices';

test.each([
  ['12个', 'dbInt', 12],
  ['个', 'dbInt', ''],
  ['1.5元', 'dbDouble', 1.5],
  ['', 'dbInt', ''],
  ['12个', 'dbString', '12个'],
  [null, 'dbInt', null],
])('%s in a field of type %s', (typed, dbtype, stored) => {
  expect(asStored(typed, dbtype)).toBe(stored);
});

test.each([
  ['先生', '女士', false, '女士'],
  ['先生', '先生', false, null],
  [undefined, '先生', false, '先生'],
  ['快', '好', true, '快,好'],
  ['快,好', '快', true, '好'],
  ['快', '快', true, null],
])('%s, and a tap on %s', (value, choice, multiSelect, next) => {
  expect(toggleChoice(value, choice, multiSelect)).toBe(next);
});
