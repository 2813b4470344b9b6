/** Bills of material: push expressions know the name, and none asks it for anything. */
export const BomFunc = {};
