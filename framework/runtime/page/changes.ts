import { deviceEvents } from '#/framework/core/emitter';
import type { Subject } from '#/framework/data/DataSetConfig';

export const changeEvent = 'changed';

declare module '#/framework/core/emitter' {
  interface Events {
    /** What has changed. Pages that load it anew add their promises to `loads`. */
    [changeEvent]: [subjects: Subject[], loads: Promise<unknown>[]];
  }
}

/**
 * Says that these have changed. Every open page that shows them loads them anew, and nobody has to name it. Settles when
 * they have come.
 */
export async function changed(...subjects: Subject[]) {
  const loads: Promise<unknown>[] = [];
  deviceEvents.emit(changeEvent, subjects, loads);
  await Promise.allSettled(loads);
}
