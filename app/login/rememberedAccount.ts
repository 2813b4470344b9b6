import { StorageFunc } from '#/framework/function/StorageFunc';
import { credentials } from '#/platform/credentials';

interface Account {
  phone: string;
  password: string;
}

const keep = (key: string, data: unknown) => StorageFunc.setStorage({ key, data });
const read = (key: string) => StorageFunc.getStorage({ key }).then(({ data }) => data, () => undefined);

/** What the password sign-in fills in again. The password lies among the phone's secrets. */
export const rememberedAccount = {
  /** Nothing unless the last sign-in was to be remembered. */
  async read() {
    if (!(await read('isChecked'))) return undefined;
    const [phone, password, hasAgreed] = await Promise.all([
      read('username'),
      credentials.get('password').catch(() => null),
      read('isRead'),
    ]);
    return { phone, password, hasAgreed: !!hasAgreed };
  },

  /** Without an account, whoever was remembered is forgotten. */
  async keep(account?: Account) {
    await keep('isChecked', !!account);
    if (!account) return rememberedAccount.forgetPassword();
    await keep('username', account.phone);
    await credentials.set('password', account.password);
  },

  forgetPassword: () => credentials.remove('password'),

  /** Whether the agreements were ticked at the last attempt. */
  keepAgreement: (hasAgreed: boolean) => keep('isRead', hasAgreed),
};
