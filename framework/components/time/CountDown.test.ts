/*
 * Checks what `CountDown` reports, and when, on a clock that moves only when a test moves it.
 * `advanceTimersByTime` runs the ticks on its way, while `setSystemTime` shifts the time without
 * them, as sleep does.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CountDown } from '#/framework/components/time/CountDown';

beforeEach(() => void vi.useFakeTimers());

test('counts to 0 and ends there', () => {
  const heard: number[] = [];
  new CountDown((seconds) => heard.push(seconds)).start(3);
  vi.advanceTimersByTime(10_000);
  expect(heard).toEqual([2, 1, 0]);
});

test('a phone that slept is not late', () => {
  const heard: number[] = [];
  new CountDown((seconds) => heard.push(seconds)).start(100);
  // 59 seconds pass without a tick and one more with it, so the first report is 100 - 60 = 40.
  // After the next leap the count is over: one 0, then silence.
  vi.setSystemTime(Date.now() + 59_000);
  vi.advanceTimersByTime(1000);
  vi.setSystemTime(Date.now() + 3600_000);
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual([40, 0]);
});

test('a new start ends the former count, even one from 0', () => {
  const heard: number[] = [];
  const countDown = new CountDown((seconds) => heard.push(seconds));
  countDown.start(10);
  countDown.start(2);
  vi.advanceTimersByTime(1000);
  countDown.start(0);
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual([1]);
});

test('many count-downs share one timer, and each ends in its own time', () => {
  const heard: string[] = [];
  const start = (name: string, seconds: number) => new CountDown((left) => heard.push(name + left)).start(seconds);
  start('a', 3);
  vi.advanceTimersByTime(700);
  start('b', 2);
  expect(vi.getTimerCount()).toBe(1);
  // The shared timer ticks at 1000 and 2000 ms, counted from the start of `a`. At 1000, `b` has
  // 1.7 seconds left and says 2.
  vi.advanceTimersByTime(1600);
  expect(heard).toEqual(['a2', 'b2', 'a1', 'b1']);
  vi.advanceTimersByTime(5000);
  expect(heard.slice(4)).toEqual(['a0', 'b0']);
  expect(vi.getTimerCount()).toBe(0);
});
