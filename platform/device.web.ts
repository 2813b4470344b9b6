import app from '#/app.json';
import type { Device } from './device';

const { version, android } = app.expo;

export const device: Device = {
  /** Pages are made for Android, so the browser says that it is one. What only a browser needs asks for `isBrowser`. */
  OS: 'android',
  isBrowser: true,
  version,
  bundleId: android.package,

  /** The time of the first visit. */
  get uniqueId() {
    const known = localStorage.getItem('device_id') ?? String(Date.now());
    localStorage.setItem('device_id', known);
    return known;
  },

  model: 'Browser',
  window: () => ({ width: globalThis.innerWidth ?? 375, height: globalThis.innerHeight ?? 812 }),
  statusBarHeight: 0,
};
