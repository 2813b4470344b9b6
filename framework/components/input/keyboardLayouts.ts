import { randomBytes } from '#/platform/random';

/** A key by what it types, or by what it does. */
export type Key = string | { does: 'shift' | 'delete' | 'symbols' | 'digits' | 'letters' | 'confirm' | 'space' | 'nothing'; width?: number };

export type Layout = 'number' | 'qwerty' | 'symbol';

const inOrder = [...'1234567890'];

/** The digits in another order each time, so that nobody can read them from the fingers' movements. */
export function shuffledDigits() {
  const places = new Uint32Array(new Uint8Array(randomBytes(4 * inOrder.length)).buffer);
  return [...inOrder].sort((one, other) => places[Number(one)] - places[Number(other)]);
}

/** The rows of a keyboard. One that stays with digits has no way to the letters. */
export function rowsOf(layout: Layout, { digits = inOrder, isUpper = false, hasLetters = true } = {}): Key[][] {
  if (layout === 'number') {
    const rows: Key[][] = [0, 3, 6].map((start) => digits.slice(start, start + 3));
    return [...rows, [{ does: hasLetters ? 'letters' : 'nothing' }, digits[9], { does: 'delete' }]];
  }
  if (layout === 'qwerty') {
    const [first, second, third] = ['qwertyuiop', 'asdfghjkl', 'zxcvbnm'].map((row) => [...(isUpper ? row.toUpperCase() : row)]);
    return [
      first,
      second,
      [{ does: 'shift' }, ...third, { does: 'delete' }],
      [{ does: 'symbols' }, { does: 'digits' }, { does: 'space', width: 6 }, { does: 'confirm', width: 2 }],
    ];
  }
  return [
    [...'!@#$%^&*()'],
    [...'-_+{}[]<>'],
    [...':;"\',.?='],
    [{ does: 'letters', width: 2 }, ...'/\\|~`', { does: 'delete', width: 2 }],
  ];
}
