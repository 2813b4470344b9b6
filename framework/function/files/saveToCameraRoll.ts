import { t } from '#/framework/core/i18n';
import { explainRefusal, isGranted, requestPermission } from '#/framework/function/permission/permission';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { pictures } from '#/platform/pictures';

/** Saves a picture or video to the phone's album. Without a callback the user is told how it went. */
export async function saveToCameraRoll(uri: string, _type?: 'photo' | 'video', callback?: (saved: boolean) => void) {
  for (const kind of ['photos', 'photosAddOnly'] as const) {
    const result = await requestPermission(kind);
    if (isGranted(result)) continue;
    if (callback) callback(false);
    else explainRefusal(result, '相册使用权限未开启，请打开设置开启权限！', '请求相册权限异常！');
    return;
  }
  const saved = await pictures.saveToAlbum(uri).then(
    () => true,
    () => false,
  );
  if (callback) callback(saved);
  else alert(t('common_hint'), saved ? '已成功保存到相册！' : '保存到相册失败！');
}
