import { recordIn } from '#/framework/core/values/record';
import { credentials } from '#/platform/credentials';
import { storage } from '#/platform/storage';

const secretOf = (user: string) => `LOGIN_PASSWORD_REMEMBER_${user}`;

/** What the chat's own sign-in fills in again. Passwords lie among the phone's secrets. */
export const rememberedLogin = {
  async read() {
    const user = (await storage.get('LOGIN_USER').catch(() => '')) || '';
    const secret = recordIn<{ pass: string }>(user && (await credentials.get(secretOf(user)).catch(() => '')));
    return { user, password: secret?.pass };
  },

  /** Keeps the account and its password. Without a password the one kept before is removed. */
  async keep(user: string, pass?: string) {
    await storage.set('LOGIN_USER', user);
    if (pass === undefined) await credentials.remove(secretOf(user));
    else await credentials.set(secretOf(user), JSON.stringify({ pass, rememberPass: true }));
  },
};
