import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppConfig, config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { hooks } from '#/framework/core/hooks';
import { UsUtils } from '#/framework/core/session';
import { cm } from '#/framework/runtime/navigation/cm';
import * as navigation from '#/framework/runtime/navigation/navigation';
import { openSignIn, returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';

vi.mock('#/framework/runtime/navigation/navigation', () => ({
  getCurrentRoute: vi.fn(() => ({ key: 'cart-1', name: 'cart' })),
  getRoutes: vi.fn(() => []),
  resetRoutes: vi.fn(),
  navigate: vi.fn(),
  resetRoute: vi.fn(),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
  vi.clearAllMocks();
  delete AppConfig.loginScreen;
});

test('requests refused together open the login screen once, a later one again', () => {
  AppConfig.loginScreen = { routeName: 'login' };
  hooks.signInRequired();
  vi.advanceTimersByTime(300);
  hooks.signInRequired();
  expect(navigation.resetRoute).toHaveBeenCalledExactlyOnceWith('login');
  vi.advanceTimersByTime(700);
  hooks.signInRequired();
  expect(navigation.resetRoute).toHaveBeenCalledTimes(2);
});

test('a refusal on the login screen leaves it alone', () => {
  AppConfig.loginScreen = { routeName: 'cart' };
  hooks.signInRequired();
  expect(navigation.resetRoute).not.toHaveBeenCalled();
});

test('a guest lands back on the screens above the first one, a member whose sign-in has ended does not', () => {
  AppConfig.loginScreen = { routeName: 'login' };
  const ask = (...open: string[]) => {
    vi.mocked(navigation.getRoutes).mockReturnValue(open.map((name) => ({ name, params: { of: name } })));
    openSignIn();
    vi.mocked(navigation.getRoutes).mockReturnValue([{ name: 'login' }]);
    returnFromSignIn();
    vi.mocked(navigation.getRoutes).mockReturnValue([{ key: 'tabs-2', name: 'tabs' }]);
    returnFromSignIn();
  };
  ask('tabs', 'goods');
  const goods = { name: 'goods', params: { of: 'goods' } };
  expect(navigation.resetRoutes).toHaveBeenCalledExactlyOnceWith([{ key: 'tabs-2', name: 'tabs' }, goods], 1);
  returnFromSignIn();
  ask('tabs');
  UsUtils.lgToken = 'ended';
  ask('tabs', 'orders');
  UsUtils.lgToken = undefined;
  expect(navigation.resetRoutes).toHaveBeenCalledOnce();
});

test('a login screen above the current one learns where the user came from', () => {
  AppConfig.loginScreen = { routeName: 'login', navigationType: 'navigation' };
  hooks.signInRequired();
  expect(navigation.navigate).toHaveBeenCalledWith('login', { from: 'cart-1' });
});

test("without a login screen the theme's view shows on the current page, else the modal, once", () => {
  const page = { getNodeParent: () => page, showWithContent: vi.fn() };
  cm.addPageRef('cart', page);
  const modal = { shown: 0, show: () => void modal.shown++, hidden: () => {}, isShowing: () => modal.shown > 0 };
  config.LoginModal = modal;

  DefaultTheme.LoginModal = { renderView: () => 'login view' };
  hooks.signInRequired();
  expect(page.showWithContent).toHaveBeenCalledWith('login view');

  DefaultTheme.LoginModal = undefined;
  hooks.signInRequired();
  hooks.signInRequired();
  expect(modal.shown).toBe(1);
});
