/*
 * A press asks the host page for tab 1; without a host nothing happens.
 */
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** "关注更多" */
  onPress_MDGf25Hf() {
    return this.hostPage?.callEventFunc('chageTabIndex', 1);
  },
});
