/** Plain rows, and plain texts. */
export const teas = ['龙井', '碧螺春', '毛尖', '普洱', '白茶', '铁观音'].map((name) => ({ name }));
export const sizes = ['50克', '100克', '250克', '500克'];

/** Files that no record holds. */
export const samples = ['SP1101-1', 'SP1101-2'].map((name) => `${name}.webp;;sample/goods/${name}.webp;image/webp;`).join('|');
