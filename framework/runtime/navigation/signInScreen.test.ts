/*
 * Drives the sign-in hooks with a mocked navigation: the tests set the open screens through show
 * and read the moves from the mocks' calls. The module under test keeps its state from test to
 * test: whether a sign-in is needed, and the pause after opening the login screen. Fake timers let
 * the tests step through that pause and end it afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppConfig, config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { hooks } from '#/framework/core/hooks';
import { UsUtils } from '#/framework/core/session';
import { cm } from '#/framework/runtime/navigation/cm';
import * as navigation from '#/framework/runtime/navigation/navigation';
import { closeSignIn, openSignIn, returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';

vi.mock('#/framework/runtime/navigation/navigation', () => ({
  getCurrentRoute: vi.fn(() => ({ key: 'cart-1', name: 'cart' })),
  getRoutes: vi.fn(() => []),
  navigate: vi.fn(),
  pop: vi.fn(),
  popToTop: vi.fn(),
  resetInitialRoute: vi.fn(),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  // Ends a pause that is still running, or the next test's refused request would not open the
  // login screen. This must come before the real timers return.
  vi.runAllTimers();
  vi.useRealTimers();
  vi.clearAllMocks();
  delete AppConfig.loginScreen;
});

/** Opens these screens, the last on top. */
const show = (...names: string[]) => {
  vi.mocked(navigation.getRoutes).mockReturnValue(names.map((name) => ({ name })));
  vi.mocked(navigation.getCurrentRoute).mockReturnValue({ name: names.at(-1)! });
};

test('requests refused together open the login screen once, above the others, a later one again', () => {
  AppConfig.loginScreen = { routeName: 'login' };
  show('tabs', 'cart');
  hooks.signInRequired();
  vi.advanceTimersByTime(300);
  hooks.signInRequired();
  expect(navigation.navigate).toHaveBeenCalledOnce();
  // 300 + 700 reaches the 1000 ms of the pause, so the next refusal may open the screen again.
  vi.advanceTimersByTime(700);
  hooks.signInRequired();
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  show('tabs', 'cart', 'login');
  vi.advanceTimersByTime(1000);
  hooks.signInRequired();
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
});

// The number popped counts the screens from 'login' upwards: with 'login' at index 2 of four, 4 -
// 2 = 2, so 'register' goes with it. An outcome of undefined means no move, false that 'login' was
// the lowest screen.
test.each([
  ['the same member goes on where he was', 'u1', 'u1', ['tabs', 'form', 'login', 'register'], 'pop 2'],
  ['a guest goes on where he was', undefined, 'u1', ['tabs', 'goods', 'login'], 'pop 1'],
  ['somebody else begins anew', 'u1', 'u2', ['tabs', 'form', 'login'], 'anew'],
  ['who has gone back meanwhile stays there', 'u1', 'u1', ['tabs', 'goods'], undefined],
  ['nothing lies beneath', undefined, 'u1', ['login'], false],
])('after a sign-in: %s', (_what, former, member, open, outcome) => {
  AppConfig.loginScreen = { routeName: 'login' };
  UsUtils.clean();
  UsUtils.userInfo = former ? { fuserid: former } : undefined;
  UsUtils.lgToken = former && 'token';
  show(...open.slice(0, -1));
  hooks.signInRequired();
  expect([UsUtils.lgToken, UsUtils.userInfo]).toEqual([undefined, undefined]);
  UsUtils.userInfo = { fuserid: member };
  show(...open);
  const returned = returnFromSignIn('login');
  const done = [
    ...vi.mocked(navigation.pop).mock.calls.map(([count]) => `pop ${count}`),
    ...vi.mocked(navigation.resetInitialRoute).mock.calls.map(() => 'anew'),
  ];
  expect(returned && done[0]).toBe(outcome);
  // Returning has already cleared the need for a sign-in, so closing must not lead to the first
  // screen.
  closeSignIn();
  expect(navigation.popToTop).not.toHaveBeenCalled();
});

test('closed without signing in, it leads to where guests can be, if it had to be opened', () => {
  AppConfig.loginScreen = { routeName: 'login' };
  show('tabs', 'goods');
  openSignIn();
  closeSignIn();
  expect(navigation.popToTop).not.toHaveBeenCalled();
  // The hook marks the sign-in as needed; openSignIn alone does not, which left closeSignIn
  // nothing to do above.
  hooks.signInRequired();
  closeSignIn();
  expect(navigation.popToTop).toHaveBeenCalledOnce();
});

test("without a login screen the theme's view shows on the current page, else the modal, once", () => {
  show('cart');
  const page = { getNodeParent: () => page, showWithContent: vi.fn() };
  cm.addPageRef('cart', page);
  const modal = { shown: 0, show: () => void modal.shown++, hidden: () => {}, isShowing: () => modal.shown > 0 };
  config.LoginModal = modal;

  DefaultTheme.LoginModal = { renderView: () => 'login view' };
  hooks.signInRequired();
  expect(page.showWithContent).toHaveBeenCalledWith('login view');

  DefaultTheme.LoginModal = undefined;
  hooks.signInRequired();
  // No pause applies without a login screen: the second request is held back by isShowing alone.
  hooks.signInRequired();
  expect(modal.shown).toBe(1);
});
