import { Networking } from 'react-native';

/** Drops what servers have left in the phone's HTTP client. */
export function clearCookies(): void {
  Networking.clearCookies(() => {});
}
