import { AppConfig, config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { hooks } from '#/framework/core/hooks';
import { UsUtils } from '#/framework/core/session';
import { cm } from '#/framework/runtime/navigation/cm';
import { getCurrentRoute, getRoutes, navigate, resetRoute, resetRoutes } from '#/framework/runtime/navigation/navigation';

/** The page that the user sees, with the layer above it that a login view uses. */
const currentPage = () => cm.getPageRef(getCurrentRoute()?.name ?? '')?.getNodeParent();

/** The screens above the first one that a guest has left for the login screen. */
let interrupted: ReturnType<typeof getRoutes> = [];

function leaveFor(loginScreen: string) {
  const routes = getRoutes();
  // Whoever had signed in may come back as somebody else.
  if (routes[0]?.name !== loginScreen) interrupted = UsUtils.lgToken ? [] : routes.slice(1);
  resetRoute(loginScreen);
}

/** The first screen is there again: a guest goes on where the sign-in was asked for, signed in or not. */
export function returnFromSignIn() {
  const routes = getRoutes();
  // A first screen that has gone meanwhile may call, too.
  if (!interrupted.length || routes.length !== 1 || routes[0]!.name === AppConfig.loginScreen?.routeName) return;
  const screens = interrupted.map(({ name, params }) => ({ name, params }));
  interrupted = [];
  resetRoutes([...routes, ...screens], screens.length);
}

/**
 * Takes the user to sign-in: to the app's login screen, else to the theme's login view in the pop layer of the
 * current page, else to the built-in login modal.
 */
export function openSignIn(params?: { from?: string }) {
  const { loginScreen } = AppConfig;
  const renderView = DefaultTheme.LoginModal?.renderView;
  if (loginScreen) {
    if (loginScreen.navigationType === 'navigation') navigate(loginScreen.routeName, params);
    else leaveFor(loginScreen.routeName);
  } else if (renderView) {
    currentPage()?.showWithContent(renderView());
  } else if (!config.LoginModal.isShowing()) {
    config.LoginModal.show();
  }
}

/** Requests that are refused together open the login screen once. */
const pause = 1000;
let canHandle401 = true;

hooks.signInRequired = () => {
  const { loginScreen } = AppConfig;
  if (!loginScreen) return openSignIn();
  if (!canHandle401 || !loginScreen.routeName) return;
  const current = getCurrentRoute();
  if (current?.name !== loginScreen.routeName) openSignIn({ from: current?.key });
  canHandle401 = false;
  setTimeout(() => (canHandle401 = true), pause);
};

/** The theme's login view closes itself so. */
hooks.dismissLoginModal = () => currentPage()?.pop?.dismiss();
