import { AppConfig, config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { keptSignIn, UsUtils } from '#/framework/core/session';
import { cm } from '#/framework/runtime/navigation/cm';
import { getCurrentRoute, getRoutes, navigate, pop, popToTop, resetInitialRoute } from '#/framework/runtime/navigation/navigation';

/** The page that the user sees, with the layer above it that a login view uses. */
const currentPage = () => cm.getPageRef(getCurrentRoute()?.name ?? '')?.getNodeParent();

/** Somebody has signed in, or the sign-in has ended: pages hear it by this event of the app. */
export const signInEvent = 'signIn';

declare module '#/framework/core/emitter' {
  interface Events {
    [signInEvent]: [];
  }
}

/** Whether the server has asked for the sign-in: the screens open above the first one are not for guests then. */
let isNeeded = false;

/** Requests that are refused within this time, in milliseconds, open the login screen once. */
const pause = 1000;
let canHandle401 = true;

/**
 * Takes the user to sign-in: to the app's login screen above the open ones, else to the theme's login view in the pop
 * layer of the current page, else to the built-in login modal.
 */
export function openSignIn(params?: { from?: string }) {
  const { loginScreen } = AppConfig;
  const renderView = DefaultTheme.LoginModal?.renderView;
  if (loginScreen) navigate(loginScreen.routeName, params);
  else if (renderView) currentPage()?.showWithContent(renderView());
  else if (!config.LoginModal.isShowing()) config.LoginModal.show();
}

/**
 * Leads on after a sign-in on that screen. The same member returns to where the sign-in was asked for, and so does a former
 * guest; for another member the app begins anew. Answers false when nothing lies beneath the screen.
 */
export function returnFromSignIn(screen?: string) {
  const isSomebodyElse = !!UsUtils.former && UsUtils.former !== UsUtils.userInfo?.fuserid;
  const at = getRoutes().findIndex(({ name }) => name === screen);
  isNeeded = false;
  canHandle401 = true;
  if (at === 0) return false;
  if (isSomebodyElse) resetInitialRoute();
  // A member who has left the screen meanwhile stays where he is.
  else if (at > 0) pop(getRoutes().length - at);
  return true;
}

/** Runs when the login screen has gone. A member who has not signed in is led to the first screen, which guests may see. */
export function closeSignIn() {
  if (isNeeded) popToTop();
  isNeeded = false;
}

hooks.signInRequired = () => {
  const { loginScreen } = AppConfig;
  if (!loginScreen) return openSignIn();
  isNeeded = true;
  if (UsUtils.lgToken) {
    void keptSignIn.forget();
    UsUtils.signOut();
    deviceEvents.emit(signInEvent);
  }
  if (!canHandle401 || !loginScreen.routeName) return;
  const current = getCurrentRoute();
  if (current?.name !== loginScreen.routeName) openSignIn({ from: current?.key });
  canHandle401 = false;
  setTimeout(() => (canHandle401 = true), pause);
};

/** The theme's login view calls this to close itself. Screens that have opened from it may lie above its page. */
hooks.dismissLoginModal = () => {
  const pages = getRoutes().map(({ name }) => cm.getPageRef(name)?.getNodeParent());
  pages.findLast((page) => page?.pop?.isShowing)?.pop.dismiss();
};
