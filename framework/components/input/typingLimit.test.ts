/*
 * Checks where a too long text is cut, with a limit of 6 UTF-16 units.
 */
import { expect, test } from 'vitest';
import { withinLimit } from '#/framework/components/input/typingLimit';

// In the third case 一二三 matches in front and 四五六 behind, so only 七 can go. Each flag takes four
// units: 2 + 4 + 4 is cut to 6.
test.each([
  ['what fits stays', '一二', '一二三', '一二三'],
  ['typed at the end of a full text', '一二三四五六', '一二三四五六七', '一二三四五六'],
  ['typed in its middle, nothing at its end goes', '一二三四五六', '一二三七四五六', '一二三四五六'],
  ['of a pasted text the end goes', '一二五六', '一二三四七八五六', '一二三四五六'],
  ['over a selection', '一二三四五六', '一七八九六', '一七八九六'],
  ['a text that was too long can be made shorter', '一二三四五六七八', '一二四五六七八', '一二四五六七八'],
  ['an emoji goes as a whole', '一二三四五', '一二三四五😀', '一二三四五'],
  ['also one of several', '一二', '一二👨‍👩‍👧', '一二'],
  ['or with a skin tone', '一二三', '一二三👍🏽', '一二三'],
  ['and flags do not mix', '一二', '一二🇨🇳🇩🇪', '一二🇨🇳'],
] as const)('%s', (_name, before, typed, text) => {
  expect(withinLimit(typed, before, 6).text).toBe(text);
});
