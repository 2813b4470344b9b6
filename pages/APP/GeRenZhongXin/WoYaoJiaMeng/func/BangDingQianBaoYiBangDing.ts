import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { walletHolder } from '#/pages/shared/wallet/walletSignOn';

export default handlers({
  __didMount_BangDingQianBaoYiBangDing() {
    const { FGUID } = this.getPushCustomData() ?? {};
    if (FGUID) return this.MbDataSet_dVttKPEJ.load({ FGUID });
  },

  refreshPageData() {
    this.setState({ chosen: undefined });
    return Promise.all([this.MbDataSet_Ftc4ZatW.load(), this.MbDataSet_vFtmMDbM.load()]);
  },

  /** "绑定账户" */
  onPress_kRLqdXnN() {
    const { chosen } = this.state;
    if (!chosen) return MessageManager.show('请选择账户', 'warn');
    if (!this.MbDataSet_dVttKPEJ.data.length) return MessageManager.show('店铺不存在或已删除', 'warn');
    askFirst('是否选择此账户绑定？', () => this.whileBusy(() => settleInto(this, chosen.Faccount)));
  },

  aftersave_dVttKPEJ({ status }, shops) {
    if (status !== 200) return;
    MessageManager.show('保存成功！', 'success');
    this.pushDataCallback(shops.data[0].FGUID);
    this.goBack();
  },

  /** "绑定钱包" */
  onPress_pPY6041C() {
    return this.MbPushData_s5dcyQgs.push(walletHolder(this));
  },

  callback_s5dcyQgs() {
    return this.callEventFunc('refreshPageData');
  },
});

/** The shop's money goes to that account. */
function settleInto({ MbDataSet_dVttKPEJ: shops }: MbComponent, Faccount: string) {
  Object.assign(shops.data[0], { Faccount });
  return shops.save();
}
