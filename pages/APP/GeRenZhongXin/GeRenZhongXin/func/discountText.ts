/** A price factor as members read it: 0.92 is "9.2折". */
export const discountText = (factor: number) => `${Number((factor * 10).toFixed(2))}折`;
