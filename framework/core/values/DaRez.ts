const silent = (..._values: unknown[]) => {};

/** The developers' log, to which nobody listens in this build. */
export const DaRez = { log: silent, warn: silent, error: silent, logObj: silent };
export { DaRez as MbLog };
