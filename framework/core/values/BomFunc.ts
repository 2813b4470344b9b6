/** Bills of material. Push expressions can name it, but none calls a function of it. */
export const BomFunc = {};
