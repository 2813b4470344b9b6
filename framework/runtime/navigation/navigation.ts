import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { uriconfig } from '#/framework/core/config';
import { onBackButton } from '#/platform/backButton';

/**
 * Moves the app's one stack of screens from anywhere. Start-up hands `navigationRef` to the container and sets
 * `isReadyRef` when that has all screens; whoever asks earlier waits until then.
 */
type Parameters = Record<string, any>;

interface RouteRecord {
  key?: string;
  name: string;
  params?: Parameters;
}

export const navigationRef = createNavigationContainerRef<Record<string, any>>();

let ready = false;
let waiting: (() => void)[] = [];

export const isReadyRef = {
  get current() {
    return ready;
  },
  set current(value) {
    ready = value;
    if (ready) for (const move of waiting.splice(0)) move();
  },
};

export const whenReady = (move: () => void) => {
  if (ready) move();
  else waiting.push(move);
};

/** Whether all screens are known. */
export function useReady() {
  const [isReady, setReady] = useState(ready);
  useEffect(() => whenReady(() => setReady(true)), []);
  return isReady;
}

/**
 * Goes back to the screen of that name when it is open, else opens it. The parameters replace the screen's own,
 * or join them with `merge`. Mode 'push' always opens a new screen.
 */
export function navigate(target: string | (RouteRecord & { merge?: boolean }), params?: Parameters, mode?: string) {
  const route: RouteRecord & { merge?: boolean } = typeof target === 'string' ? { name: target, params } : target;
  const move =
    mode === 'push'
      ? StackActions.push(route.name, route.params)
      : CommonActions.navigate(route.name, route.params, { merge: route.merge, pop: true });
  whenReady(() => navigationRef.dispatch(move));
}

export function goBack() {
  whenReady(() => navigationRef.canGoBack() && navigationRef.goBack());
}

// The back button: on a phone the navigation container hears it itself, in a browser nobody else would.
onBackButton(() => {
  const possible = ready && navigationRef.canGoBack();
  if (possible) navigationRef.goBack();
  return possible;
});

/** Closes the topmost screens, that many of them. */
export function pop(count: number) {
  whenReady(() => navigationRef.dispatch(StackActions.pop(count)));
}

/** Closes all screens above the first one. */
export function popToTop() {
  whenReady(() => navigationRef.dispatch(StackActions.popToTop()));
}

/** The screen that the user sees. */
export const getCurrentRoute = () => (ready ? (navigationRef.getCurrentRoute() as RouteRecord | undefined) : undefined);
export const getCurrentParams = () => getCurrentRoute()?.params;

const rootState = () => (ready ? navigationRef.getRootState() : undefined);

/** The open screens, the lowest first. */
export const getRoutes = (): RouteRecord[] => [...(rootState()?.routes ?? [])];

/** Whether the stack knows a screen of that name. */
export const isRoute = (name: string) => !!rootState()?.routeNames.includes(name);

export function resetRoutes(routes: RouteRecord[], index: number) {
  whenReady(() => navigationRef.resetRoot({ index, routes }));
}

/** Closes all screens but the first one, and opens this one upon it: the way here is no way back. */
export function concludeWith(name: string, params?: Parameters) {
  whenReady(() => resetRoutes([getRoutes()[0]!, { name, params }], 1));
}

export function resetRoute(name: string) {
  resetRoutes([{ name }], 0);
}

/** The screen that the app opens with. */
export const initialRouteName = (): string =>
  uriconfig.initialScreen?.routeName ?? uriconfig.initialRouteName ?? 'login';

export function resetInitialRoute() {
  resetRoute(initialRouteName());
}

/** Puts a new screen in the place of the one with that key, wherever it lies in the stack. */
export function replaceRoute(key: string, name: string, params?: Parameters) {
  const replace = StackActions.replace(name, params);
  whenReady(() => navigationRef.dispatch({ ...replace, source: key, target: rootState()?.key }));
}
