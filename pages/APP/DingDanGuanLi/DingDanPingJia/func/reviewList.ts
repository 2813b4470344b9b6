import { handlers } from '#/framework/runtime/page/handlers';

/** What the lists of orders to review have in common. Each has one data set. */
export default handlers({
  /** The order may have been reviewed meanwhile. */
  __didReturn_WoDePingJia() {
    return this.datasets[0].reload();
  },
});
