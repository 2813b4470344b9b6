import { showBusy } from '#/framework/function/dialogs/toast';
import { findPage } from '#/framework/runtime/navigation/cm';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { loadCart } from '#/pages/APP/DingDanGuanLi/GouWuChe/func/GouWuChe';
import { addAllToCart } from '#/pages/shared/cart/changeCart';
import { refreshMember } from '#/pages/shared/member/member';
import { awaitRefund, type RefundEnd } from './awaitRefund';
import { askForRefund, refreshOrders, requestChange } from './orderActions';
import type { Order } from './orders';

export default handlers({
  __initPage_DingDanQuXiao() {
    this.endBusy = () => {};
  },

  __didHide_DingDanQuXiao() {
    this.endBusy();
  },
});

/** "提交": cancels the order, and waits until its money is back. */
export async function submit(page: MbComponent) {
  const { cancelNote, isDone } = page.state;
  if (!cancelNote) return MessageManager.error('请选择取消原因！');
  if (page.isBusy || isDone) return;
  const { FNUMBER, FSTATE, FGIFT } = page.getPushCustomData() ?? {};
  const toBuyCar = page.MbCheckBox_b4hTkNw9?.isChecked;
  // After a question that failed the member may submit again: then that wait is over.
  const attempt = (page.attempt = {});
  const finish = showBusy('退款处理中，请稍候......');
  page.isBusy = true;
  page.endBusy = () => {
    finish();
    page.isBusy = false;
  };
  try {
    // Read first: once the order is closed nobody asks for its goods again.
    const goods = toBuyCar ? await goodsOf(page, FNUMBER) : undefined;
    const order = { FNUMBER, Fstate: FSTATE };
    const { success, checkstate, message } = await requestChange('取消订单', order, { cancelNote, gift: FGIFT });
    if (!success) return MessageManager.error(message);
    const hasLeft = () => page.isRemoved || page.attempt !== attempt;
    const end: RefundEnd = checkstate
      ? await awaitRefund(() => askForRefund(FNUMBER), hasLeft, page.endBusy)
      : { outcome: 'back' };
    if (end.outcome === 'back') await finishCancelling(page, goods);
    else if (end.outcome === 'refused') MessageManager.error(`支付异常：${end.message ?? ''}`);
    else if (end.outcome === 'late') {
      page.showHUD({ title: '系统提示', message: '退款超时，未收到退款成功消息，请联系客服！' }, 'alert', -1);
    }
  } finally {
    if (page.attempt === attempt) page.endBusy();
  }
}

async function goodsOf(page: MbComponent, FNUMBER: string) {
  const orders: Order[] = (await page.MbDataSet_i956d2PV.load({ FNUMBER })).dataPack.rows;
  return orders.flatMap(({ oE3iEHHF: lines }) =>
    lines.map(({ FgoodsId: goodsId, FshopId: shopId, Famount }) => ({ goodsId, shopId, amount: Famount ?? 0 })),
  );
}

/** Once for each order, whether the page is still there or not. The goods go back into the cart. */
async function finishCancelling(page: MbComponent, goods?: Awaited<ReturnType<typeof goodsOf>>) {
  page.endBusy();
  page.setState({ isDone: true });
  MessageManager.show('取消成功', 'success');
  refreshMember();
  if (!goods) {
    refreshOrders();
    if (!page.isRemoved) page.goBack();
    return;
  }
  page.pushDataCallback();
  await addAllToCart(goods);
  // By now the member may be looking at the cart.
  const cart = findPage('GouWuChe');
  if (cart) void loadCart(cart);
  page.pushDataCallback({ goodsIds: goods.map(({ goodsId }) => goodsId).join() });
}
