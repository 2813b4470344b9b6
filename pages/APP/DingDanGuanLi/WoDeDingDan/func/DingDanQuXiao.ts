import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { showCart } from '#/pages/shared/cart/cartTab';
import { addAllToCart } from '#/pages/shared/cart/changeCart';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { awaitRefund, type RefundEnd } from './awaitRefund';
import { affected, askForRefund, requestChange } from './orderActions';
import type { Order } from './orders';

export interface Told extends ToldOrder {
  FSTATE: string;
  /** Whether the order holds gift boxes. */
  FGIFT?: boolean | null;
}

export type Cancellation = PageWith<{
  told: Told;
  isBusy?: boolean;
  /** The newest attempt. After a failed question the member may submit again, and the earlier attempt stops waiting. */
  attempt?: object;
  state: { cancelNote?: string | null; isDone?: boolean };
}>;

/** "提交": cancels the order, and waits until its money is back. */
export async function submit(page: Cancellation) {
  if (!page.state.cancelNote) return refuse('请选择取消原因！');
  if (page.isBusy || page.state.isDone) return;
  page.isBusy = true;
  const step = () => new Promise<void>((over, fail) => void cancel(page, over).then(over, fail));
  await page.whileBusy(step, '退款处理中，请稍候......').finally(() => (page.isBusy = false));
}

/** `endBusy` takes the busy sign away: at the end, or when the server cannot be asked about the refund. The wait then goes on. */
async function cancel(page: Cancellation, endBusy: () => void) {
  const { FNUMBER = '', FSTATE = '', FGIFT: gift } = page.getPushCustomData() ?? {};
  const attempt = (page.attempt = {});
  const hasLeft = () => page.isRemoved || page.attempt !== attempt;
  // The goods are read first: if that fails, the order is still open, and the member can try again.
  const goods = page.MbCheckBox_b4hTkNw9?.isChecked ? await goodsOf(page, FNUMBER) : undefined;
  const { cancelNote } = page.state;
  const { checkstate } = await requestChange('取消订单', { FNUMBER, Fstate: FSTATE }, { cancelNote, gift }).catch((failure) => {
    // A refusal means that the order has changed since the page opened. The list shows how it stands now.
    if (failure.status === 200) page.goBack();
    throw failure;
  });
  const end: RefundEnd = checkstate
    ? await awaitRefund(() => askForRefund(FNUMBER), hasLeft, endBusy)
    : { outcome: 'back' };
  endBusy();
  if (end.outcome === 'back') await finish(page, goods);
  else if (end.outcome === 'refused') refuse(`支付异常：${end.message ?? ''}`);
  else if (end.outcome === 'late') refuse('退款超时，未收到退款成功消息，请联系客服！', '系统提示');
}

async function goodsOf(page: Cancellation, FNUMBER: string) {
  const orders: Order[] = (await page.MbDataSet_i956d2PV.load({ FNUMBER })).dataPack.rows;
  return orders.flatMap(({ oE3iEHHF: lines }) =>
    lines.map(({ FgoodsId: goodsId, FshopId: shopId, Famount }) => ({ goodsId, shopId, amount: Famount ?? 0 })),
  );
}

/** Tells that the order is cancelled. Its goods go back into the cart, and a member who is still on the page is led there. */
async function finish(page: Cancellation, goods?: Awaited<ReturnType<typeof goodsOf>>) {
  page.setState({ isDone: true });
  MessageManager.show('取消成功', 'success');
  void changed(...affected);
  const isAtCart = !!goods && !page.isRemoved && showCart();
  if (!isAtCart) page.goBack();
  if (!goods) return;
  // Some of the goods may have gone off the shelf meanwhile.
  const { message } = await addAllToCart(goods);
  if (message) refuse(message);
}
