import { deviceEvents } from '#/framework/core/emitter';
import { md5 } from '#/framework/core/values/md5';
import { answer, answerOf, collection, inOneStep, insertNow, setNow } from '#/framework/jim/store/collections';
import type { StoredDocument } from '#/platform/documents';

export interface JIMPhotoRecord {
  /** The member's id. */
  _id: string;
  /** The picture as it came: an attachment, or a bare path. */
  photo: string;
  name: string;
  path: string;
  pathMD5: string;
}

function readPhoto(photo: string) {
  if (!photo) return { photo, name: '', path: '', pathMD5: '' };
  const [name, , path = ''] = photo.includes(';') ? photo.split(';') : ['未知', '', photo];
  return { photo, name, path, pathMD5: md5(path) };
}

/** The faces of those whom the member has met in chats. */
export const photos = {
  async savePhoto(userId: string, photo?: string | null) {
    const store = collection('photos');
    if (!store) return;
    const record = readPhoto(photo || '');
    await inOneStep(store, { _id: userId }, async (known) => {
      // The picture comes with each message, and is mostly the same.
      if (known ? known.pathMD5 === record.pathMD5 : !photo) return;
      await (known ? setNow(store, userId, record) : insertNow(store, { _id: userId, ...record }));
      deviceEvents.emit('JIMPhotoChanged', userId);
    }).catch(console.warn);
  },

  getPhotoModel(userId: string, callback?: (photo?: JIMPhotoRecord) => void) {
    const find = async () => {
      const store = collection('photos');
      if (!store) return undefined;
      const [photo] = await answerOf<StoredDocument[]>((done) => store.find({ _id: userId }, done)).catch(() => []);
      return photo as JIMPhotoRecord | undefined;
    };
    return answer(find(), callback);
  },
};
