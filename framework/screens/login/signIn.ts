import { keptSignIn, loginInfo } from '#/framework/core/session';
import { completeSignIn } from '#/framework/function/signIn/completeSignIn';
import { LoginRequest, type SignInAnswer } from '#/framework/function/signIn/LoginRequest';

export interface Proof {
  user: string;
  password: string;
  /** A code from an SMS, in place of the password. */
  code?: string;
}

/**
 * Signs in, or answers why that has failed. The password is remembered, so that the next visit signs in by itself; a code
 * works only once. Where the form takes codes, too, a failure makes the phone forget the password.
 */
export const signIn = ({ user, password, code }: Proof, takesCodes: boolean) =>
  new Promise<{ ok: boolean; message?: string }>((resolve) => {
    const finish: SignInAnswer = async (ok, payload) => {
      if (ok && !code) await loginInfo.store({ user, password, autoLogin: true });
      resolve({ ok, message: payload?.message });
    };
    const enter: SignInAnswer = (ok, payload) => {
      if (ok) return completeSignIn(() => void (code || keptSignIn.store()), finish);
      if (takesCodes) loginInfo.reset();
      finish(false, payload);
    };
    if (takesCodes) void LoginRequest.simpleLogin2(user, code || password, code ? 'sms' : 'normal', enter);
    else void LoginRequest.simpleLogin(user, password, enter);
  });
