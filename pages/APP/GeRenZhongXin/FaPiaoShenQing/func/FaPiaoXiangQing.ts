import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The order's own page, which is another one until the goods have arrived. */
  onPress_BFjeVBMS({ data: { ForderNo, Fstate_1G } }) {
    if (!ForderNo.startsWith('DDDH')) return MessageManager.show('礼品卡无详情', 'warn');
    const way = ['2', '3'].includes(Fstate_1G) ? this.MbPushData_onItsWay : this.MbPushData_n1SLarhh;
    return way.push({ FNUMBER: ForderNo, ROUTENAME: '0' });
  },

  onPress_saTjlTWs() {
    return this.MbPushData_K4jHuAev.push();
  },
});
