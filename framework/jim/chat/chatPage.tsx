import type { ComponentType } from 'react';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import type { JIMMessage } from '#/framework/jim/packets';
import { page } from '#/framework/runtime/page/MbComponent';

export interface ChatParams {
  chatId: string;
  chatName: string;
  /** Set where the opener knows that they are friends, or that the member belongs to the group. */
  isMyFriend?: boolean;
  /** A message that was searched for: the chat opens there. */
  message?: JIMMessage;
}

/** The screen of a chat. Opened for somebody else, or at another message, it begins anew. */
export const chatPage = (Chat: ComponentType<ChatParams>) =>
  page({
    look: { pageBackgroundColor: JIMConfig.chatBarBackColor },

    render() {
      const params = this.getParams() as ChatParams;
      return <Chat key={`${params.chatId} ${params.message?._id ?? ''}`} {...params} />;
    },
  });
