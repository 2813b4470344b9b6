/*
 * Checks that shuffling loses no digit and moves no other key.
 */
import { expect, test } from 'vitest';
import { rowsOf, shuffledDigits } from '#/framework/components/input/keyboardLayouts';

test('shuffled digits are all there, and the keys around them keep their places', () => {
  const digits = shuffledDigits();
  expect([...digits].sort()).toEqual([...'0123456789']);
  // Flattened, nine digits fill places 0 to 8, and the tenth sits at 10 between the two other
  // keys.
  const keys = rowsOf('number', { digits, hasLetters: false }).flat();
  expect(keys.filter((key) => typeof key === 'string')).toEqual(digits);
  expect([keys[9], keys[11]]).toEqual([{ does: 'nothing' }, { does: 'delete' }]);
});
