import { isGroup, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { navigate } from '#/framework/runtime/navigation/navigation';

/** Opens the talk with a friend or a group, at one of its messages if need be. */
export const openTalk = ({ chatId, chatName, chatType }: ChatAddress, message?: JIMMessage) =>
  navigate(isGroup({ chatType }) ? 'JIMGroupChat' : 'JIMChat', { chatId, chatName, isMyFriend: true, message });

export const talkTo = (chatId: string, chatName = '') => openTalk({ chatId, chatName });
