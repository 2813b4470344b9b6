/*
 * Runs the phone's sound module on a fake player and checks how a sound behaves before and after
 * its release. The mock hands out the same `player` that the test reads, so the test sees whether
 * it is still heard. A call that reaches the player after its release throws and fails the test.
 */
import { expect, it, vi } from 'vitest';
import type { Sound } from './sound';

/** As on Android: `remove` lets a player sound on, and one that is released refuses whatever it is asked. */
class Player {
  private released = false;
  isHeard = false;
  /**
   * True from the start, as this `addListener` never reports a status that `load` could wait for.
   */
  isLoaded = true;
  addListener = () => ({ remove() {} });
  remove = () => {};

  private ask<Answer>(answer: Answer) {
    if (this.released) throw new Error('The shared object was released');
    return answer;
  }
  get duration() {
    return this.ask(7);
  }
  get currentTime() {
    return this.ask(2);
  }
  get currentStatus() {
    return this.ask({ playing: this.isHeard });
  }
  play = () => void (this.isHeard = this.ask(true));
  pause = () => void (this.isHeard = this.ask(false));
  seekTo = async () => this.ask(undefined);
  release = () => void (this.released = true);
}

const player = new Player();
vi.mock('expo-audio', () => ({ setAudioModeAsync: async () => {}, createAudioPlayer: () => player }));

it('is silent once it is released, and can still be asked', async () => {
  const { sound } = await vi.importActual<typeof import('./sound')>('./sound.ts?phone');
  const voice: Sound = await sound.load('/voice.amr');
  voice.play();
  expect([voice.duration, voice.isPlaying, player.isHeard]).toEqual([7, true, true]);

  voice.release();
  // False because the module pauses before it releases: `release` here leaves `isHeard` as it was.
  expect(player.isHeard).toBe(false);
  voice.play();
  voice.stop();
  voice.release();
  expect([voice.duration, voice.currentTime, voice.isPlaying]).toEqual([0, 0, false]);
});
