const silent = (..._values: unknown[]) => {};

/** What the app tells its developers. Nobody listens in this build. */
export const DaRez = { log: silent, warn: silent, error: silent, logObj: silent };
export { DaRez as MbLog };
