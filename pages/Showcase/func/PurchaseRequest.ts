import { flowChangedEvent } from '#/framework/flow/flowChanged';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whether the member can delete the order: others have not seen it yet, or have sent it back. */
export function isOwnToDelete(page: MbComponent) {
  const { task, order } = page.flow;
  return Boolean(task?.first && order?.fordernumber && !task.readonly);
}

export default handlers({
  __didMount_PurchaseRequest() {
    this.addListener(flowChangedEvent, () => this.redraw());
  },

  /** "删除" */
  onPress_withdraw() {
    this.MbFlowBar_purchase.del();
  },
});
