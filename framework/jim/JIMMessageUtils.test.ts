/*
 * Checks `JIMMessageUtils` from outside: its cipher against Node's own, the addresses it gives for
 * pictures, and its clock. The settings and the token are set once and shared by the tests.
 */
import { createDecipheriv } from 'node:crypto';
import { beforeAll, expect, it } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { JIMMessageUtils } from './JIMMessageUtils';

beforeAll(() => {
  const jim = { jimSerKey: 'abc123def456' };
  Object.assign(uriconfig, { serverUrl: 'https://mall', review: 'https://mall/preview', nvxH5: 'https://files', projectName: 'pelv/1', jim });
  UsUtils.lgToken = 'secret';
});

it('ciphers with a key of twelve letters, filled up with zero bytes', () => {
  const cipher = JIMMessageUtils.encryptContent('名片 {"userId":"u1"}');
  // AES-128 needs 16 bytes: the 12 of the key and 4 zero bytes. ECB takes no initialization
  // vector, hence the null.
  const other = createDecipheriv('aes-128-ecb', Buffer.concat([Buffer.from('abc123def456'), Buffer.alloc(4)]), null);
  expect(other.update(cipher, 'base64', 'utf8') + other.final('utf8')).toBe('名片 {"userId":"u1"}');
  expect(JIMMessageUtils.decryptContent(cipher)).toBe('名片 {"userId":"u1"}');
});

// Only the address built on `review` carries the token; the full address under `nvxH5` goes
// without, and a foreign host gives undefined even inside a semicolon record.
it.each([
  ['me.png;12;2027/x.png;image/png', { uri: 'https://mall/preview?relativePath=2027/x.png&pn=pelv/1', headers: { token: 'secret' } }],
  ['https://files/x.png', { uri: 'https://files/x.png' }],
  ['https://elsewhere/x.png', undefined],
  ['x.png;1;https://elsewhere/x.png;image/png', undefined],
  ['', undefined],
])('looks for the picture %s on our own servers, and gives the sign-in to one of them', (photo, source) => {
  expect(JIMMessageUtils.getPhotoPath(photo)).toEqual(source);
});

it('writes with the time of the server where the phone has a wrong one', () => {
  const written = (time?: number) => {
    JIMMessageUtils.setTime(time);
    return Math.round((JIMMessageUtils.getCreateTime() - Date.now()) / 1000);
  };
  // Ten minutes either way are taken over, while two seconds count as no difference and replace
  // the earlier shift.
  expect([-600_000, 600_000, -2000].map((by) => written(Date.now() + by))).toEqual([-600, 600, 0]);
  expect(written()).toBe(0);
});
