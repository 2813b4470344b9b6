/*
 * Checks that a written card reads back unchanged, that other texts give undefined, and that a
 * card with an unusable name still counts.
 */
import { beforeAll, expect, it } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { readCard, writeCard } from '#/framework/jim/people/cards';

beforeAll(() => void Object.assign(uriconfig, { jim: { jimSerKey: 'abc123def456' } }));

// The second id is beyond the safe integers, so it survives only as long as it stays a string on
// the whole way.
it.each([
  { id: 'u1', name: '张三 "茶" 🍵\n\\', isGroup: false },
  { id: '90071992547409931', name: '康友群', isGroup: true },
])('a card scans back to what was written: %o', (card) => expect(readCard(writeCard(card))).toEqual(card));

/**
 * Builds a card without writeCard, so that its type and content can take shapes which writeCard
 * would not produce.
 */
const sealed = (content: unknown, type: unknown = 'jim_ucard') =>
  JSON.stringify({ type, data: JIMMessageUtils.encryptContent(JSON.stringify(content)) });

it.each([
  ['{"type":"jim_ucard"}'],
  ['{"type":"jim_ucard","data":"no cipher"}'],
  ['{"type":"jim_ucard","data":{"userId":"u1"}}'],
  ['{"type":"__proto__","data":""}'],
  ['[{"type":"jim_ucard"}]'],
  ['null'],
  ['张三'],
  [sealed({ userId: 'u1' }, 'jim_other')],
  [sealed({ userId: 'u1' }, 'jim_gcard')],
  [sealed({ userId: { $gt: '' }, userName: '张三' })],
  [sealed({ userId: 'u'.repeat(1000) })],
  [sealed(['u1'])],
])('any other text is none: %s', (text) => expect(readCard(text)).toBeUndefined());

it('a card may lack its name, or have one that is none', () => {
  // The number 42 is a valid id and comes back as text. The last name would throw if it were
  // converted with String(), so readCard has to test its type instead.
  for (const userName of [undefined, 7, { toString: 'x' }]) expect(readCard(sealed({ userId: 42, userName }))).toMatchObject({ id: '42', name: '' });
});
