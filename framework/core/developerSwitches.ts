import { RequestLog } from '#/framework/core/RequestLog';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { storage } from '#/platform/storage';

export const NetlogKey = 'netlog';
export const DebuglineKey = 'debug_line';

/** What the developers' switches change. Each is stored under its key, as "true" or "false". */
const effects = {
  [DebuglineKey]: (isOn: boolean) => void (PublicUtils.show_debug_line = isOn),
  [NetlogKey]: (isOn: boolean) => void (RequestLog.shouldCacheNetlog = isOn),
};

export type DeveloperSwitch = keyof typeof effects;

export async function readSwitches() {
  for (const [key, change] of Object.entries(effects)) change((await storage.get(key)) === 'true');
}

/** Turns a switch, and keeps it so for the next start. */
export function turnSwitch(key: DeveloperSwitch, isOn: boolean) {
  effects[key](isOn);
  return storage.set(key, String(isOn));
}
