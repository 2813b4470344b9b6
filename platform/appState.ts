import { AppState } from 'react-native';

export const appState = {
  /** Reports each change: "active" in front of the user, "background" behind other apps. */
  watch(listener: (state: string) => void): { remove(): void } {
    return AppState.addEventListener('change', listener);
  },
};
