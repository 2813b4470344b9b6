/*
 * Checks the mobile number pattern, the AES cipher and the splitting of attachment texts. The
 * attachment test writes into the shared uriconfig and leaves its values there.
 */
import { expect, test } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { StringFunc } from '#/framework/core/values/StringFunc';

test.each([
  ['13912345678', true],
  ['013912345678', true],
  ['23912345678', false],
  ['1391234567', false],
  ['139123456789', false],
])('%s as a mobile number: %s', (text, answer) => {
  expect(StringFunc.isPhoneNumber(text)).toBe(answer);
});

test('a cipher opens with its key only', () => {
  // The cipher as other programs write it: chat partners must be able to read it.
  const cipher = '+0dL6oOq1+TdPQ5aBzh+ZQ==';
  expect(StringFunc.encrypt('你好，世界', '0123456789abcdef')).toBe(cipher);
  expect(StringFunc.decrypt(cipher, '0123456789abcdef')).toBe('你好，世界');
  // A wrong key fails at the padding or, should that happen to fit, at the strict UTF-8 decoding.
  expect(() => StringFunc.decrypt(cipher, 'fedcba9876543210')).toThrow();
});

test('the files of an attachment text, in every form that is written', () => {
  Object.assign(uriconfig, { projectName: 'pelv/1', review: 'http://mall.test/preview' });
  const files = StringFunc.splitAttach('a.png;12;2024/a;image/png;|b.amr;5;2024/b.amr;;amr|2024/c.png');
  // The path is the third field of an entry, or the whole entry where it has no semicolons.
  const paths = ['2024/a', '2024/b.amr', '2024/c.png'];
  expect(files).toEqual(paths.map((path) => ({ url: `?relativePath=${path}&pn=pelv/1` })));
  expect(StringFunc.splitAttach('')).toEqual([]);
});
