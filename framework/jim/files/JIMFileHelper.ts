import { OrgFunc } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { plainPath } from '#/platform/fileTransfer';
import { files } from '#/platform/files';
import { inOrder } from '#/platform/inOrder';

/** A file that is to be sent: `extras` says where it lies. */
export type OutgoingFile = Partial<JIMMessage> & { msgType: number; filePath?: string };

const endings: Record<number, string> = {
  [JIMMsgType.IMAGE]: 'jpg',
  [JIMMsgType.VOICE]: 'mp4',
  [JIMMsgType.VIDEO]: 'mp4',
  [JIMMsgType.MUSIC]: 'mp3',
};

/** One folder or file. Ids and names come from others, too: they lead nowhere else. */
const oneName = (name: unknown) => String(name).replace(/[/\\]/g, '_').replace(/^\.+$/, '_');

/** "photo.png" becomes "photo(1).png", and that "photo(2).png". */
function nextName(name: string) {
  const dot = name.includes('.') ? name.lastIndexOf('.') : name.length;
  const [, start, number] = /^(.*)\((\d{1,2})\)$/s.exec(name.slice(0, dot)) ?? [null, name.slice(0, dot), 0];
  return `${start}(${Number(number) + 1})${name.slice(dot)}`;
}

const oneByOne = inOrder();

/** Where the files of the chats lie: a folder for the member, in it one for each chat. */
export const JIMFileHelper = {
  /** Puts a prepared file on its way. The chat's service fills it in. */
  sendFile: async (_message: OutgoingFile, _chatId: string, _chatName?: string): Promise<void> => {},

  getDestPath: (withScheme = false) => `${withScheme ? 'file://' : ''}${files.documentPath}/${oneName(OrgFunc.userId())}`,

  getChatFolder: (chatId: string | number) => `${JIMFileHelper.getDestPath()}/${oneName(chatId)}`,

  getChatFilePath: (chatId: string | number, name: string) => `${JIMFileHelper.getChatFolder(chatId)}/${oneName(name)}`,

  /** What a received file is called here. Its key makes it the only one of that name. */
  getReceivedName: (msgType: number, key: string) => `${md5(key)}.${endings[msgType] ?? 'bin'}`,

  /** A name that no file of the folder has. */
  async resetFileName(name: string, folder: string): Promise<string> {
    const next = nextName(name);
    return (await files.exists(`${folder}/${next}`)) ? JIMFileHelper.resetFileName(next, folder) : next;
  },

  /** Copies the file into the chat's folder and sends it. Several go out in the order in which they were picked. */
  uploadFile(message: OutgoingFile, chatId: string, chatName?: string) {
    const member = OrgFunc.userId();
    const isThere = () => OrgFunc.userId() === member;
    return oneByOne(async () => {
      if (!isThere()) return;
      const prepared = await prepare(message, chatId).catch((error) => console.warn('send file copy failed', error));
      if (prepared && isThere()) await JIMFileHelper.sendFile(prepared, chatId, chatName);
    });
  },

  async removeFile(chatId: string | number, name: string) {
    const path = JIMFileHelper.getChatFilePath(chatId, name);
    if (await files.exists(path)) await files.remove(path);
  },

  async removeAllFileWithChatId(chatId: string | number) {
    const folder = JIMFileHelper.getChatFolder(chatId);
    if (!(await files.exists(folder))) return;
    for (const name of await files.list(folder)) await files.remove(`${folder}/${name}`);
  },
};

async function prepare(message: OutgoingFile, chatId: string): Promise<OutgoingFile> {
  const extras = { ...message.extras };
  const source = plainPath(extras.filePath || extras.uri);
  let path = JIMFileHelper.getChatFilePath(chatId, (extras.fileName ||= source.slice(source.lastIndexOf('/') + 1)));
  // The recorder writes into the chat's folder by itself.
  const isInPlace = message.msgType === JIMMsgType.VOICE && !extras.forward && source === path;
  if (!isInPlace) {
    if (await files.exists(path)) {
      extras.fileName = await JIMFileHelper.resetFileName(oneName(extras.fileName), path.slice(0, path.lastIndexOf('/')));
      path = JIMFileHelper.getChatFilePath(chatId, extras.fileName);
    }
    await files.copy(source, path);
  }
  return { ...message, extras, filePath: path };
}
