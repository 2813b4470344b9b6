import { handlers } from '#/framework/runtime/handlers';
import { MessageManager } from '#/framework/runtime/MessageManager';

export default handlers({
  onPress_openItem({ data }) {
    MessageManager.show(data.Fname);
  },

  /** "移除": here `this` is the row. */
  onPress_takeAway() {
    this.MbDataSet_products.remove(this.model);
  },
});
