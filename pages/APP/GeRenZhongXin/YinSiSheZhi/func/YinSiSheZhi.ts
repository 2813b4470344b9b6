import { StorageFunc } from '#/framework/function/StorageFunc';
import { handlers } from '#/framework/runtime/page/handlers';

/** The recommendations ask for it, too. On a phone that has never been told they are on. */
const key = 'isSuggest';

export default handlers({
  __initPage_YinSiSheZhi() {
    Object.assign(this.state, { switchVal: true });
  },

  async __didMount_YinSiSheZhi() {
    const kept = await StorageFunc.getStorage({ key }).catch(() => undefined);
    if (kept) this.setState({ switchVal: kept.data });
  },

  async onValueChange_siMS2dLH(switchVal) {
    this.setState({ switchVal });
    await StorageFunc.setStorage({ key, data: switchVal });
  },
});
