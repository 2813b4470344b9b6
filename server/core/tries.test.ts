import { expect, test } from 'vitest';
import { Call } from './call';
import { openDatabase } from './database';
import { isPassword } from './passwords';

test('wrong passwords count against who tries them, for that one thing and member', async () => {
  const database = openDatabase(':memory:', () => {});
  const guess = (kind: string, whose: string, client: string) => {
    const call = new Call({ database, now: '2027-01-02 10:00:00', client });
    return call.patiently(() => isPassword(call, kind, whose, 'wrong'));
  };
  const guesses: [string, string, string][] = Array.from({ length: 5 }, () => ['登录密码', 'u2', '10.0.0.1']);
  expect(await Promise.all(guesses.map((one) => guess(...one)))).toEqual(guesses.map(() => false));
  await expect(guess('登录密码', 'u2', '10.0.0.1')).rejects.toThrow('次数过多');
  for (const [kind, whose, client] of [
    ['登录密码', 'u2', '10.0.0.2'], ['登录密码', 'u3', '10.0.0.1'], ['支付密码', 'u2', '10.0.0.1'],
  ]) expect([kind, whose, client, await guess(kind, whose, client)]).toEqual([kind, whose, client, false]);
});
