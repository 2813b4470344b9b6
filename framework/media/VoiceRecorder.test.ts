/*
 * Runs `VoiceRecorder` against a fake microphone whose clips last as long as `lengths` says. The
 * tests cover the moments where start, stop and reset overlap, and the ways in which the phone can
 * fail. Each `stop` of a default recording takes one length from the list, so a test fills it
 * beforehand.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { VoiceRecorder } from '#/framework/media/VoiceRecorder';
import { sound } from '#/platform/sound';

vi.mock('#/platform/sound', () => ({ sound: { record: vi.fn() } }));

/** How long the recordings are, in turn. */
let lengths: number[];
const ended = vi.fn();

// Puts the working microphone back, since one test replaces it for good.
beforeEach(() => {
  ended.mockClear();
  vi.mocked(sound.record).mockImplementation(async ({ path } = {}) => ({
    async stop() {
      ended();
      const seconds = lengths.shift()!;
      return { path: `${path}.webm`, fileName: 'clip.webm', type: 'audio/webm', size: 1, seconds };
    },
  }));
});

it('answers a clip that is stopped before the phone has begun, and none that is too short', async () => {
  lengths = [3.9, 0.9];
  const recorder = new VoiceRecorder({});
  // Not awaited, so `stop` comes while the recorder is still only a promise and has to wait for
  // it.
  void recorder.start('/voice');
  expect(await recorder.stop()).toMatchObject({ path: expect.stringMatching(/^\/voice\/\d{14}\.webm$/) });
  // Lengths are rounded down: 3.9 becomes 3, while 0.9 becomes 0 and counts as no clip.
  expect(recorder.state.get()).toMatchObject({ isRecording: false, seconds: 3 });

  await recorder.start('/voice');
  expect(await recorder.stop()).toBeUndefined();
  expect(recorder.state.get()).toEqual({ isRecording: false, seconds: 0 });
});

it('lets go of the microphone when the clip is given up', async () => {
  lengths = [5];
  const recorder = new VoiceRecorder({});
  void recorder.start();
  recorder.reset();
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(1));
  expect(recorder.state.get().clip).toBeUndefined();
});

it('tells a clip that the phone could not keep from one that has hardly begun', async () => {
  const recorder = new VoiceRecorder({});
  vi.mocked(sound.record).mockResolvedValue({ stop: () => Promise.reject(new Error('no room')) });
  await recorder.start();
  expect(await recorder.stop()).toBeUndefined();
  await recorder.start();
  // Reports three seconds heard. That alone makes the same refusal an error here, where above it
  // passed as a clip too short to keep.
  vi.mocked(sound.record).mock.lastCall![0]!.onProgress!(3);
  await expect(recorder.stop()).rejects.toThrow('no room');
  expect(recorder.state.get()).toEqual({ isRecording: false, seconds: 0 });
});

it('can record again after a failure', async () => {
  vi.mocked(sound.record).mockRejectedValueOnce(new Error('no microphone'));
  const recorder = new VoiceRecorder({});
  await expect(recorder.start()).rejects.toThrow('no microphone');
  expect(recorder.state.get().isRecording).toBe(false);
  lengths = [2];
  await recorder.start();
  expect(await recorder.stop()).toBeDefined();
});
