/*
 * Calls `VideoPlayer` as a plain function, with React, the player and the views mocked, and checks
 * the state in which the player is left when the app comes back.
 */
import { expect, it, vi } from 'vitest';
import { appState } from './appState';
import VideoPlayer from './VideoPlayer';

/**
 * Hoisted, because the `vi.mock` calls below move above the imports and need it.
 */
const player = vi.hoisted(() => ({
  isPlaying: false,
  play: () => void (player.isPlaying = true),
  pause: () => void (player.isPlaying = false),
}));
vi.mock('expo', () => ({ useEventListener() {} }));
vi.mock('expo-video', () => ({ useVideoPlayer: () => player, VideoView: 'VideoView' }));
vi.mock('react-native', () => ({ Image: 'Image', StyleSheet: {}, View: 'View' }));
vi.mock('react', () => ({
  useState: (value: unknown) => [value],
  useImperativeHandle() {},
  // Effects run at once, in the order of the component's body.
  useEffect: (effect: () => void) => effect(),
}));

it.each([false, true])('a film is as it was when the app is seen again: paused %s', (paused) => {
  const watch = vi.spyOn(appState, 'watch');
  VideoPlayer({ source: { uri: '/film.mp4' }, paused });
  // As Android does when the app leaves the screen.
  player.pause();
  for (const [tell] of watch.mock.calls) tell('active');
  // A paused film reports no position.
  expect(player).toMatchObject({ isPlaying: !paused, timeUpdateEventInterval: paused ? 0 : 0.25 });
});
