/*
 * Shows an overlay while a voice clip is recorded: first the seconds and moving bars, then three
 * targets once the state is no longer plain recording. `SpeechView` itself draws nothing. Its
 * owner calls `show`, sets state and seconds through the setters, reads the targets' frames to
 * find out what lies under the finger, and ends with `hide`. All of this passes through the
 * `shown` store, which the layer listens to, so the overlay is created once and then redraws
 * itself.
 */
import { Component, useEffect, useRef, useState, type ComponentRef } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { t } from '#/framework/core/i18n';
import { nowhere, SpeechViewState, type Frame } from '#/framework/media/holdToTalk';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Fade } from '#/framework/runtime/layout/Fade';
import { Words } from '#/framework/runtime/layout/Words';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { Store, useStore } from '#/framework/runtime/overlays/store';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

const { SpeechViewStateNone, SpeechViewStateRecording, SpeechViewStateReadyPlay, SpeechViewStateReadyRetainRecording, SpeechViewStateReadyDelete } =
  SpeechViewState;

/** What the finger can slide onto, from the left. */
const targets = [
  { state: SpeechViewStateReadyPlay, text: 'SpeechView_moveToAudition', icon: 'headset-outline' },
  { state: SpeechViewStateReadyRetainRecording, text: 'SpeechView_keepRecording', icon: 'mic-outline' },
  { state: SpeechViewStateReadyDelete, text: 'SpeechView_moveHereDelete', icon: 'trash-outline' },
] as const;

/** Lies over the screen while a voice clip is recorded by a finger that stays down: how long it is, and where to let go. */
export class SpeechView extends Component {
  /**
   * Every change sets a whole new object, so the setters below spread the old one to keep the
   * other field.
   */
  readonly shown = new Store<{ state: number; seconds: number }>({ state: SpeechViewStateNone, seconds: 0 });
  /**
   * In the order of `targets`. Each stays `nowhere` until its target has been laid out, which
   * first happens when the state leaves recording.
   */
  readonly frames: Frame[] = targets.map(() => nowhere);
  private overlay?: Overlay;

  componentWillUnmount() {
    // The overlay is not part of this component's own output, so it would stay on the screen
    // without this.
    this.overlay?.remove();
  }

  show() {
    this.shown.set({ state: SpeechViewStateRecording, seconds: 0 });
    // A layer that is still there is used again, so a second `show` does not stack another on top.
    this.overlay ??= showOverlay(<SpeechLayer view={this} onHidden={this.leave} />);
  }

  hide() {
    // Only changes the state. The layer turns invisible and stays mounted until `Fade` reports
    // that it is hidden, which calls `leave`.
    this.shown.set({ state: SpeechViewStateNone, seconds: 0 });
  }

  getSpeechState = () => this.shown.get().state;
  setSpeechState = (state: number) => this.shown.set({ ...this.shown.get(), state });
  setCurrentTime = (seconds: number) => this.shown.set({ ...this.shown.get(), seconds });

  /**
   * The three getters rely on the order of `targets`; moving an entry there means changing the
   * indexes here. Read them anew each time, as a layout replaces the frame object.
   */
  getSelectPlayViewFrame = () => this.frames[0]!;
  getSelectRetainRecordingViewFrame = () => this.frames[1]!;
  getSelectDeleteViewFrame = () => this.frames[2]!;

  private leave = () => {
    this.overlay?.remove();
    // Without this `show` would take the removed overlay for a live one and show nothing.
    this.overlay = undefined;
  };

  render() {
    return null;
  }
}

function SpeechLayer({ view, onHidden }: { view: SpeechView; onHidden: () => void }) {
  const { state, seconds } = useStore(view.shown);
  const isVisible = state !== SpeechViewStateNone;
  // The back button does nothing while a finger holds the recording button.
  useBackButton(() => {});
  return (
    <Fade visible={isVisible} onHidden={onHidden} style={styles.screen}>
      <View style={styles.box}>
        {state === SpeechViewStateRecording ? (
          <View style={styles.recording}>
            <Words size={30} color="white" style={styles.seconds}>
              {seconds}s
            </Words>
            <SoundBars />
            <Words size="small" color="#ffffffd0" style={styles.hint}>
              {t('SpeechView_listenOrCancel')}
            </Words>
          </View>
        ) : (
          targets.map((target, index) => (
            <Target key={target.state} {...target} isChosen={state === target.state} onPlace={(frame) => (view.frames[index] = frame)} />
          ))
        )}
      </View>
    </Fade>
  );
}

interface TargetProps {
  text: string;
  icon: string;
  isChosen: boolean;
  onPlace: (frame: Frame) => void;
}

function Target({ text, icon, isChosen, onPlace }: TargetProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  // Measured against the window and not the box around it, and again after each layout, so that
  // the frames follow when the target moves.
  const measure = () => area.current?.measureInWindow((x, y, width, height) => onPlace({ x, y, width, height }));
  return (
    <View ref={area} onLayout={measure} style={styles.target}>
      <View style={[styles.disc, isChosen && (icon === 'trash-outline' ? styles.deleting : styles.chosen)]}>
        <Icon5 type="ii" name={icon} size={28} color={isChosen && icon !== 'trash-outline' ? '#333' : 'white'} />
      </View>
      <Words size="small" color="white" style={styles.hint}>
        {t(text)}
      </Words>
    </View>
  );
}

/** How long each bar takes to rise or fall, in milliseconds: each has its own pace. */
const paces = [420, 300, 520, 360, 460, 320, 400];

/**
 * The pace is also the key, so no two paces may be equal.
 */
const SoundBars = () => (
  <View style={styles.bars}>
    {paces.map((pace) => (
      <SoundBar key={pace} pace={pace} />
    ))}
  </View>
);

function SoundBar({ pace }: { pace: number }) {
  // Made once and kept across renders. It starts at the low end of the loop, so the bar does not
  // jump when a round begins again.
  const [height] = useState(() => new Animated.Value(0.25));
  useEffect(() => {
    // The web has no native driver. Elsewhere it can move a transform but not a height, which is
    // why the bar is scaled.
    const to = (toValue: number) => Animated.timing(height, { toValue, duration: pace, useNativeDriver: Platform.OS !== 'web' });
    // One round takes twice the pace: at 420 the bar grows from 9 to 36 points and shrinks back
    // within 840 ms.
    const moving = Animated.loop(Animated.sequence([to(1), to(0.25)]));
    moving.start();
    // An endless loop has to be stopped when the bar goes away.
    return () => moving.stop();
  }, [pace]);
  return <Animated.View style={[styles.bar, { transform: [{ scaleY: height }] }]} />;
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: { flexDirection: 'row', minHeight: 160, borderRadius: 20, backgroundColor: '#3f3f43' },
  recording: { width: 180, alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 14, paddingHorizontal: 10 },
  seconds: { fontVariant: ['tabular-nums'] },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 40 },
  bar: { width: 4, height: 36, borderRadius: 2, backgroundColor: 'white' },
  hint: { textAlign: 'center' },
  target: { width: 98, alignItems: 'center', gap: 10, paddingVertical: 32, paddingHorizontal: 4 },
  disc: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 32, backgroundColor: '#ffffff26' },
  chosen: { backgroundColor: 'white' },
  deleting: { backgroundColor: '#e5534b' },
});
