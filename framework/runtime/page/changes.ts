import { deviceEvents } from '#/framework/core/emitter';
import type { Subject } from '#/framework/data/DataSetConfig';

export const changeEvent = 'changed';

/**
 * These have changed. Every open page that shows them loads them anew: whoever changes them names no page. Settles when
 * they have come.
 */
export async function changed(...subjects: Subject[]) {
  const loads: Promise<unknown>[] = [];
  deviceEvents.emit(changeEvent, subjects, loads);
  await Promise.allSettled(loads);
}
