import { uriconfig } from '#/framework/core/config';
import { untilAnswered } from '#/framework/core/request';
import { downloadTo } from '#/framework/function/files/FileRequestManager';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { TransferQueue } from '#/framework/jim/files/TransferQueue';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMMsgStatus, type JIMMessage } from '#/framework/jim/packets';
import { JIMRequest, signed } from '#/framework/jim/requests/JIMRequest';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { files } from '#/platform/files';

/** How often an upload is tried while no answer comes. That takes long enough for a dead line to be noticed. */
const attempts = 16;
/** How often an upload is tried when the server answers with errors. It is given up early, since other files wait. */
const refusals = 4;
/** How long a file that did not come is asked for again, in milliseconds. */
const longest = 24 * 3600_000;

/** Pictures, films and recordings go over HTTP, one at a time each way. The message tells the other side the file's key. */
export class FileTransfers {
  private readonly uploads = new TransferQueue<JIMMessage>((message, signal) => this.upload(message, signal));
  private readonly downloads = new TransferQueue<JIMMessage>((message, signal) => this.download(message, signal));

  constructor(
    /** Sends a message whose file the server has. */
    private readonly goOut: (message: JIMMessage) => unknown,
    private readonly hasLine: () => boolean,
  ) {}

  isDownloadingMsgId = this.downloads.has;

  /** Uploads the file of a stored message, which then goes out. */
  uploadFile = (message: JIMMessage) => void this.uploads.add(message.msgId, message);

  /** Fetches the file of a received message. An `automatic` one is stored as downloading already. */
  downloadFile = async (message: JIMMessage, automatic = false) => {
    if (!this.downloads.add(message.msgId, message)) console.warn('file already downloading');
    else if (!automatic) await JIMStore.updateMessageStatus(message.msgId, JIMMsgStatus.downloading);
  };

  /** Runs after each login. Fetches the files that were on their way, or did not come over the last line. */
  fetchMissing = async () => {
    const { downloading, failed } = JIMMsgStatus;
    const recent = { $gt: JIMMessageUtils.getCreateTime() - longest };
    const missing = { $or: [{ msgStatus: downloading }, { msgStatus: failed, outgoing: false, createTime: recent }] };
    for (const message of await JIMStore.fetchAll(missing)) {
      if (!this.isDownloadingMsgId(message.msgId)) void this.downloadFile(message);
    }
  };

  /** Ends all transfers. Their messages stay as they are, and go on after the next login. */
  clear() {
    this.uploads.clear();
    this.downloads.clear();
  }

  private async upload(message: JIMMessage, signal: AbortSignal) {
    const { fileMainUrl, upload } = uriconfig.jim!;
    const { msgId, to, extras } = message;
    const path = JIMFileHelper.getChatFilePath(to, extras?.fileName);
    const file = { field: 'file', paths: [{ path, name: extras?.fileName }] };
    const request = { url: `${fileMainUrl}${upload}`, method: 'POST', upload: file, signal, ignoreError: true };
    let refused = 0;
    const ask = async (options: object) => {
      if (!(await files.exists(path))) throw new Error('The file is gone');
      return JIMRequest.request({ ...request, ...options }).catch((error) => {
        if (error.status) refused += 1;
        throw refused < refusals ? error : new Error('The server does not take the file');
      });
    };
    const reply = await untilAnswered(ask, attempts).catch((error) => error);
    const url = reply.data?.key;
    if (signal.aborted) return;
    if (!url) {
      // Without a line the file waits for the next one, as texts do.
      if (reply.isLost && !this.hasLine()) return;
      // This is not awaited: the upload has to be over when the member sees the failure, and sends the file again.
      return void JIMStore.updateMessageStatus(msgId, JIMMsgStatus.failed);
    }
    // A message that was deleted meanwhile is not sent.
    const isWanted = await JIMStore.updateMessageExtras(msgId, {}, { url });
    if (isWanted && !signal.aborted) this.goOut({ ...message, extras: { ...extras, url } });
  }

  private async download({ msgId, chatId, extras = {} }: JIMMessage, signal: AbortSignal) {
    const { fileMainUrl, download } = uriconfig.jim!;
    const target = JIMFileHelper.getChatFilePath(chatId!, extras.fileName);
    const url = `${fileMainUrl}${download}/${encodeURIComponent(extras.url)}`;
    const isThere = !!extras.url && (await downloadTo(target, signed({ url, signal })).then(() => true, () => false));
    if (signal.aborted) return;
    const message = await JIMStore.updateMessageStatus(msgId, isThere ? JIMMsgStatus.success : JIMMsgStatus.failed);
    // The message was deleted meanwhile, and its file must not stay.
    if (!message && isThere) await JIMFileHelper.removeFile(chatId!, extras.fileName);
  }
}
