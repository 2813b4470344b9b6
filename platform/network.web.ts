/*
 * Answers from the browser's online flag, which has to serve for both fields; where there is no
 * navigator, the network counts as present.
 */
import type * as phone from './network';

function now(): phone.NetworkState {
  const isConnected = globalThis.navigator?.onLine ?? true;
  return { isConnected, isReachable: isConnected };
}

export const network: typeof phone.network = {
  state: async () => now(),

  watch(listener) {
    const report = () => listener(now());
    // The first report comes only after `watch` has returned, and `remove` can still cancel it.
    const first = setTimeout(report);
    globalThis.addEventListener?.('online', report);
    globalThis.addEventListener?.('offline', report);
    return {
      remove() {
        clearTimeout(first);
        globalThis.removeEventListener?.('online', report);
        globalThis.removeEventListener?.('offline', report);
      },
    };
  },
};
