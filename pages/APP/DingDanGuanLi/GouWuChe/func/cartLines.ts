/** Goods in the cart, as the server tells them. */
export interface CartLine {
  FgoodsId: string;
  FshopId: string;
  /** How many. */
  Famount: number;
  /** Whether it is to be bought next. */
  Fcheck: boolean;
  Fname_D1?: string;
  Fimg_D1?: string;
  Fstate_D1?: string;
  /** How many are on the shelf. */
  Famount_D1?: number | null;
  Fmoney_D1?: number | null;
  Flevel_NM?: number | null;
  Fdiscount_NM?: number | null;
  /** Empty once the goods have left the shop. */
  FshopId_D1?: string | null;
  Fid_D1?: string | null;
}

export interface CartShop {
  FshopId: string;
  Fname: string;
  lUH2GkSF: CartLine[];
}

export interface CartTotal {
  /** In yuan. */
  money: number;
  units: number;
}

/** Why the line cannot be bought now. */
export const hindrance = ({ Fstate_D1, Famount_D1 }: CartLine) =>
  !(Number(Famount_D1) > 0) ? '补货中' : Fstate_D1 !== '已上架' ? '已下架' : undefined;

/** The lines that can be bought. Only these have a tick, a price and an amount to change, and only these count. */
export const onSale = (shops: CartShop[]) =>
  shops.flatMap(({ lUH2GkSF }) => lUH2GkSF).filter((line) => !hindrance(line));

/** Whether all that can be bought there is ticked. */
export const areTicked = (shops: CartShop[]) => {
  const lines = onSale(shops);
  return lines.length > 0 && lines.every(({ Fcheck }) => Fcheck);
};

/** What one costs the member, in fen. */
const unitPrice = ({ Fmoney_D1, Flevel_NM, Fdiscount_NM }: CartLine) =>
  Math.round(Math.round(Number(Fmoney_D1) * 100) * (Flevel_NM ? (Fdiscount_NM ?? 1) : 1));

export const priceOf = (line: CartLine) => unitPrice(line) / 100;

export const totalOf = (lines: CartLine[]): CartTotal => ({
  money: lines.reduce((sum, line) => sum + unitPrice(line) * line.Famount, 0) / 100,
  units: lines.reduce((sum, { Famount }) => sum + Famount, 0),
});
