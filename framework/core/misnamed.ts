/**
 * Says in the console that nobody answers to a name: pages are wired by names, and a wrong one would do nothing, in
 * silence. The browser tests fail on it.
 */
export const misnamed = (place: string, what: string) => console.error(`[misnamed] ${place}: ${what}`);
