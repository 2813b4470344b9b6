/*
 * Runs the phone's keyboard.dismiss against a replaced Keyboard that is always visible, on fake
 * timers, so the measured wait is exact.
 */
import { expect, test, vi } from 'vitest';

const listeners = vi.hoisted(() => new Set<() => void>());
vi.mock('react-native', () => ({
  Keyboard: {
    isVisible: () => true,
    dismiss() {},
    addListener(_name: string, listener: () => void) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  },
}));

test('waits for the keyboard to go, but not for ever', async () => {
  const { keyboard } = await vi.importActual<typeof import('./keyboard')>('./keyboard.ts?phone');
  vi.useFakeTimers();
  const waited = async () => {
    const start = Date.now();
    const end = keyboard.dismiss().then(() => Date.now());
    await vi.advanceTimersByTimeAsync(1000);
    return (await end) - start;
  };
  // Nothing reports the hiding here, so the 500 ms timer ends the wait.
  expect(await waited()).toBe(500);
  setTimeout(() => listeners.forEach((tell) => tell()), 200);
  expect(await waited()).toBe(200);
  // Both endings, by timer and by event, must have removed their listener.
  expect(listeners.size).toBe(0);
  vi.useRealTimers();
});
