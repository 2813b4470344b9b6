import { uriconfig } from '#/framework/core/config';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { untilAnswered } from '#/framework/core/request';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import { downloadTo } from '#/framework/function/files/FileRequestManager';
import { JIMFileHelper, type OutgoingFile } from '#/framework/jim/files/JIMFileHelper';
import { TransferQueue } from '#/framework/jim/files/TransferQueue';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { Command, groupNumber, JIMChatType, JIMMsgStatus, type JIMMessage } from '#/framework/jim/packets';
import { JIMRequest, signed } from '#/framework/jim/requests/JIMRequest';
import { JIMStore } from '#/framework/jim/store/JIMStore';

interface Hooks {
  /** Sends a message whose file the server has. It is stored already. */
  sendMessage(message: JIMMessage): unknown;
  /** What others call the member. */
  getUserXm(): string | undefined;
}

/** Without a network that is about as long as a text waits. */
const attempts = 13;

interface Upload {
  path: string;
  message: JIMMessage;
}

/** Pictures, films and recordings go over HTTP, one at a time each way. The message tells the other side the file's key. */
export class FileTransfers {
  private readonly uploads = new TransferQueue<Upload>((job, signal) => this.upload(job, signal));
  private readonly downloads = new TransferQueue<JIMMessage>((message, signal) => this.download(message, signal));

  constructor(private readonly hooks: Hooks) {
    JIMFileHelper.sendFile = this.sendFile;
  }

  isSending = this.uploads.has;
  isDownloadingMsgId = this.downloads.has;

  private sendFile = async (file: OutgoingFile, chatId: string, chatName?: string) => {
    const { filePath: path, msgId = guid(), msgType, chatType = JIMChatType.PrivateChat } = file;
    if (!path) return;
    const names = { fromName: this.hooks.getUserXm(), ...(chatName && { toName: chatName }) };
    const extras: JIMMessage['extras'] = { ...file.extras, ...names };
    extras.fileName ||= path.slice(path.lastIndexOf('/') + 1);
    extras.fileSize ||= await FileUtils.getFileSize(path);
    const message: JIMMessage = {
      msgId, from: OrgFunc.userId(), to: String(chatId), cmd: Command.message, msgType, chatType,
      createTime: JIMMessageUtils.getCreateTime(), content: file.content || extras.fileName, extras,
      ...(chatType === JIMChatType.PublicChat && { groupId: groupNumber(chatId) }),
    };
    await JIMStore.saveMessage({ ...message, msgStatus: JIMMsgStatus.sending }, false, true);
    this.uploads.add(msgId, { path, message });
  };

  /** Uploads the file of a stored message once more. */
  resendFile = async (message: JIMMessage) => {
    const path = JIMFileHelper.getChatFilePath(message.chatId ?? message.to, message.extras?.fileName);
    if (this.uploads.add(message.msgId, { path, message })) {
      await JIMStore.updateMessageStatus(message.msgId, JIMMsgStatus.sending);
    }
  };

  /** What arrives by itself is stored as downloading already. */
  downloadFile = async (message: JIMMessage, automatic = false) => {
    if (!this.downloads.add(message.msgId, message)) console.warn('file already downloading');
    else if (!automatic) await JIMStore.updateMessageStatus(message.msgId, JIMMsgStatus.downloading);
  };

  /** Nothing goes on. The messages stay as they are, and can be sent or fetched again. */
  clear() {
    this.uploads.clear();
    this.downloads.clear();
  }

  private async upload({ path, message }: Upload, signal: AbortSignal) {
    const { fileMainUrl, upload } = uriconfig.jim!;
    const { msgId, extras } = message;
    const file = { field: 'file', paths: [{ path, name: extras?.fileName }] };
    const request = { url: `${fileMainUrl}${upload}`, method: 'POST', upload: file, signal, ignoreError: true };
    const answer = untilAnswered((options) => JIMRequest.request({ ...request, ...options }), attempts);
    const url = await answer.then(({ data }) => data?.key, () => undefined);
    if (signal.aborted) return;
    // Whoever sees it can send it again at once: the upload has ended by then.
    if (!url) return void JIMStore.updateMessageStatus(msgId, JIMMsgStatus.failed);
    // Whoever has deleted the message meanwhile does not want it sent.
    const isWanted = await JIMStore.updateMessageExtras(msgId, {}, { url });
    if (isWanted && !signal.aborted) this.hooks.sendMessage({ ...message, extras: { ...extras, url } });
  }

  private async download({ msgId, chatId, extras = {} }: JIMMessage, signal: AbortSignal) {
    const { fileMainUrl, download } = uriconfig.jim!;
    const target = JIMFileHelper.getChatFilePath(chatId!, extras.fileName);
    const url = `${fileMainUrl}${download}/${encodeURIComponent(extras.url)}`;
    const isThere = !!extras.url && (await downloadTo(target, signed({ url, signal })).then(() => true, () => false));
    if (!signal.aborted) await JIMStore.updateMessageStatus(msgId, isThere ? JIMMsgStatus.success : JIMMsgStatus.failed);
  }
}
