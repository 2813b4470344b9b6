import type * as phone from './splash';

/** A browser shows no splash screen. */
export const splash: typeof phone.splash = { hide: () => {} };
