/*
 * Tells whether the phone has a network and whether the internet answers, once through `state` or
 * repeatedly through `watch`, with `toState` turning Expo's optional fields into plain booleans.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState as PhoneState } from 'expo-network';

export interface NetworkState {
  /** There is a network. */
  isConnected: boolean;
  /** The internet answers through it. */
  isReachable: boolean;
}

/**
 * An unknown reachability follows the connection: `{ isConnected: true }` alone gives true twice,
 * `{}` gives false twice.
 */
const toState = ({ isConnected = false, isInternetReachable = isConnected }: PhoneState): NetworkState => ({
  isConnected,
  isReachable: isInternetReachable,
});

export const network = {
  state: async () => toState(await getNetworkStateAsync()),

  /** Reports the present state, then each change. */
  watch(listener: (state: NetworkState) => void): { remove(): void } {
    let watching = true;
    const changes = addNetworkStateListener((state) => listener(toState(state)));
    // This answer may come after `remove`; the flag then keeps it from the listener.
    network.state().then((state) => watching && listener(state)).catch(console.warn);
    return {
      remove() {
        watching = false;
        changes.remove();
      },
    };
  },
};
