import type * as phone from './permissions';
import { standIn } from './standIns';

const status = (isGranted: boolean): phone.PermissionResult => ({ status: isGranted ? 4 : 3 });

/** Whether the microphone was allowed in this run: some browsers forget that answer at once. */
let mayListen = false;

/** The microphone is asked for ahead: a user who holds a button down to speak can answer no question. */
const microphone = {
  async check() {
    const name = 'microphone' as PermissionName;
    const known = await navigator.permissions?.query({ name }).catch(() => undefined);
    return status(mayListen || known?.state === 'granted');
  },
  async request() {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => undefined);
    stream?.getTracks().forEach((track) => track.stop());
    return status((mayListen = !!stream));
  },
};

/** The browser asks on its own when a page first uses a camera or a position. To the app all of that is granted. */
const answer = (kind: phone.PermissionKind, step: keyof typeof microphone) =>
  kind === 'microphone' ? microphone[step]() : status(true);

export const permissions: typeof phone.permissions = {
  request: (kind) => standIn('permissions.request', [kind], () => answer(kind, 'request')),
  check: (kind) => standIn('permissions.check', [kind], () => answer(kind, 'check')),
  openSettings: () => standIn('permissions.openSettings', [], () => {}),
  openBatterySettings: () => standIn('permissions.openBatterySettings', [], () => {}),
};
