import { t } from '#/framework/core/i18n';
import { explainAndRequest, explainRefusal, isGranted } from '#/framework/function/permission/permission';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';
import { files } from '#/platform/files';
import { pictures, type PickAnswer, type PickedItem, type PickOptions } from '#/platform/pictures';

/** When the user gives up, `errorCode` is "cancel". */
export type PickResult =
  { success: true; result: PickedItem[] } | { success: false; errorCode: string; errorMessage?: string };

type Callback = (result: PickResult) => void;

const usual: PickOptions = {
  mediaType: 'photo',
  durationLimit: 120,
  videoQuality: 'low',
  quality: 1,
  maxWidth: 800,
  maxHeight: 800,
};

export type PictureSource = 'camera' | 'library';

/** Asks for the permission, and tells a user who refuses what to do about it. `subject` says which text he reads. */
export async function isPermitted(source: PictureSource, subject: 'video' | 'photo_library' = 'video') {
  const result = await explainAndRequest(source === 'camera' ? 'camera' : 'photos');
  if (isGranted(result)) return true;
  explainRefusal(result, t(`Media_${subject}_hintNoPermission`), t(`Media_${subject}_requestPermissionException`));
  return false;
}

/** Pictures and videos from the camera or the photo library, once the user permits it. */
export const ImageVideoPicker = {
  sharedInstance() {
    return ImageVideoPicker;
  },

  async launchCamera(options: PickOptions = {}, callback?: Callback) {
    if (!(await isPermitted('camera'))) return;
    await ImageVideoPicker.handleCameraImageLibraryResult(await pictures.take({ ...usual, ...options }), callback);
  },

  async launchImageLibrary(options: PickOptions = {}, callback?: Callback, subject?: 'photo_library') {
    if (!(await isPermitted('library', subject))) return;
    const answer = await pictures.choose({ ...usual, ...options, selectionLimit: 0 });
    await ImageVideoPicker.handleCameraImageLibraryResult(answer, callback);
  },

  async handleCameraImageLibraryResult(answer: PickAnswer, callback?: Callback) {
    if ('didCancel' in answer) return callback?.({ success: false, errorCode: 'cancel' });
    const kept = 'assets' in answer ? await keepVideos(answer.assets) : answer;
    if (!('errorCode' in kept)) return callback?.({ success: true, result: kept });
    const { errorCode, errorMessage } = kept;
    callback?.({ success: false, errorCode, errorMessage });
    alert(t('common_hint'), `Code: ${errorCode}, Message: ${errorMessage}`);
  },
};

/** Android lends a video for a while only: the app works on a copy. */
async function keepVideos(items: PickedItem[]) {
  if (device.OS !== 'android') return items;
  const started = Date.now();
  const kept: PickedItem[] = [];
  try {
    for (const item of items) {
      if (!item.type.includes('video')) {
        kept.push(item);
        continue;
      }
      const fileName = `picked_${started + kept.length}.mp4`;
      const path = `${files.cachePath}/${fileName}`;
      await files.copy(item.uri, path);
      kept.push({ ...item, uri: `file://${path}`, fileName });
    }
    return kept;
  } catch (error: any) {
    return { errorCode: 'copy', errorMessage: error.message as string };
  }
}
