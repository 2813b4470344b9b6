/*
 * Runs the step in a timer task, after the present code has finished.
 */
import type * as phone from './nextTurn';

export const nextTurn: typeof phone.nextTurn = (step) => void setTimeout(step);
