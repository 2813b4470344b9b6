/*
 * Adapts the framework's sign-in requests to the app, with its own texts for the question before
 * signing out and its own steps for leaving. The remembered password and the automatic sign-in are
 * dropped before the screen changes.
 */
import { uriconfig } from '#/framework/core/config';
import { keptSignIn } from '#/framework/core/session';
import { SignInRequests } from '#/framework/function/signIn/LoginRequest';
import { resetInitialRoute, resetRoute } from '#/framework/runtime/navigation/navigation';
import { rememberedAccount } from './rememberedAccount';

/** Signing out has the app's own words, and leads to the sign-in. */
class AppSignInRequests extends SignInRequests {
  protected words = {
    title: 'Login_hint',
    question: 'Login_hintLogout',
    cancel: 'Login_cancel',
    confirm: 'Login_confirm',
  };

  protected leave = (wasSignedIn: boolean) => {
    rememberedAccount.forgetPassword();
    keptSignIn.endAuto();
    // Without a configured login screen the route `login` is used.
    if (wasSignedIn) resetRoute(uriconfig.loginScreen?.routeName ?? 'login');
    else resetInitialRoute();
  };
}

export const AppLoginRequest = new AppSignInRequests();
