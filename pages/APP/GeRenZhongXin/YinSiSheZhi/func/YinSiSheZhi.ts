import { StorageFunc } from '#/framework/function/StorageFunc';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

/** Whether the member wants recommendations, which read this key, too. They are on until he turns them off. */
const key = 'isSuggest';

export type Privacy = PageWith<{ state: { switchVal: boolean } }>;

export default handlers<Privacy>({
  async __didMount_YinSiSheZhi() {
    const kept = await StorageFunc.getStorage({ key }).catch(() => undefined);
    if (kept) this.setState({ switchVal: kept.data });
  },

  async onValueChange_siMS2dLH(switchVal: boolean) {
    this.setState({ switchVal });
    await StorageFunc.setStorage({ key, data: switchVal });
  },
});
