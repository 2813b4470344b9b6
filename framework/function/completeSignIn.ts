import { loginInfo, UsUtils } from '#/framework/core/session';
import { hasImServer, imService } from '#/framework/function/imService';
import { LoginRequest, type SignInAnswer } from '#/framework/function/LoginRequest';
import { cm } from '#/framework/runtime/navigation/cm';
import { getRoutes } from '#/framework/runtime/navigation/navigation';

/** Every open page shows the member's own things from now on. */
export function reloadPages(except: (string | undefined)[] = []) {
  for (const { name, key } of getRoutes()) {
    if (except.includes(name)) continue;
    const page = cm.getPageRefs(name).find(({ routeKey }) => routeKey === key) ?? cm.getPageRef(name);
    page?.reloadPage();
  }
}

/** The server has accepted the sign-in; now comes the member's record. Without it the token is dropped again. */
export function completeSignIn(welcome: () => void, callback?: SignInAnswer) {
  const token = UsUtils.lgToken;
  LoginRequest.getUserInfo((ok, payload) => {
    // Someone else has signed in meanwhile, or nobody is wanted any more.
    if (UsUtils.lgToken !== token) return callback?.(false, {});
    if (ok) {
      UsUtils.userInfo = payload?.data;
      welcome();
    } else {
      UsUtils.signOut();
      loginInfo.reset();
      if (hasImServer()) imService.logout();
    }
    callback?.(ok, payload);
  });
}
