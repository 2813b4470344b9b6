import type { RowOf } from '#/framework/data/entity';
import type { GroupBuys } from '../dataset/TuanGouLieBiao';

export type GroupBuy = RowOf<typeof GroupBuys, 'FNUMBER' | 'Fid_JO'>;

/** How full a group buy is. Some count the people, others the goods. */
export function fillOf({ Ftype, FCOUNT_7X, Famount_7X, sql_statec, sql_states }: GroupBuy) {
  const countsPeople = Ftype === '参团人数';
  return {
    count: Number((countsPeople ? FCOUNT_7X : Famount_7X) ?? 0),
    unit: countsPeople ? '人参团' : '个商品',
    percent: Math.round(Number((countsPeople ? sql_statec : sql_states) ?? 0) * 100),
  };
}

/** The words in place of the button to join; undefined while the member can join. */
export function standing(groupBuy: GroupBuy) {
  const isFull = !!groupBuy.Flimit2 && fillOf(groupBuy).count >= groupBuy.Flimit2;
  if (groupBuy.Fcheck_7X) return isFull ? '已拼成' : '已参团';
  return isFull ? '已达上限' : undefined;
}
