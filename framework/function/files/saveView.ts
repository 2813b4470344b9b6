import { t } from '#/framework/core/i18n';
import { explainRefusal, isGranted, requestPermission } from '#/framework/function/permission/permission';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { pictures } from '#/platform/pictures';
import { captureView, type ViewShotOptions } from '#/platform/viewShot';

interface SaveOptions extends ViewShotOptions {
  /** What the member reads when it is saved. */
  done?: string;
}

type View = Parameters<typeof captureView>[0];

/** Saves a view as a picture in the phone's album, and tells how it went. Pictures within it are `captured`. */
export async function saveView(view: View, { done = t('File_saveSuccess'), ...options }: SaveOptions = {}) {
  const permission = await requestPermission('photosAddOnly');
  if (!isGranted(permission)) {
    const [refused, failed] = ['hintNoPermission', 'requestPermissionException'].map((key) => t(`Media_photo_library_${key}`));
    return explainRefusal(permission, refused!, failed!);
  }
  try {
    await pictures.saveToAlbum(await captureView(view, options));
    MessageManager.show(done, 'success');
  } catch {
    refuse(t('File_writeFailed'));
  }
}
