/*
 * Plays a sound through `Playback` against one fake phone sound, whose fields the tests change by
 * hand to act as the phone.
 */
import { expect, it, vi } from 'vitest';
import { Playback } from '#/framework/media/Playback';

/**
 * `play` ignores the callback it is given, so the sound never ends by itself here.
 */
const phone = { duration: 9, currentTime: 3, isPlaying: false, play: () => void (phone.isPlaying = true), release: vi.fn() };
vi.mock('#/platform/sound', () => ({ sound: { load: async () => phone } }));

it('shows that something else has paused it, keeps its place, and goes on', async () => {
  vi.useFakeTimers();
  const playback = new Playback();
  const { state } = playback;
  await playback.load('/voice.amr');
  playback.play();

  phone.isPlaying = false;
  // One tick of the clock, which copies place and playing state from the sound.
  vi.advanceTimersByTime(100);
  expect(state.get()).toEqual({ isPlaying: false, position: 3, duration: 9 });

  // The call is over …
  phone.isPlaying = true;
  vi.advanceTimersByTime(100);
  expect(state.get().isPlaying).toBe(true);

  // … or the member presses.
  phone.isPlaying = false;
  vi.advanceTimersByTime(100);
  playback.toggle();
  expect(phone.isPlaying).toBe(true);

  playback.release();
  expect(vi.getTimerCount()).toBe(0);
});

it('keeps one sound, also when the same file is asked for again while it loads', async () => {
  phone.release.mockClear();
  const playback = new Playback();
  // The first two loads arrive outdated and are released at once; only the third is kept, until
  // `release` below.
  await Promise.all([playback.load('/voice.amr'), playback.load('/other.amr'), playback.load('/voice.amr')]);
  expect(phone.release).toHaveBeenCalledTimes(2);
  playback.release();
  expect(phone.release).toHaveBeenCalledTimes(3);
});
