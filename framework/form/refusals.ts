import type { Collection } from '#/framework/data/Collection';
import { validateError, type ValidateError } from '#/framework/data/validation';

/** Ends a save that is waiting for a field, and says why: to the page, and beside the field. */
export function stopSave(store: Collection, reason: string, place: Pick<ValidateError, 'validate' | 'index'>): never {
  const failure = validateError(store, { ...place, result: reason });
  store.emit('validateerror', store, failure);
  throw failure;
}

/** How long a press takes at most, in milliseconds. */
const pressTime = 1000;

let endLast = () => {};

/** Lets the next save go on. A member who has come to another field has read why the last value was refused. */
export const forgive = () => endLast();

/** Stops a save that is pressed just as a value is refused: it would keep the former value, and nobody would notice. */
export function stopForAMoment({ waitsFor }: Collection, stop: () => Promise<never>) {
  forgive();
  waitsFor.push(stop);
  const reading = setTimeout(forgive, pressTime);
  endLast = () => {
    endLast = () => {};
    clearTimeout(reading);
    waitsFor.splice(waitsFor.indexOf(stop), 1);
  };
}
