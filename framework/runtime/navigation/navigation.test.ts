/*
 * Runs the navigation functions against the real stack router, with a small container in place of
 * the one that renders screens. The container keeps one state, which actions and resets replace
 * and stack() reads back as names and parameters. Readiness is shared by the tests and never taken
 * back, so the test of waiting calls has to come first.
 */
import type { GestureResponderEvent } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { getRoutes, goBack, isReadyRef, navigate, replaceRoute, resetRoute } from '#/framework/runtime/navigation/navigation';
import { isStrayTap, noteTouch } from '#/framework/runtime/navigation/strayTaps';

/** The real stack's rules, without its screens. */
vi.mock('@react-navigation/native', async () => {
  const { CommonActions, StackActions, StackRouter } = await import('@react-navigation/routers');
  const router = StackRouter({ initialRouteName: 'home' });
  const options = {
    routeNames: ['home', 'list', 'detail', 'login'],
    routeParamList: { login: { func: 'login.func' } },
    routeGetIdList: {},
  };
  let state = router.getInitialState(options);
  // An action yields a complete state, marked stale: false. A reset passes only index and routes,
  // which the router must first fill with keys and registered parameters.
  const take = (next: any) => void (state = next?.stale === false ? next : router.getRehydratedState(next, options));
  const createNavigationContainerRef = () => ({
    getRootState: () => state,
    getCurrentRoute: () => state.routes[state.index],
    // The router answers null for an action it cannot handle, and the state then stays.
    dispatch: (action: any) => take(router.getStateForAction(state, action, options) ?? state),
    resetRoot: take,
    canGoBack: () => state.index > 0,
    goBack: () => take(router.getStateForAction(state, CommonActions.goBack(), options)),
  });
  return { CommonActions, StackActions, createNavigationContainerRef };
});

const stack = () => getRoutes().map(({ name, params }) => (params ? [name, params] : name));

beforeEach(() => {
  // Before readiness a reset would only join the queue of waiting moves.
  if (isReadyRef.current) resetRoute('home');
});

test('calls made before the stack is ready wait for it', () => {
  navigate('list', { page: 1 });
  expect(stack()).toEqual([]);
  isReadyRef.current = true;
  expect(stack()).toEqual(['home', ['list', { page: 1 }]]);
});

test('an open screen is returned to, with new or with joined parameters', () => {
  navigate('list', { page: 1 });
  navigate('detail');
  navigate({ name: 'list', merge: true, params: { callback: 'saved' } });
  expect(stack()).toEqual(['home', ['list', { page: 1, callback: 'saved' }]]);
  navigate('detail');
  navigate('list', { page: 2 });
  expect(stack()).toEqual(['home', ['list', { page: 2 }]]);
});

test("'push' opens a second screen of the same name", () => {
  navigate('detail', { id: 'a' }, 'push');
  navigate('detail', { id: 'b' }, 'push');
  expect(stack()).toEqual(['home', ['detail', { id: 'a' }], ['detail', { id: 'b' }]]);
});

test('a screen is replaced where it lies', () => {
  navigate('list');
  navigate('detail');
  // The key is that of 'list', beneath 'detail': the replacement must leave the top screen alone.
  replaceRoute(getRoutes()[1].key!, 'list', { page: 1 });
  expect(stack()).toEqual(['home', ['list', { page: 1 }], 'detail']);
});

test('a tap that follows at once belongs to the screen that has given way, unless the finger has moved', () => {
  const taps = (y: number) => (noteTouch({ nativeEvent: { pageX: 20, pageY: y } } as GestureResponderEvent), !isStrayTap());
  expect([taps(20), taps(20)]).toEqual([true, true]);
  navigate('detail');
  // The taps at 20 and 30 lie within 20 pixels of the one before and are stray. 700 is too far
  // away, so it counts and makes 'detail' the known screen, on which the next tap counts too.
  expect([taps(20), taps(30), taps(700), taps(700)]).toEqual([false, false, true, true]);
});

test('a reset opens the screen with its registered parameters, and nothing lies beneath', () => {
  navigate('list');
  resetRoute('login');
  goBack();
  expect(stack()).toEqual([['login', { func: 'login.func' }]]);
});
