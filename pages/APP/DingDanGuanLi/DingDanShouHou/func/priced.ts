import { NumberFunc } from '#/framework/core/values/NumberFunc';
import type { Row } from '#/framework/data/entity';

/** An amount with two decimals. Half a fen is rounded up. */
export const asMoney = (money: number) => NumberFunc.format(money, '0.00');

/** The lines with what one unit has cost: the price less the discount. */
export const priced = (lines: Row[]): Row[] =>
  lines.map((line) => ({ ...line, Fprice: asMoney((line.Fprice ?? 0) * (line.Fdiscount || 1)) }));

export const piecesOf = (lines: Row[]) => lines.reduce((sum, { Famount }) => sum + (Famount ?? 0), 0);
