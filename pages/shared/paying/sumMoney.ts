/** In yuan, counted in fen: sums of yuan would not come out even. */
export const sumMoney = (amounts: (number | string | null | undefined)[]) =>
  amounts.reduce<number>((fen, yuan) => fen + Math.round(Number(yuan ?? 0) * 100), 0) / 100;
