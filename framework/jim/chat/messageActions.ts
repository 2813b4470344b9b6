/*
 * Builds what a member can do with a message in one chat: open it, look up its sender, copy,
 * forward, delete, resend or download it. A tap looks up the step for the message's type in a
 * table, and runs it if the file is there, or else starts the download. Deleting asks first, then
 * removes the message and its file.
 */
import { isWebAddress } from '#/framework/core/files/attachment';
import { recordIn } from '#/framework/core/values/record';
import type { MessageActions } from '#/framework/jim/cell/actions';
import { showChatPictures } from '#/framework/jim/cell/showChatPictures';
import { hasFile, signOf } from '#/framework/jim/cell/signs';
import { voicePlayer } from '#/framework/jim/cell/voicePlayer';
import { offerCall } from '#/framework/jim/chat/attachments';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { openPerson } from '#/framework/jim/frame/openPerson';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { isFile } from '#/framework/jim/JIMMessageUtils';
import { JIMService } from '#/framework/jim/JIMService';
import { isGroup, JIMMsgType, type ByKind, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { clipboard } from '#/platform/clipboard';
import { files } from '#/platform/files';

type Open = (page: MbComponent, chat: ChatAddress, message: JIMMessage) => unknown;

const {
  TEXT, IMAGE, VOICE, VIDEO, MUSIC, NEWS, LOCATION, DOCUMENT, LOCAL_LINK, SCHEDULE, VIDEOCALL, AUDIOCALL, STATUSUPDATE, WEBPAGE,
} = JIMMsgType;
const call: Open = (_page, chat) => offerCall(chat);

/** The step for a tap on a message. Messages come from others: a file or an address in them may be missing or wrong. */
const opening: ByKind<Open> = {
  [LOCATION]: (page, _chat, { extras }) => {
    const { latitude, longitude, address, name } = extras ?? {};
    page.navigate('JIMLocation', { latitude, longitude, address, name });
  },
  [VOICE]: (_page, _chat, message) => voicePlayer.toggle(message),
  [IMAGE]: async (_page, { chatId }, { extras }) => {
    // The file may have gone from the phone since the message was stored, so the viewer opens only
    // after this check.
    const isThere = await files.exists(JIMFileHelper.getChatFilePath(chatId, extras?.fileName));
    return isThere ? showChatPictures(chatId, extras!.fileName) : refuse('文件不存在');
  },
  [VIDEO]: (page, { chatId }, { extras }) =>
    page.navigate('VideoPlayer', { playSource: { uri: JIMFileHelper.getChatFilePath(chatId, extras?.fileName) } }),
  [WEBPAGE]: (page, _chat, { content }) => {
    // The content is text from the sender. If it holds no web address, the tap does nothing.
    const uri = recordIn(content)?.webpageUrl;
    if (isWebAddress(uri)) page.navigate('WebExplorer', { uri });
  },
  [AUDIOCALL]: call,
  [VIDEOCALL]: call,
  [TEXT]: null, [MUSIC]: null, [NEWS]: null, [DOCUMENT]: null, [LOCAL_LINK]: null, [SCHEDULE]: null, [STATUSUPDATE]: null,
};

/**
 * Talk keeps the result until the chat changes. A new object at each render would make the
 * memoised cells of the list draw again.
 */
export const messageActions = (page: MbComponent, chat: ChatAddress): MessageActions => ({
  open(message) {
    const open = opening[message.msgType];
    // Types with null in the table end here, before a download could start.
    if (!open) return;
    // While signOf answers 'busy', a further tap starts no second download.
    if (hasFile(message)) open(page, chat, message);
    else if (signOf(message) !== 'busy') void JIMService.downloadFile(message);
  },

  person({ outgoing, from: userId, extras }) {
    const isInGroup = isGroup(chat);
    // In a group the chat's name is the group's, so the sender's name comes from the message.
    // Between two people the chat is named after the other one.
    const userName = outgoing ? JIMConfig.userName() : isInGroup ? extras?.fromName : chat.chatName;
    return isInGroup ? openPerson(page, { userId, userName }) : page.navigate('JIMUserInfo', { userId, userName });
  },

  async copy({ content }) {
    await clipboard.set(String(content));
    page.showHUD('复制成功', 'success', 1);
  },

  forward: (message) => page.navigate('JIMForwardUserSelect', { message }),
  delete: (message) => askFirst('是否删除该条消息？', () => remove(chat.chatId, message)),
  resend: (message) => JIMService.resendMessage(message),
  download: (message) => JIMService.downloadFile(message),
});

/** Deletes a message with its file. */
async function remove(chatId: string, message: JIMMessage) {
  // The message goes first: a download that ends after this finds it gone and removes its own
  // file. The other way round, a file arriving between the two steps would stay behind.
  await JIMStore.removeMessage(chatId, message._id!);
  if (isFile(message)) await JIMFileHelper.removeFile(chatId, message.extras?.fileName);
}
