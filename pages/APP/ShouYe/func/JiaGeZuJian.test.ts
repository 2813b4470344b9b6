/*
 * Checks that glyphsOf keeps an amount's characters as given, and that decimals borrow the colour
 * of the whole part.
 */
import { expect, test } from 'vitest';
import { glyphsOf } from './JiaGeZuJian';

const look = { integer_fontColor: 'violet' };
/**
 * Writes each glyph as its character and left margin: the 5 of 12.5 gives "5-5". A lone character
 * has no margin, so 0 gives "00".
 */
const drawn = (money?: number | string | null) =>
  glyphsOf(money, look).map(({ name, marginLeft = 0 }) => `${name.replace('icon-jiage', '').replace('icon-a-jiage1', '.')}${marginLeft}`);

test.each([
  [0, ['00']],
  ['0', ['00']],
  [18, ['1-7', '8-7']],
  [12.5, ['1-7', '2-7', '.-9', '5-5']],
  ['12.50', ['1-7', '2-7', '.-9', '5-5', '0-5']],
  ['.5', ['.-9', '5-5']],
  [-3.5, ['--7', '3-7', '.-9', '5-5']],
  [undefined, []],
  ['', []],
])('%j is drawn as it is', (money, glyphs) => {
  expect(drawn(money)).toEqual(glyphs);
});

test('decimals look like the rest unless they have a look of their own', () => {
  expect(glyphsOf(1.5, look).map(({ color }) => color)).toEqual(['violet', 'violet', 'violet']);
  // The margin of 0 has to survive: only undefined brings the default of -9 back.
  const small = glyphsOf(1.5, { ...look, decimal_fontSize: 14, decimal_fontColor: 'grey', marginLeft_point: 0 });
  expect(small).toMatchObject([{ size: 20, color: 'violet' }, { size: 14, color: 'grey', marginLeft: 0 }, { size: 14 }]);
});
