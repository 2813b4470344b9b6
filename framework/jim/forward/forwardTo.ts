import { guid } from '#/framework/core/values/guid';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import type { JIMRecentChat } from '#/framework/jim/store/chats';

/** Where a message goes. */
export type Target = Pick<JIMRecentChat, 'chatId' | 'chatName'> & { chatType?: number };

/** What goes on: a message of some chat, or one that was never sent. */
export type Forwarded = Pick<JIMMessage, 'msgType'> & Partial<JIMMessage>;

/** Where its file lies, if it has one. */
export const fileOf = ({ msgType, chatId, extras }: Forwarded) =>
  JIMMessageUtils.isFileMsgType(msgType) ? JIMFileHelper.getChatFilePath(chatId!, extras?.fileName) : undefined;

/** Sends a copy of the message to a chat, and behind it what the member wants to say about it. */
export async function forwardTo(message: Forwarded, { chatId, chatName, chatType = JIMChatType.PrivateChat }: Target, note?: string) {
  const { msgType, content, extras } = message;
  const to = { to: chatId, chatType, ...(chatType === JIMChatType.PublicChat && { groupId: chatId }) };
  const names = { toName: chatName, fromName: JIMConfig.userName() };
  const filePath = fileOf(message);
  if (filePath) {
    // Each chat has its files to itself, and the server one for each message.
    const { url: _url, ...file } = extras ?? {};
    const copy = { ...file, ...names, filePath, ...(msgType === JIMMsgType.VOICE && { forward: true }) };
    await JIMFileHelper.uploadFile({ msgType, chatType, msgId: guid(), filePath, extras: copy }, chatId, chatName);
  } else {
    JIMService.sendMessage({ ...to, msgType, content, extras: { ...extras, ...names } });
  }
  if (note) JIMService.sendMessage({ ...to, msgType: JIMMsgType.TEXT, content: note, extras: names });
}
