import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The order's own page, which is another one until the goods have arrived, and when they never will. */
  onPress_BFjeVBMS({ data: { ForderNo, Fstate_1G } }) {
    if (!ForderNo.startsWith('DDDH')) return MessageManager.show('礼品卡无详情', 'warn');
    const order = { FNUMBER: ForderNo, ROUTENAME: '0' };
    if (['2', '3'].includes(Fstate_1G)) return this.MbPushData_onItsWay.push(order);
    if (['0', '5'].includes(Fstate_1G)) return this.MbPushData_closed.push(order);
    if (Fstate_1G === '7') return this.MbPushData_closed.push({ ...order, orderState: '已退款' });
    return this.MbPushData_n1SLarhh.push(order);
  },

  onPress_saTjlTWs() {
    return this.MbPushData_K4jHuAev.push();
  },
});
