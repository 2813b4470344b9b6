/*
 * Checks on fake timers that a held-up wait starts again and can still be called off.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { whenOverdue } from '#/framework/core/whenOverdue';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('gives what was held up in the background its whole time anew, and can still be called off', () => {
  const [step, other] = [vi.fn(), vi.fn()];
  whenOverdue(5000, step);
  const callOff = whenOverdue(5000, other);
  // The clock went on, and the phone's timers stood still.
  vi.setSystemTime(Date.now() + 600_000);
  // The timers fire at 5000, find the clock far past due and wait 5000 more, so the step comes at
  // 10000.
  vi.advanceTimersByTime(9999);
  expect(step).not.toHaveBeenCalled();
  callOff();
  vi.advanceTimersByTime(60_000);
  expect([step.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
});
