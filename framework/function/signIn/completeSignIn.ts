import { deviceEvents } from '#/framework/core/emitter';
import { loginInfo, UsUtils } from '#/framework/core/session';
import { LoginRequest, type SignInAnswer } from '#/framework/function/signIn/LoginRequest';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/** The server has accepted the sign-in; now comes the member's record. Without it the token is dropped again. */
export function completeSignIn(welcome: () => void, callback?: SignInAnswer) {
  const token = UsUtils.lgToken;
  LoginRequest.getUserInfo((ok, payload) => {
    // Somebody else has signed in meanwhile, or the member has signed out.
    if (UsUtils.lgToken !== token) return callback?.(false, {});
    if (ok) {
      UsUtils.userInfo = payload?.data;
      welcome();
      deviceEvents.emit(signInEvent);
    } else {
      UsUtils.signOut();
      loginInfo.reset();
    }
    callback?.(ok, payload);
  });
}
