import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { walletHolder } from '#/pages/shared/wallet/walletSignOn';

export default handlers({
  refreshPageData() {
    this.setState({ chosen: undefined });
    return Promise.all([this.MbDataSet_ynQqBx59.load(), this.MbDataSet_t8WcLQaO.load()]);
  },

  /** "去登录" */
  onPress_b0HT52RI() {
    const phone = this.state.chosen?.Ftel;
    if (!phone) return MessageManager.show('请选择账户', 'warn');
    const { userId } = walletHolder(this);
    askFirst('是否选择此账户登录？', () => this.MbPushData_Cif2TBqs.push({ phone, userId }));
  },

  /** "绑定钱包" */
  onPress_kRLqdXnN() {
    return this.MbPushData_q3a0wc9b.push(walletHolder(this));
  },

  callback_q3a0wc9b() {
    return this.callEventFunc('refreshPageData');
  },
});
