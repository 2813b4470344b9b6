import type * as phone from './orientation';
import { standIn } from './standIns';

const lock = (to: 'landscape' | 'portrait' | 'any') =>
  standIn('orientation.lock', [to], async () => {
    // Only a phone's browser can turn the screen, and only some do.
    const turnable = globalThis.screen?.orientation as { lock?: (to: string) => Promise<void> } | undefined;
    await turnable?.lock?.(to).catch(() => {});
  });

export const orientation: typeof phone.orientation = {
  lockToLandscape: () => lock('landscape'),
  lockToPortrait: () => lock('portrait'),
  followPhone: () => lock('any'),
};
