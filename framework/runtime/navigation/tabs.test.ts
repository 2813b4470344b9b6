/*
 * Checks that tabs of one name form a stack, from which showTab calls the one added last.
 */
import { expect, test } from 'vitest';
import { addTab, showTab } from '#/framework/runtime/navigation/tabs';

test('of two hosts with the same tab the later answers, and the earlier again when that has gone', () => {
  const shown: string[] = [];
  const leaveLower = addTab('MbTabsItem_NjvUnoHn', () => shown.push('lower'));
  const leaveUpper = addTab('MbTabsItem_NjvUnoHn', () => shown.push('upper'));
  expect(showTab('MbTabsItem_NjvUnoHn')).toBe(true);
  leaveUpper();
  showTab('MbTabsItem_NjvUnoHn');
  leaveLower();
  // The name now keeps an empty list, which counts as no tab.
  expect(showTab('MbTabsItem_NjvUnoHn')).toBe(false);
  expect(shown).toEqual(['upper', 'lower']);
});
