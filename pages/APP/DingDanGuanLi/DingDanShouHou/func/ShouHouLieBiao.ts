import { t } from '#/framework/core/i18n';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  /** A case has been opened, or has gone on. */
  loadPageData() {
    return this.MbDataSet_bZ2Sg2Uw.reload();
  },

  /** "重新申请" */
  onPress_FOHGFr4b({ data }) {
    return this.MbPushData_iMT2tGsF.push({ FDDH: data.FDDH, FSTATE: 6, ...back(this) });
  },

  /** "删除记录" */
  onPress_iFIBHMnT({ data }) {
    data.FDELETED = 1;
    return this.whileBusy(() => this.MbDataSet_bZ2Sg2Uw.save());
  },

  aftersave_bZ2Sg2Uw({ status }) {
    if (status === 200) MessageManager.show('记录删除成功！', 'success');
    return this.MbDataSet_bZ2Sg2Uw.reload();
  },

  /** "退款详情": goods that have to go back are sent there. */
  onPress_EeFX2U4T({ data }) {
    if (data.FSTATE === '待寄件') return this.MbPushData_HETcM1QE.push({ FDDH: data.FDDH, ...back(this) });
    return this.MbPushData_HVWPWchd.push({ FGUID: data.FGUID });
  },
});

/** Pages that send something come back here. */
const back = (page: MbComponent) => ({ FROM: '重新申请', ROUTENAME: page.routeName });

/** The way of goods that go back cannot be followed yet. */
export const showParcel = () => MessageManager.show(t('Page_comingSoon'), 'info');
