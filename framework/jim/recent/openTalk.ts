/*
 * Decides from chatType which chat screen to open, and hands it the chat's address with an
 * optional message to start at.
 */
import { JIMChatType, type JIMMessage } from '#/framework/jim/packets';
import type { JIMRecentChat } from '#/framework/jim/store/chats';
import { navigate } from '#/framework/runtime/navigation/navigation';

export type Talk = Pick<JIMRecentChat, 'chatId' | 'chatName' | 'chatType'>;

/**
 * Whatever is not a private chat counts as a group, including a chat whose type is undefined.
 */
export const isGroup = ({ chatType }: Pick<Talk, 'chatType'>) => chatType !== JIMChatType.PrivateChat;

/** Opens a chat of the list, at one of its messages if need be. */
export const openTalk = ({ chatId, chatName, chatType }: Talk, message?: JIMMessage) =>
  navigate(isGroup({ chatType }) ? 'JIMGroupChat' : 'JIMChat', { chatId, chatName, isMyFriend: true, message });

export const talkTo = (chatId: string, chatName = '') => openTalk({ chatId, chatName, chatType: JIMChatType.PrivateChat });
