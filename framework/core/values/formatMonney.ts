import { groupThousands, movePoint } from '#/framework/core/values/NumberFunc';

/**
 * An amount as people read it: "1,234.50". Further decimals are cut, not rounded. A text counts as the number at its
 * start. The argument after the decimals has no meaning any more.
 */
export function formatMonney(value: number | string, decimals = 2, _?: unknown, point = '.', separator = ','): string {
  const amount = Number.parseFloat(String(value));
  if (!Number.isFinite(amount) && typeof value === 'string') return '0.00';
  const places = Number.isFinite(decimals) ? Math.abs(decimals) : 0;
  const cut = Number.isFinite(amount) ? movePoint(Math.floor(movePoint(amount, places)), -places) : 0;
  const [whole = '', fraction] = cut.toFixed(places).split('.');
  return groupThousands(whole, separator) + (fraction ? point + fraction : '');
}
