/*
 * Checks HudState without drawing anything: which title stands in its store, when a timer closes
 * it, and whether the callback follows. A fresh HudState and a faked clock serve every test, so
 * timeouts fire only when a test advances the time. Microtasks stay real, which is why some tests
 * await a resolved promise before they show again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HudState } from '#/framework/runtime/overlays/HudState';

let hud: HudState;
const title = () => hud.showing.get()?.title;
/**
 * The microtask that show queued runs before the code after this await, so by then a new showing
 * counts again.
 */
const nextMoment = () => Promise.resolve();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  hud = new HudState();
});
afterEach(() => void vi.useRealTimers());

test('a short result closes by itself and then runs its callback, once', () => {
  const done = vi.fn();
  hud.show('deleted', 'success', 1.5, done);
  vi.advanceTimersByTime(1499);
  expect(title()).toBe('deleted');
  vi.advanceTimersByTime(1);
  expect(title()).toBeUndefined();
  // The timer's own dismissal has already dropped the callback, so this second one finds nothing
  // to run.
  hud.dismiss(true);
  expect(done).toHaveBeenCalledOnce();
});

test('the callback runs only when the dismissal asks for it', async () => {
  const done = vi.fn();
  hud.show('working', 'indicator', -1, done);
  hud.dismiss();
  expect(done).not.toHaveBeenCalled();
  // No await is needed here, since dismiss also ends the moment in which a second showing is
  // ignored.
  hud.show('working', 'indicator', -1, done);
  vi.advanceTimersByTime(60_000);
  expect(title()).toBe('working');
  hud.dismiss(true);
  expect(done).toHaveBeenCalledOnce();
});

test('of two showings in the same moment the first stands; a later one replaces it', async () => {
  const first = vi.fn();
  hud.show('first', 'indicator', 1, first);
  hud.show('second');
  expect(title()).toBe('first');
  await nextMoment();
  hud.show('third');
  // The third showing has no delay and has stopped the first one's timer, so even a minute closes
  // nothing.
  vi.advanceTimersByTime(60_000);
  expect(title()).toBe('third');
  expect(first).not.toHaveBeenCalled();
});

test('what is held stays until its owner ends it', () => {
  const finish = hud.hold('opening');
  hud.dismiss();
  expect(title()).toBe('opening');
  hud.show('failed', 'failed', 2);
  expect(title()).toBe('failed');
  vi.advanceTimersByTime(2000);
  expect(title()).toBe('opening');
  finish();
  expect(title()).toBeUndefined();
});

test('a HUD shown right after a dismissal is not closed by it', () => {
  hud.show('working');
  hud.dismiss();
  hud.show('failed', 'failed', 2);
  vi.advanceTimersByTime(1999);
  expect(title()).toBe('failed');
});

test('a HUD shown from a callback keeps its own time and its own callback', async () => {
  const last = vi.fn();
  hud.show('signing in', 'indicator', 1, () => hud.show('too late', 'failed', 2, last));
  await nextMoment();
  vi.advanceTimersByTime(1000);
  expect(title()).toBe('too late');
  vi.advanceTimersByTime(2000);
  expect(title()).toBeUndefined();
  expect(last).toHaveBeenCalledOnce();
});

test('an alert counts its seconds down and closes at their end', () => {
  const done = vi.fn();
  const seconds: number[] = [];
  // The store turns undefined at the close, and the check leaves that change out of the list.
  hud.showing.subscribe(() => hud.showing.get() && seconds.push(hud.showing.get()!.delay));
  hud.show({ title: 'notice', message: 'read me' }, 'alert', 3, done);
  vi.advanceTimersByTime(3000);
  expect(seconds).toEqual([3, 2, 1]);
  expect(done).toHaveBeenCalledOnce();
});

test('nothing follows when the owner has gone', () => {
  const done = vi.fn();
  hud.show('working', 'indicator', 1, done);
  hud.dispose();
  vi.advanceTimersByTime(1000);
  expect(done).not.toHaveBeenCalled();
});
