import type * as phone from './permissions';
import { standIn } from './standIns';

const granted = (): phone.PermissionResult => ({ status: 4 });

/** The browser asks on its own when a page first uses a camera or a position. To the app all is granted. */
export const permissions: typeof phone.permissions = {
  request: (kind) => standIn('permissions.request', [kind], granted),
  check: (kind) => standIn('permissions.check', [kind], granted),
  openSettings: () => standIn('permissions.openSettings', [], () => {}),
};
