/*
 * Opens the payment or the view of one of the member's own activities by its `FGUID`, and words
 * its progress. With '已支付', an `Fcount` of 29 gives '进行中' and 30 gives '已完成'; another state is
 * shown as it is.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { O9PjyZJP } from '../dataset/WoDeHuoDong';

export type OwnActivity = RowOf<typeof O9PjyZJP, 'FGUID'>;

export default handlers({
  /** "去支付" */
  onPress_RYipq5mV({ data: { FGUID } }: MbListViewItem<OwnActivity>) {
    return this.MbPushData_Tddi2iMh.push({ FGUID });
  },

  /** "查看" */
  onPress_vGxLuvxi({ data: { FGUID } }: MbListViewItem<OwnActivity>) {
    return this.MbPushData_fVRoKgPD.push({ FGUID });
  },
});

/** What is paid for is done after thirty days. */
export const progressOf = ({ Fstate, Fcount }: OwnActivity) =>
  Fstate !== '已支付' ? Fstate : Number(Fcount) < 30 ? '进行中' : '已完成';
