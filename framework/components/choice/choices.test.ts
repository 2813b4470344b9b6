/*
 * Runs a field's raw value through `chosenIn` and then `choose`, as a tap would. An undefined
 * field reads as one empty text, which the single choice simply replaces.
 */
import { expect, test } from 'vitest';
import { choose, chosenIn } from '#/framework/components/choice/choices';

test.each<[unknown, string, { multiSelect?: boolean; all?: string }, string[]]>([
  ['先生', '女士', {}, ['女士']],
  ['先生', '先生', {}, []],
  [undefined, '先生', {}, ['先生']],
  ['快', '好', { multiSelect: true }, ['快', '好']],
  ['快,好', '快', { multiSelect: true }, ['好']],
  ['全部', '好', { multiSelect: true, all: '全部' }, ['好']],
  ['快,好', '全部', { multiSelect: true, all: '全部' }, ['全部']],
])('%s, and a tap on %s', (value, choice, rule, next) => {
  expect(choose(chosenIn(value, rule.multiSelect), choice, rule)).toEqual(next);
});
