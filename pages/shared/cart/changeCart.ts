import { failureText } from '#/framework/core/failureText';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';

export interface Goods {
  goodsId: string;
  shopId: string;
}

const unit = 'DingDanGuanLi/GouWuChe/GouWuChe';

/** The cart has changed when the answer says so in both its fields. */
async function changed(answer: Promise<any>) {
  const reply = await answer;
  if (reply.success && reply.status === 200) return reply;
  MessageManager.error(failureText(reply) ?? '购物车没有更新，请重试！');
  throw reply;
}

/** 'add' puts more of the goods into the cart; 'update' says how many there are, and 0 takes them out. */
export const changeCart = (dotype: 'add' | 'update', { goodsId, shopId }: Goods, amount: number) =>
  changed((dotype === 'add' ? callOnce : callUnit)(unit, 1, { dotype, Fid: goodsId, FshopId: shopId, Famount: amount }));

/** Puts more of several goods into the cart at once, as an order that is cancelled gives them back. */
export const addAllToCart = (lines: (Goods & { amount: number })[]) =>
  changed(
    callOnce(unit, 1, {
      dotype: 'add',
      Fid: lines.map(({ goodsId }) => goodsId).join(),
      FshopId: lines.map(({ shopId }) => shopId).join(),
      Famount: lines.map(({ amount }) => amount).join(),
    }),
  );

/** Ticks what the cart holds of these goods in these shops, or unticks it. */
export const tickInCart = (goodsIds: string[], shopIds: string[], isTicked: boolean) =>
  changed(callUnit(unit, 1, { dotype: 'update_check', Fid: goodsIds.join(), FshopId: shopIds.join(), Fcheck: isTicked }));

/** Makes unpaid orders of what is ticked. Answers the number by which the checkout finds them. */
export async function settleCart(): Promise<string> {
  const reply = await callOnce(unit, 2);
  if (!reply.success || reply.status !== 200 || !reply.fnumber) throw reply;
  return reply.fnumber;
}
