/*
 * Measures on a fake clock when `dismissKeyboard` settles, with the platform's `dismiss` replaced
 * by a promise of chosen timing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KeyboardHelper } from '#/framework/components/input/KeyboardHelper';
import { keyboard } from '#/platform/keyboard';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function settledAfter(hiding: Promise<void>, milliseconds: number) {
  vi.spyOn(keyboard, 'dismiss').mockReturnValue(hiding);
  const settled = vi.fn();
  void KeyboardHelper.dismissKeyboard().then(settled);
  // The async form also lets promise callbacks run, without which `settled` could not have been
  // called yet.
  await vi.advanceTimersByTimeAsync(milliseconds);
  return settled.mock.calls.length === 1;
}

test('waits for the keyboard to go, but not for ever', async () => {
  // A function, so that each check starts its own 200 milliseconds.
  const hiding = () => new Promise<void>((resolve) => setTimeout(resolve, 200));
  expect(await settledAfter(hiding(), 199)).toBe(false);
  expect(await settledAfter(hiding(), 200)).toBe(true);
  expect(await settledAfter(new Promise(() => {}), 499)).toBe(false);
  expect(await settledAfter(new Promise(() => {}), 500)).toBe(true);
});
