import { t } from '#/framework/core/i18n';
import { PermissionRationaleBox } from '#/framework/function/permission/PermissionRationaleBox';
import { alert, alert2 } from '#/framework/runtime/overlays/Alert5';
import { permissions, type PermissionKind, type PermissionResult } from '#/platform/permissions';

/** Asks for a permission. The answer is undefined when the phone fails to give one. */
export const requestPermission = (kind: PermissionKind): Promise<PermissionResult | undefined> =>
  permissions.request(kind).catch(() => undefined);

/** How the texts are called that say what a permission is for. */
const reasons = { camera: 'Camera', photos: 'Photo', microphone: 'Audio', location: 'Location' };

/** Tells what the permission is for while the phone asks, unless it is granted already. */
export async function explainAndRequest(kind: keyof typeof reasons) {
  const known = await permissions.check(kind).catch(() => undefined);
  if (isGranted(known)) return known;
  const reason = reasons[kind];
  PermissionRationaleBox.show(t(`Permission_rationaleTitle${reason}`), t(`Permission_rationaleMessage${reason}`));
  const result = await requestPermission(kind);
  PermissionRationaleBox.hide();
  return result;
}

/** Whether access is granted. For pictures, access to some of them is enough. */
export const isGranted = (result?: PermissionResult) => result?.status === 4 || result?.status === 5;

/** Says why the work cannot begin, and shows the way to the phone's settings where they can change it. */
export function explainRefusal(result: PermissionResult | undefined, refused: string, failed: string) {
  const title = t('common_hint');
  const toSettings = { text: t('common_setting'), onPress: () => void permissions.openSettings() };
  if (!result?.status) alert(title, failed);
  else if (result.status === 3) alert2(title, refused, [{ text: t('common_cancel') }, toSettings]);
}
