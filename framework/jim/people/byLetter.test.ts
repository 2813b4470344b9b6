/*
 * Checks the order that byLetter gives to a mixed list of friends.
 */
import { expect, it } from 'vitest';
import { byLetter } from '#/framework/jim/people/byLetter';

it('puts friends under their letters, and those without one at the end', () => {
  // Each text splits at its blank, so " 4" is a friend with an empty fuserXmJp and the name 4.
  const friends = ['zhang 1', 'Li 2', 'an 3', ' 4', '3m 5', 'li 6', 'an 7', ' 0'].map((text) => {
    const [fuserXmJp, fusernameid] = text.split(' ');
    return { fuserid: text, fuserXmJp, fusernameid };
  });
  const sorted = byLetter(friends).map(({ letter, fusernameid }) => `${letter}${fusernameid}`);
  // Under "#", 5 leads because its fuserXmJp is "3m"; 0 and 4 have none and follow by name.
  expect(sorted.join(' ')).toBe('A3 A7 L2 L6 Z1 #5 #0 #4');
});
