/** The value, or the bound that it passes. */
export const bounded = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));
