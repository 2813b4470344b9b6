import type * as phone from './splash';

/** A browser shows none. */
export const splash: typeof phone.splash = { hide: () => {} };
