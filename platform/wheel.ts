/** Has the mouse wheel scroll a view the other way round, until the answer is called. Phones have none. */
export const turnWheel = (_view: unknown): (() => void) => () => {};
