import { StorageFunc } from '#/framework/function/StorageFunc';
import { credentials } from '#/platform/credentials';
import { inOrder } from '#/platform/inOrder';

interface Account {
  phone: string;
  password: string;
}

const keep = (key: string, data: unknown) => StorageFunc.setStorage({ key, data });
const read = (key: string) => StorageFunc.getStorage({ key }).then(({ data }) => data, () => undefined);

/** Reads wait for earlier writes: after a sign-out they find only what that has left. */
const oneByOne = inOrder();

/** What the password sign-in fills in again. The password lies among the phone's secrets. */
export const rememberedAccount = {
  /** Undefined unless the member has asked to be remembered. */
  read: () =>
    oneByOne(async () => {
      if (!(await read('isChecked'))) return undefined;
      const password = await credentials.get('password').catch(() => null);
      return { phone: await read('username'), password, hasAgreed: !!(await read('isRead')) };
    }),

  /** Remembers this account; without one, the next sign-in fills in nothing. */
  keep: (account?: Account) =>
    oneByOne(async () => {
      await keep('isChecked', !!account);
      if (!account) return credentials.remove('password');
      await keep('username', account.phone);
      await credentials.set('password', account.password);
    }),

  forgetPassword: () => oneByOne(() => credentials.remove('password')),

  /** Whether the agreements were ticked at the last attempt. */
  keepAgreement: (hasAgreed: boolean) => oneByOne(() => keep('isRead', hasAgreed)),
};
