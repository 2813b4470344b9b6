/** Goods as the mall's lists have them. */
export interface ListedGoods {
  Fid: string;
  FshopId: string;
  Fname?: string | null;
  FsubName?: string | null;
  SQ_FimgUrl?: string | null;
  /** What is paid … */
  Fmoney?: number | null;
  /** … and the list price. */
  Fprice?: number | null;
  /** How many are on the shelf. */
  Famount?: number | null;
  Fscore?: number | null;
}

/** The properties of a goods card, made of a row. */
export const cardOf = ({ SQ_FimgUrl, Fname, FsubName, Fmoney, Fprice, Fid, FshopId, Famount, Fscore }: ListedGoods) => ({
  FimgUrl: SQ_FimgUrl,
  Fname,
  FsubName,
  price: Fmoney,
  listPrice: Fprice,
  FgoodsId: Fid,
  FshopId,
  Fcount: Famount,
  score: Fscore,
});

/** What the pages about one goods item are told by whoever opens them. */
export interface ToldGoods {
  FgoodsId: string;
  FshopId?: string | null;
  /** The goods' row in a list: the page shows it until it has loaded them. */
  goods?: ListedGoods;
}

export const detailOf = (goods: ListedGoods): ToldGoods => ({ FgoodsId: goods.Fid, FshopId: goods.FshopId, goods });
