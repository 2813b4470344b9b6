import type { Row } from '#/framework/data/entity';

/** What the goods cards take of a row in any list of goods: its Fmoney is paid, and its Fprice is the list price. */
export const cardOf = ({ SQ_FimgUrl, Fname, Fmoney, Fprice, Fid, FshopId, Famount }: Row) => ({
  FimgUrl: SQ_FimgUrl,
  Fname,
  Fprice: Fmoney,
  Fmoney: Fprice,
  FgoodsId: Fid,
  FshopId,
  Fcount: Famount,
});
