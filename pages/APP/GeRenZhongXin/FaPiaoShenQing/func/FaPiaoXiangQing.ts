import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import type { InvoiceLines } from '../dataset/KaiFaPiao';

export default handlers({
  /** Opens the order's own page: there is one for orders on their way, one for closed orders, and one for all others. */
  onPress_BFjeVBMS({ data }: MbListViewItem<RowOf<typeof InvoiceLines, 'ForderNo'>>) {
    const { ForderNo: FNUMBER, Fstate_1G } = data;
    if (!FNUMBER.startsWith('DDDH')) return refuse('礼品卡无详情');
    if (Fstate_1G === '2' || Fstate_1G === '3') return this.MbPushData_onItsWay.push<ToldOrder>({ FNUMBER });
    if (['0', '5', '7'].includes(Fstate_1G ?? '')) return this.MbPushData_closed.push<ToldOrder>({ FNUMBER });
    return this.MbPushData_n1SLarhh.push<ToldOrder>({ FNUMBER });
  },
});
