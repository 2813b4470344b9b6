export interface Coupon {
  Ftype?: string | null;
  /** What a 代金券 is worth, in yuan. */
  Famount?: number | null;
  /** What is left of the price with a 折扣券: 0.85 of it. */
  Fdiscount?: number | null;
  /** Whether it takes a purchase of at least `Fuselimit`. */
  Flimit?: unknown;
  Fuselimit?: number | null;
}

/** A coupon's rate as shops write it, in digits without a point: 0.8 is "8折", 0.85 is "85折". */
export function discountInDigits(rate?: number | null) {
  const percent = Math.round(Number(rate ?? 0) * 100);
  const digits = percent > 0 && percent < 10 ? percent / 10 : String(percent).replace(/0$/, '');
  return `${digits}折`;
}

export const limitText = ({ Flimit, Fuselimit }: Coupon, blank = '') =>
  [true, 1, '1', 'true'].includes(Flimit as string) ? `满 ${Fuselimit ?? 0}${blank}元使用` : '无限制使用';
