import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  __didMount_WoDeDiZhi() {
    this.typePage = this.getPushCustomData()?.typePage;
  },

  /** An order that asks for an address gets the row that is tapped. */
  onPress_phVSZb4Y(address) {
    if (this.typePage !== '待付款详情') return;
    this.pushDataCallback(address.data);
    this.goBack();
  },

  /** The pen in a row. */
  onPress_Sj9ca2x5(address) {
    return address.push('MbPushData_nrhX47qy');
  },

  callback_etd5mnuk(saved) {
    if (saved) this.MbDataSet_w1NsDTEW.reload();
  },

  callback_nrhX47qy() {
    this.MbDataSet_w1NsDTEW.reload();
  },
});
