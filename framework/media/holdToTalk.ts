import type { AudioRecordModal } from '#/framework/media/AudioRecordModal';
import type { SpeechView } from '#/framework/media/SpeechView';
import { inOrder } from '#/platform/inOrder';

/** Where the finger is that records, and so what letting go will do. */
export const SpeechViewState = {
  SpeechViewStateNone: 0,
  SpeechViewStateRecording: 1,
  SpeechViewStatePlay: 2,
  SpeechViewStateSelect: 3,
  SpeechViewStateRetainRecording: 4,
  SpeechViewStateReadyPlay: 5,
  SpeechViewStateReadyDelete: 6,
  SpeechViewStateReadyRetainRecording: 7,
} as const;

const { SpeechViewStateNone, SpeechViewStateRecording, SpeechViewStateSelect, SpeechViewStateReadyPlay, SpeechViewStateReadyDelete, SpeechViewStateReadyRetainRecording } =
  SpeechViewState;

interface Point {
  x: number;
  y: number;
}

export interface Frame extends Point {
  width: number;
  height: number;
}

export const nowhere: Frame = { x: 0, y: 0, width: 0, height: 0 };

const isIn = (frame: Frame, { x, y }: Point) =>
  x > frame.x && x < frame.x + frame.width && y > frame.y && y < frame.y + frame.height;

type Recorder = Pick<AudioRecordModal, 'setAutoCallback' | 'startRecord' | 'endRecord' | 'cancelRecord' | 'show'>;
type View = Pick<
  SpeechView,
  'show' | 'hide' | 'getSpeechState' | 'setSpeechState' | 'getSelectPlayViewFrame' | 'getSelectRetainRecordingViewFrame' | 'getSelectDeleteViewFrame'
>;

/** A button records as long as a finger holds it. Where the finger lets go decides what becomes of the clip. */
export class HoldToTalk {
  /** Where the button lies. */
  button = nowhere;
  /** Takes the steps one after the other: a clip has been written before the next one begins. */
  private readonly inTurn = inOrder();

  constructor(
    private readonly recorder: Recorder,
    private readonly view: View,
  ) {}

  press() {
    this.view.show();
    return this.inTurn(async () => {
      this.recorder.setAutoCallback(true);
      await this.recorder.startRecord();
    });
  }

  move(finger: Point) {
    const before = this.view.getSpeechState();
    // Where the microphone was refused, a finger on the button holds nothing.
    if (before === SpeechViewStateNone) return;
    const state = this.stateAt(finger);
    if (state !== before) this.view.setSpeechState(state);
  }

  /** Takes the step of the target under the finger. Beside the targets the clip is sent. */
  async release() {
    const state = this.view.getSpeechState();
    if (state === SpeechViewStateNone) return;
    this.view.hide();
    return this.inTurn(() => this.end(state));
  }

  private async end(state: number) {
    const { recorder } = this;
    if (state === SpeechViewStateReadyDelete) return recorder.cancelRecord();
    if (state === SpeechViewStateReadyRetainRecording) return recorder.show();
    if (state !== SpeechViewStateReadyPlay) return recorder.endRecord();
    recorder.setAutoCallback(false);
    await recorder.endRecord();
    recorder.show();
  }

  private stateAt(finger: Point) {
    const { view } = this;
    if (isIn(this.button, finger)) return SpeechViewStateRecording;
    if (isIn(view.getSelectPlayViewFrame(), finger)) return SpeechViewStateReadyPlay;
    if (isIn(view.getSelectRetainRecordingViewFrame(), finger)) return SpeechViewStateReadyRetainRecording;
    return isIn(view.getSelectDeleteViewFrame(), finger) ? SpeechViewStateReadyDelete : SpeechViewStateSelect;
  }
}
