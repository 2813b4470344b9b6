/*
 * Has the shared message centre set up its configuration when the page starts.
 */
import { MessageCenterMqtt } from '#/framework/flow/messages/MessageCenterMqtt';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  __initPage_Messages() {
    MessageCenterMqtt.getInstance().initConfig();
  },
});
