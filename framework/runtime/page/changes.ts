import { deviceEvents } from '#/framework/core/emitter';
import type { Subject } from '#/framework/data/DataSetConfig';

export const changeEvent = 'changed';

/** These have changed. Every open page that shows them loads them anew: whoever changes them names no page. */
export const changed = (...subjects: Subject[]) => deviceEvents.emit(changeEvent, subjects);
