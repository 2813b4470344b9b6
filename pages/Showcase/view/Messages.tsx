import MessageCenter from '#/framework/flow/messages/MessageCenter';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/Messages';

/** 消息: what waits for the member, from the moment when he opens it. */
export default page({
  handlers,
  render: () => <MessageCenter style={{ flex: 1 }} />,
});
