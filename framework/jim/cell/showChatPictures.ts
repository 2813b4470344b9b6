/*
 * Collects the picture files in a chat's folder, sorts them by their time of change and hands them
 * to the image viewer, where a menu offers to save the one shown. The folder alone decides what
 * appears; the stored messages are not asked.
 */
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { saveToCameraRoll } from '#/framework/function/files/saveToCameraRoll';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { files } from '#/platform/files';

const isPicture = (name: string) => /\.(jpe?g|png|gif|bmp|webp|hei[cf])$/i.test(name);

/** Shows all pictures of a chat that are on this phone, in the order in which they came. The given one is open first. */
export async function showChatPictures(chatId: string, fileName: string) {
  const pathOf = (name: string) => JIMFileHelper.getChatFilePath(chatId, name);
  // A folder that can't be listed counts as empty, and then no viewer opens. A failing `stat`
  // below is not caught and rejects the whole call.
  const names = await files.list(JIMFileHelper.getChatFolder(chatId)).catch(() => []);
  const found = await Promise.all(
    names.filter(isPicture).map(async (name) => ({ name, time: (await files.stat(pathOf(name))).lastModified })),
  );
  const pictures = found.sort((a, b) => a.time - b.time).map(({ name }) => name);
  if (!pictures.length) return;
  SiblingModal.showImageViewer(
    pictures.map((name) => ({ url: files.url(pathOf(name)) })),
    Math.max(pictures.indexOf(fileName), 0),
    undefined,
    (index) => ActionSheet.alert(null, null, [{ text: '保存到相册', onPress: () => saveToCameraRoll(pathOf(pictures[index]!)) }]),
  );
}
