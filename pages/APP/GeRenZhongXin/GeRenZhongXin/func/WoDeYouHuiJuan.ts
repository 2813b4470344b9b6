import { findPage } from '#/framework/runtime/navigation/cm';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

function redraw(this: MbComponent) {
  this.forceUpdate();
}

export default handlers({
  afterload_XAOswAoA: redraw,
  afterload_Sx7PthIm: redraw,
  afterload_OBhFkYfJ: redraw,

  /** "去领券中心" */
  onPress_nVQghkrX() {
    return this.MbPushData_G8VH6sJx.push();
  },

  /** A coupon has been claimed there. */
  callback_G8VH6sJx() {
    for (const count of this.datasets) void count.reload();
    void this.MbTabsItem_mqQ37Ja3?.MbDataSet_KJJ3JdKv.reload();
    this.pushDataCallback('');
  },
});

/** A list of coupons has been loaded: its title says how many there are. */
export const count = (dataSet: `MbDataSet_${string}`) => void findPage('WoDeYouHuiJuan')?.[dataSet].reload();
