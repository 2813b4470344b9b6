import type { NestedRowOf, RowOf } from '#/framework/data/entity';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import type { CartShops } from '../dataset/GouWuChe';

/** Goods in the cart, as the server tells them. */
export type CartLine = NestedRowOf<typeof CartShops, 'lUH2GkSF', 'FgoodsId' | 'FshopId' | 'Fname_D1' | 'Famount' | 'Fcheck'>;
export type CartShop = RowOf<typeof CartShops, 'FshopId' | 'Fname'> & { lUH2GkSF: CartLine[] };

export interface CartTotal {
  /** In yuan. */
  money: number;
  units: number;
}

export const hindrance = ({ Famount_D1: stock, Fstate_D1: state }: CartLine) => hindranceOf({ stock, state });

/** The lines that can be bought. Only these have a tick, a price and an amount to change, and only these count. */
export const onSale = (shops: CartShop[]) =>
  shops.flatMap(({ lUH2GkSF }) => lUH2GkSF).filter((line) => !hindrance(line));

/** Whether all goods of these shops that can be bought are ticked. */
export const areTicked = (shops: CartShop[]) => {
  const lines = onSale(shops);
  return lines.length > 0 && lines.every(({ Fcheck }) => Fcheck);
};

/** What one unit costs the member, in fen. */
const unitPrice = ({ Fmoney_D1, Flevel_NM, Fdiscount_NM }: CartLine) =>
  Math.round(Math.round(Number(Fmoney_D1) * 100) * (Flevel_NM ? (Fdiscount_NM ?? 1) : 1));

export const priceOf = (line: CartLine) => unitPrice(line) / 100;

export const totalOf = (lines: CartLine[]): CartTotal => ({
  money: lines.reduce((sum, line) => sum + unitPrice(line) * line.Famount, 0) / 100,
  units: lines.reduce((sum, { Famount }) => sum + Famount, 0),
});
