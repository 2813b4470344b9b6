import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { t } from '#/framework/core/i18n';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { save } from '#/pages/shared/server/save';
import type { ListedCase } from './cases';

type Row = MbListViewItem<ListedCase>;

export default handlers({
  /** "删除记录" */
  async onPress_iFIBHMnT({ data }: Row) {
    const { MbDataSet_bZ2Sg2Uw: cases } = this;
    data.FDELETED = true;
    // If the save fails, the refresh brings the case back into the list.
    await save(this, cases).finally(() => void cases.refresh());
    MessageManager.show('记录删除成功！', 'success');
  },

  /** "退款详情" opens the case. Where goods have to go back, the page asks for the number of their parcel. */
  onPress_EeFX2U4T(row: Row) {
    return row.push(row.data.FSTATE === '待寄件' ? 'MbPushData_HETcM1QE' : 'MbPushData_HVWPWchd');
  },
});

/** Parcels that go back to the shop cannot be followed yet. */
export const showParcel = () => MessageManager.show(t('Page_comingSoon'), 'info');
