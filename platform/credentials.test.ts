/*
 * Checks that writes to the credentials keep their order and that an empty text counts as stored.
 */
import { expect, test } from 'vitest';
import { credentials } from './credentials';

test('the last of several writes holds, also when nobody waited for the first', async () => {
  // Left running on purpose: if writes could overtake each other, this long one might end last and
  // win.
  void credentials.set('login_token', 'a much longer secret than the one that follows it'.repeat(1000));
  await credentials.set('login_token', '令牌');
  expect(await credentials.get('login_token')).toBe('令牌');
});

test('tells an empty text from nothing', async () => {
  await credentials.set('password', '');
  expect(await credentials.get('password')).toBe('');
  await credentials.remove('password');
  expect(await credentials.get('password')).toBeNull();
});
