import type { Row } from '#/framework/data/entity';

/** What the goods cards take of a row in any list of goods: its Fmoney is paid, and its Fprice is the list price. */
export const cardOf = ({ SQ_FimgUrl, Fname, FsubName, Fmoney, Fprice, Fid, FshopId, Famount, Fscore }: Row) => ({
  FimgUrl: SQ_FimgUrl,
  Fname,
  FsubName,
  Fprice: Fmoney,
  Fmoney: Fprice,
  FgoodsId: Fid,
  FshopId,
  Fcount: Famount,
  score: Fscore,
});

/** What the page of the goods is opened with. Their row lets it show something at once. */
export const detailOf = (goods: Row) => ({ FgoodsId: goods.Fid, FshopId: goods.FshopId, goods });
