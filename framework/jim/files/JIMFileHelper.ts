import { FileUtils } from '#/framework/core/files/FileUtils';
import { OrgFunc } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { fileKinds, ofKinds } from '#/framework/jim/kinds';
import { JIMMsgType, type NewMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { files } from '#/platform/files';
import { plainPath } from '#/platform/fileTransfer';
import { inOrder } from '#/platform/inOrder';

/** The name of one folder or file. Ids and names can come from others: a path in them must not lead elsewhere. */
const oneName = (name: unknown) => String(name).replace(/[/\\]/g, '_').replace(/^\.+$/, '_');

/** "photo.png" becomes "photo(1).png", and that "photo(2).png". */
function nextName(name: string) {
  const dot = name.includes('.') ? name.lastIndexOf('.') : name.length;
  const [, start, number] = /^(.*)\((\d{1,2})\)$/s.exec(name.slice(0, dot)) ?? [null, name.slice(0, dot), 0];
  return `${start}(${Number(number) + 1})${name.slice(dot)}`;
}

const oneByOne = inOrder();

const withFile = ofKinds(fileKinds);

/** Where the files of the chats lie: a folder for the member, in it one for each chat. */
export const JIMFileHelper = {
  getDestPath: (withScheme = false) => `${withScheme ? 'file://' : ''}${files.documentPath}/${oneName(OrgFunc.userId())}`,

  getChatFolder: (chatId: string | number) => `${JIMFileHelper.getDestPath()}/${oneName(chatId)}`,

  getChatFilePath: (chatId: string | number, name: string) => `${JIMFileHelper.getChatFolder(chatId)}/${oneName(name)}`,

  /** The name of a received file on this phone. It comes from the file's key at the server, so no two files share one. */
  getReceivedName: (msgType: number, key: string) => `${md5(key)}.${fileKinds[msgType]?.ending ?? 'bin'}`,

  /** A name that no file of the folder has. */
  async resetFileName(name: string, folder: string): Promise<string> {
    const next = nextName(name);
    return (await files.exists(`${folder}/${next}`)) ? JIMFileHelper.resetFileName(next, folder) : next;
  },

  /**
   * Copies the file of a new message into the chat's folder. Answers the message as it is to go out, or nothing when the
   * member has signed out or emptied the chat meanwhile. Fails when there is no room for the file.
   */
  takeFile(message: NewMessage, chatId: string) {
    const member = OrgFunc.userId();
    const isThere = () => OrgFunc.userId() === member;
    const isKept = JIMStore.stillKept(chatId);
    return oneByOne(async () => {
      if (!isThere() || !isKept()) return undefined;
      const taken = await take(message, chatId);
      if (!isThere()) return undefined;
      if (isKept()) return taken;
      await JIMFileHelper.removeFile(chatId, taken.extras!.fileName);
    });
  },

  /** Removes a file, unless a message still shows it: what somebody sends twice is there once. */
  async removeFile(chatId: string | number, name: string) {
    const path = JIMFileHelper.getChatFilePath(chatId, name);
    const shown = await JIMStore.fetchAll({ chatId: String(chatId), ...withFile });
    if (!shown.some(({ extras }) => JIMFileHelper.getChatFilePath(chatId, extras?.fileName) === path)) await remove(path);
  },

  async removeAllFileWithChatId(chatId: string | number) {
    const folder = JIMFileHelper.getChatFolder(chatId);
    if (!(await files.exists(folder))) return;
    // A film that is still being copied is removed by `takeFile`.
    for (const name of await files.list(folder)) await remove(`${folder}/${name}`);
  },
};

async function remove(path: string) {
  if (await files.exists(path)) await files.remove(path);
}

async function take(message: NewMessage, chatId: string): Promise<NewMessage> {
  // The original's path is not sent along: it may name another chat.
  const { filePath, uri, forward, ...extras } = message.extras ?? {};
  const source = plainPath(filePath || uri);
  let path = JIMFileHelper.getChatFilePath(chatId, (extras.fileName ||= source.slice(source.lastIndexOf('/') + 1)));
  // A recording is in the chat's folder already: the recorder writes it there.
  const isInPlace = message.msgType === JIMMsgType.VOICE && !forward && source === path;
  if (!isInPlace) {
    if (await files.exists(path)) {
      extras.fileName = await JIMFileHelper.resetFileName(oneName(extras.fileName), path.slice(0, path.lastIndexOf('/')));
      path = JIMFileHelper.getChatFilePath(chatId, extras.fileName);
    }
    await files.copy(source, path).catch(async (reason) => {
      // A copy that was cut short only takes up room, of which there is too little.
      await remove(path);
      throw reason;
    });
  }
  extras.fileSize ||= await FileUtils.getFileSize(path);
  return { ...message, content: message.content || extras.fileName, extras };
}
