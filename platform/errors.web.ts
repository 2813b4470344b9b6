import type * as phone from './errors';
import { toError } from './toError';

let handle: phone.ErrorHandler | undefined;

// The browser also reports here what is no error of a script, such as a layout that took two rounds. Then there is no `error`.
globalThis.addEventListener?.('error', ({ error }: ErrorEvent) => error && handle?.(toError(error), true));
globalThis.addEventListener?.('unhandledrejection', ({ reason }) => handle?.(toError(reason), false));

export const errors: typeof phone.errors = {
  onUncaught(handler) {
    handle = handler;
  },

  report: (error) => handle?.(toError(error), false),

  /** A page that crashes is the browser's to report. */
  onNativeCrash: async () => {},
};
