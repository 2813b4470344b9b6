import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { isFile } from '#/framework/jim/JIMMessageUtils';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgType, type ChatAddress, type NewMessage } from '#/framework/jim/packets';

/** What is passed on: a message of the chat `chatId`, or one that was never sent. */
export type Forwarded = NewMessage & { chatId?: string };

/** Where the file of the message lies, if it has one. */
export const fileOf = (message: Forwarded) =>
  isFile(message) ? JIMFileHelper.getChatFilePath(message.chatId!, message.extras?.fileName) : undefined;

/** Sends a copy of the message to a chat, followed by the member's `note`. Answers whether all is stored. */
export async function forwardTo(message: Forwarded, chat: ChatAddress, note?: string) {
  const { msgType, content, extras } = message;
  const filePath = fileOf(message);
  // The copy gets a file of its own, on the phone and at the server, so it does not keep the `url` of the old one.
  const { url: _url, ...file } = extras ?? {};
  const copy = filePath ? { ...file, filePath, ...(msgType === JIMMsgType.VOICE && { forward: true }) } : extras;
  const isStored = await JIMService.sendMessage({ msgType, content: filePath ? undefined : content, extras: copy }, chat);
  return isStored && (!note || JIMService.sendMessage({ msgType: JIMMsgType.TEXT, content: note }, chat));
}
