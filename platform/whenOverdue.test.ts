/*
 * Checks with fake timers that a deadline starts anew when the clock has run ahead of the timers,
 * as it does for an app in the background. Setting the system time moves the clock without firing
 * a timer, and advancing moves both.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { http } from '#/framework/core/http';
import { watchDownload } from './fileTransfer';
import { whenOverdue } from './whenOverdue';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('gives what was held up in the background its whole time anew, and can still be called off', () => {
  const [step, other] = [vi.fn(), vi.fn()];
  whenOverdue(5000, step);
  const callOff = whenOverdue(5000, other);
  // The clock went on, and the phone's timers stood still.
  vi.setSystemTime(Date.now() + 600_000);
  // Both timers fire after 5,000 ms, 600 seconds past their due time, and wait again until 10,000.
  vi.advanceTimersByTime(9999);
  expect(step).not.toHaveBeenCalled();
  callOff();
  vi.advanceTimersByTime(60_000);
  expect([step.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
});

function request() {
  // The promise never settles, so only the abort signal can show that the request was given up.
  const fetch = vi.fn((_url: string, _options: { signal: AbortSignal }) => new Promise(() => {}));
  vi.stubGlobal('fetch', fetch);
  void http({ url: 'https://mall.example' });
  return fetch.mock.calls[0][1].signal;
}

it.each([
  ['request', request],
  ['download', () => watchDownload({ timeout: 60_000 }).signal],
])('does not give up a %s as soon as the app is back', (_, begin) => {
  const signal = begin();
  vi.setSystemTime(Date.now() + 600_000);
  vi.advanceTimersByTime(60_000);
  expect(signal.aborted).toBe(false);
  vi.advanceTimersByTime(60_000);
  expect(signal.aborted).toBe(true);
});
