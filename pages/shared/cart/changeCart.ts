import { failureText } from '#/framework/core/failureText';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';

export interface Goods {
  goodsId: string;
  shopId: string;
}

const unit = 'DingDanGuanLi/GouWuChe/GouWuChe';

/** Waits for a change of the cart. It has succeeded only if both fields of the answer say so. */
async function done(answer: Promise<any>) {
  const reply = await answer;
  if (reply.success && reply.status === 200) return reply;
  refuse(failureText(reply) ?? '购物车没有更新，请重试！');
  throw reply;
}

/** Loads the cart anew after a change, and also after a refusal: then the member has seen an old state of things. */
const refilled = (answer: Promise<any>) => done(answer).finally(() => void changed('cart'));

/** 'add' puts more of the goods into the cart; 'update' says how many there are, and 0 takes them out. */
export const changeCart = (dotype: 'add' | 'update', { goodsId, shopId }: Goods, amount: number) =>
  refilled((dotype === 'add' ? callOnce : callUnit)(unit, 1, { dotype, Fid: goodsId, FshopId: shopId, Famount: amount }));

/**
 * Puts more of several goods into the cart at once, as an order that is cancelled gives them back. The answer's `message`
 * names those that could not be had any more.
 */
export const addAllToCart = (lines: (Goods & { amount: number })[]) =>
  refilled(
    callOnce(unit, 1, {
      dotype: 'add',
      Fid: lines.map(({ goodsId }) => goodsId).join(),
      FshopId: lines.map(({ shopId }) => shopId).join(),
      Famount: lines.map(({ amount }) => amount).join(),
    }),
  );

/** Ticks what the cart holds of these goods in these shops, or unticks it. No other page shows the ticks. */
export const tickInCart = (goodsIds: string[], shopIds: string[], isTicked: boolean) =>
  done(callUnit(unit, 1, { dotype: 'update_check', Fid: goodsIds.join(), FshopId: shopIds.join(), Fcheck: isTicked }));

/** Makes unpaid orders of what is ticked. Answers the number by which the checkout finds them. */
export async function settleCart(): Promise<string> {
  try {
    const reply = await callOnce(unit, 2);
    if (!reply.success || reply.status !== 200 || !reply.fnumber) throw reply;
    return reply.fnumber;
  } finally {
    // Whatever the answer, the orders may have been made.
    changed('cart', 'orders');
  }
}
