/*
 * Checks that `decodeText` leaves out the language code, follows the record's encoding and answers
 * null for records without text.
 */
import { expect, it } from 'vitest';
import { nfc } from './nfc';

const bytes = (text: string) => [...new TextEncoder().encode(text)];
const T = bytes('T');

// 0x82 has the high bit for UTF-16 and a language length of 2; 0x8d 0x27 is then U+8D27, 货.
it.each([
  ['UTF-8', { tnf: 1, type: T, payload: [2, ...bytes('zh'), ...bytes('货架 7')] }, '货架 7'],
  ['UTF-16', { tnf: 1, type: T, payload: [0x82, ...bytes('zh'), 0x8d, 0x27] }, '货'],
  ['an address', { tnf: 1, type: bytes('U'), payload: [4, ...bytes('mall.example')] }, null],
  ['an empty record', { tnf: 0, type: [], payload: [] }, null],
])('reads %s', (_, record, text) => expect(nfc.decodeText(record)).toBe(text));
