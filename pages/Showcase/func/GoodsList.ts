import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  onPress_openItem({ data }) {
    MessageManager.show(data.Fname);
  },

  /** "移除": here `this` is the row. */
  onPress_takeAway() {
    this.MbDataSet_products.remove(this.model);
  },
});
