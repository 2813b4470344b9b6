/*
 * Runs HoldToTalk against a recorder that writes its calls into `steps` and a view that is one
 * `state` variable with three fixed frames. Both variables start afresh before each test. A test
 * presses, moves and releases, then compares the whole list, so an extra or misplaced call fails
 * it as well as a missing one.
 */
import { beforeEach, expect, it } from 'vitest';
import { HoldToTalk, SpeechViewState, type Frame } from '#/framework/media/holdToTalk';

const frame = (x: number, y: number, width: number, height: number): Frame => ({ x, y, width, height });

/** Three targets in a row over the middle of the screen, the button at its foot. */
const button = frame(10, 700, 370, 44);
/**
 * The frames begin at x = 48, 146 and 244 and are 98 wide, so each one ends exactly where the next
 * begins.
 */
const [listen, keep, discard] = [0, 1, 2].map((index) => frame(48 + 98 * index, 300, 98, 160)) as [Frame, Frame, Frame];
const on = ({ x, y, width, height }: Frame) => ({ x: x + width / 2, y: y + height / 2 });

let steps: string[];
let state: number;
const step = (name: string) => async (argument?: unknown) => void steps.push([name, argument].filter((word) => word !== undefined).join(' '));

const start = () => {
  const holding = new HoldToTalk(
    {
      setAutoCallback: (isOn) => void steps.push(isOn ? 'at once' : 'later'),
      startRecord: step('start'),
      endRecord: step('end'),
      cancelRecord: step('cancel'),
      show: step('sheet'),
    },
    {
      show: () => (state = SpeechViewState.SpeechViewStateRecording),
      hide: () => (state = SpeechViewState.SpeechViewStateNone),
      getSpeechState: () => state,
      setSpeechState: (next) => (state = next),
      getSelectPlayViewFrame: () => listen,
      getSelectRetainRecordingViewFrame: () => keep,
      getSelectDeleteViewFrame: () => discard,
    },
  );
  // The button's frame is a field and not a constructor argument, so it is set afterwards.
  return Object.assign(holding, { button });
};

beforeEach(() => {
  steps = [];
  state = SpeechViewState.SpeechViewStateNone;
});

// Each row holds the points passed and the calls expected after the start. The point (146, 380)
// lies on a shared edge; the bounds are strict, so it is in neither target and the clip is ended
// as usual.
it.each([
  ['on the button', [], ['end']],
  ['between button and targets', [{ x: 195, y: 600 }], ['end']],
  ['on the edge of two targets', [{ x: 146, y: 380 }], ['end']],
  ['where it is thrown away', [on(discard)], ['cancel']],
  ['back from there', [on(discard), { x: 195, y: 600 }], ['end']],
  ['back on the button', [on(listen), on(button)], ['end']],
  ['where it is heard first', [on(keep), on(listen)], ['later', 'end', 'sheet']],
  ['where it goes on', [on(keep)], ['sheet']],
])('a finger that lets go %s', async (_where, path, expected) => {
  const holding = start();
  // Not awaited: the view's state changes at once, so the moves below already find a recording.
  void holding.press();
  for (const point of path) holding.move(point);
  await holding.release();
  expect(steps).toEqual(['at once', 'start', ...expected]);
  expect(state).toBe(SpeechViewState.SpeechViewStateNone);
});

it('writes a clip to its end before the next begins', async () => {
  const holding = start();
  void holding.press();
  void holding.release();
  void holding.press();
  await holding.release();
  expect(steps).toEqual(['at once', 'start', 'end', 'at once', 'start', 'end']);
});
