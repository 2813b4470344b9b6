/** Adds up amounts in yuan. They are counted in fen, since sums of decimal fractions are not exact. */
export const sumMoney = (amounts: (number | string | null | undefined)[]) =>
  amounts.reduce<number>((fen, yuan) => fen + Math.round(Number(yuan ?? 0) * 100), 0) / 100;
