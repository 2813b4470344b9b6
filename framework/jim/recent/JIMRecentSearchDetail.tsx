/*
 * Shows the messages it was opened with as a list of hits, without searching itself.
 */
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import type { JIMMessage } from '#/framework/jim/packets';
import { Hits } from '#/framework/jim/recent/Hits';
import { chatNameOf } from '#/framework/jim/store/preview';
import { page } from '#/framework/runtime/page/MbComponent';

/** Messages of one chat, which the opener hands over as `data`. */
export default page({
  render() {
    // Opened without parameters, the page shows an empty list and has no title, since the title
    // comes from the first message.
    const messages: JIMMessage[] = this.getParams()?.data ?? [];
    return (
      <JIMBaseScreen title={messages[0] && chatNameOf(messages[0])}>
        <Hits messages={messages} />
      </JIMBaseScreen>
    );
  },
});
