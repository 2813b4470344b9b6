/** Has the mouse wheel scroll a view the other way round, until the returned function is called. Phones have no wheel. */
export const turnWheel = (_view: unknown): (() => void) => () => {};
