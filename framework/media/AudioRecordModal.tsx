/*
 * Records a voice clip and passes it to the owner, driven by the sheet or by calls from a button.
 * The recorder's store holds the running time and the finished clip, and the sheet follows that
 * store directly, since the component itself draws nothing. A recording goes from startRecord
 * through the microphone request to the recorder; endRecord stops it, and then the clip either
 * goes out at once or waits for the user's confirmation. The promise in `starting` keeps these
 * calls in order when the finger is faster than the phone. Handing over and cancelling share one
 * cleanup in cancelRecord.
 */
import { Component, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { explainAndRequest, isGranted } from '#/framework/function/permission/permission';
import { Playback } from '#/framework/media/Playback';
import { VoiceRecorder } from '#/framework/media/VoiceRecorder';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { Store, useStore } from '#/framework/runtime/overlays/store';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

interface AudioRecordProps {
  /** Gets each clip that the user wants to keep, with its MIME type: a browser records what it can. */
  finishAudioRecord?: (path: string, fileName: string, seconds: number, type: string) => void;
  /** AMR, unless it is "mp4". */
  encoding?: 'mp4' | 'amr';
  /**
   * Used as long as `show` has not been given a directory, which takes precedence.
   */
  recordDirectory?: string;
  onProgress?: (seconds: number) => void;
}

/**
 * Records a voice clip, lets the user listen to it and hands it over. `show` opens it as a sheet; a button that is
 * held down records without one.
 */
export class AudioRecordModal extends Component<AudioRecordProps> {
  /**
   * The encoding is read once, when the component is created; a later change of that prop has no
   * effect here. onProgress is looked up on each call.
   */
  readonly recorder = new VoiceRecorder({
    encoding: this.props.encoding,
    onProgress: (seconds) => this.props.onProgress?.(seconds),
  });
  /**
   * Only a playback that ends without success raises the alert; a normal end passes silently.
   */
  readonly playback = new Playback((success) => success || alert(t('Media_playFailed')));
  /**
   * A store instead of component state, because the sheet lives in an overlay and would not be
   * redrawn by setState here.
   */
  readonly isRefused = new Store(false);
  private directory?: string;
  /**
   * When true, endRecord hands the clip over without asking. When false, the clip stays in the
   * recorder until the user confirms or cancels.
   */
  private isHandedOverAtOnce = false;
  /** Settles when the recording has begun. The phone may ask for the microphone before. */
  private starting = Promise.resolve();
  private sheet?: Overlay;

  componentWillUnmount() {
    // The full cancel also deals with a start that is still waiting for the permission.
    this.cancelRecord();
  }

  get audioFileName() {
    return this.recorder.state.get().clip?.fileName;
  }

  /** A recording that runs goes on in the sheet. */
  show(directory?: string) {
    // Called without a directory, it keeps the one from an earlier call.
    this.directory = directory ?? this.directory;
    // In the sheet the user decides about the clip, so an earlier setAutoCallback(true) is undone.
    // To have both, call setAutoCallback after show.
    this.isHandedOverAtOnce = false;
    // A sheet that is already open is kept, so calling show twice does not stack two.
    this.sheet ??= showOverlay(<RecordSheet modal={this} />);
  }

  setAutoCallback(isHandedOverAtOnce: boolean) {
    this.isHandedOverAtOnce = isHandedOverAtOnce;
  }

  startRecord() {
    this.playback.release();
    // The catch makes the stored promise resolve even when starting fails, so endRecord and
    // cancelRecord can wait for it without handling errors. Any failure to start is shown as a
    // refusal.
    this.starting = this.start().catch(() => this.isRefused.set(true));
    return this.starting;
  }

  /** Asks for the microphone. Answers whether it may be used. */
  async askForMicrophone() {
    const isPermitted = isGranted(await explainAndRequest('microphone'));
    // Set in both cases, so a permission granted later clears an earlier refusal.
    this.isRefused.set(!isPermitted);
    return isPermitted;
  }

  private async start() {
    // A refusal is no error: the start just ends, and endRecord then finds nothing running.
    if (await this.askForMicrophone()) await this.recorder.start(this.directory ?? this.props.recordDirectory);
  }

  async endRecord() {
    // A quick tap may end before the recording has begun. Without this wait the check below would
    // see no recording, and the one that starts a moment later would run on.
    await this.starting;
    if (!this.recorder.state.get().isRecording) return;
    let hint = 'Media_audio_hintRecordShort';
    // There are three outcomes. A clip is kept, an empty answer means it was too short, and a
    // rejection swaps the hint and yields undefined, so it reaches the same alert with the other
    // text.
    const clip = await this.recorder.stop().catch(() => void (hint = 'Media_video_hintRecordFailed'));
    if (!clip) alert(t('common_hint'), t(hint));
    else if (this.isHandedOverAtOnce) this.callback();
  }

  cancelRecord() {
    this.sheet?.remove();
    this.sheet = undefined;
    this.playback.release();
    this.recorder.reset();
    // A recording that was only about to begin is dropped as well.
    const { starting } = this;
    // Runs once the pending start has settled, for instance when the user cancels while the phone
    // is still asking and then allows the microphone. The checks spare what came later: a newer
    // startRecord has replaced the promise, or a sheet has been opened again.
    void starting.then(() => starting === this.starting && !this.sheet && this.recorder.reset());
  }

  callback() {
    // Clip and seconds are taken out before cancelRecord resets the recorder. Without a clip
    // nothing is handed over, but the cleanup still runs.
    const { clip, seconds } = this.recorder.state.get();
    if (clip) this.props.finishAudioRecord?.(clip.path, clip.fileName, seconds, clip.type);
    this.cancelRecord();
  }

  async listen() {
    const { clip } = this.recorder.state.get();
    // A duration of 0 means that nothing is loaded yet. The first press loads the clip; later
    // presses only switch between playing and pausing.
    if (!this.playback.state.get().duration && clip) {
      try {
        await this.playback.load(clip.path);
      } catch (error: any) {
        return alert(t('Media_playFailed'), error.message);
      }
    }
    this.playback.toggle();
  }

  render() {
    return null;
  }
}

function RecordSheet({ modal }: { modal: AudioRecordModal }) {
  const { bottom } = useSafeAreaInsets();
  const { isRecording, seconds, clip } = useStore(modal.recorder.state);
  const isRefused = useStore(modal.isRefused);
  // The initializer creates a single animated value for the life of the sheet; redraws during
  // recording do not restart the rise.
  const [risen] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(risen, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start();
  }, []);
  // The back button acts like Cancel, so a clip that is not yet confirmed is dropped.
  useBackButton(() => modal.cancelRecord());

  const hint = isRecording
    ? 'Media_audio_recording'
    : isRefused
      ? 'Media_audio_hintNoPermission'
      : 'Media_audio_hintStartRecord';
  // The panel starts 240 lower, which is its minimum height, and halfway through the animation it
  // is still 120 below its place.
  const translateY = risen.interpolate({ inputRange: [0, 1], outputRange: [240, 0] });
  return (
    <View style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: risen }]} />
      <Animated.View style={[styles.panel, { paddingBottom: bottom, transform: [{ translateY }] }]}>
        <Words size={34} style={styles.seconds}>
          {seconds}s
        </Words>
        <Words quiet numberOfLines={2} style={styles.hint}>
          {clip ? ' ' : t(hint)}
        </Words>
        <View style={styles.row}>
          <Choice text={t('common_cancel')} onPress={() => modal.cancelRecord()} />
          {clip ? <PlayButton modal={modal} /> : <RecordButton modal={modal} isRecording={isRecording} />}
          <Choice text={t('common_confirm')} disabled={!clip} onPress={() => modal.callback()} />
        </View>
      </Animated.View>
    </View>
  );
}

const RecordButton = ({ modal, isRecording }: { modal: AudioRecordModal; isRecording: boolean }) => (
  <PressArea
    accessibilityLabel={isRecording ? '停止录音' : '开始录音'}
    onPress={() => (isRecording ? modal.endRecord() : modal.startRecord())}
    style={[styles.button, { backgroundColor: isRecording ? '#e5342f' : DefaultTheme.themeColor }]}
  >
    <Icon5 type="ii" name={isRecording ? 'stop' : 'mic'} size={30} color="white" />
  </PressArea>
);

const size = 68;
/**
 * With a size of 68 the radius is 32. Half of the 3 wide stroke reaches 33.5, so the ring stays
 * inside the 34 available.
 */
const radius = size / 2 - 2;
const around = 2 * Math.PI * radius;

function PlayButton({ modal }: { modal: AudioRecordModal }) {
  const { isPlaying, position, duration } = useStore(modal.playback.state);
  // The part of the ring left undrawn. At 3 of 12 seconds it is three quarters of about 201, so
  // 151. While the duration is 0, `duration &&` avoids 0 / 0 and the ring is empty.
  const left = around * (1 - (duration && position / duration));
  return (
    <PressArea accessibilityLabel={isPlaying ? '暂停' : '播放'} onPress={() => modal.listen()} style={styles.play}>
      <Svg width={size} height={size} style={[StyleSheet.absoluteFill, styles.ring]}>
        <Circle cx={size / 2} cy={size / 2} r={radius} fill="none" stroke="#e6e6e6" strokeWidth={3} />
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill="none"
          stroke={DefaultTheme.themeColor}
          strokeWidth={3}
          strokeDasharray={around}
          strokeDashoffset={left}
        />
      </Svg>
      <Icon5 type="ii" name={isPlaying ? 'pause' : 'play'} size={28} />
    </PressArea>
  );
}

/**
 * Both choices take an equal share of the row, which keeps the round button between them in the
 * middle.
 */
const Choice = ({ text, disabled, onPress }: { text: string; disabled?: boolean; onPress: () => void }) => (
  <PressArea disabled={disabled} onPress={onPress} style={styles.choice}>
    <Words size="medium" style={disabled && styles.disabled}>
      {text}
    </Words>
  </PressArea>
);

/**
 * SVG starts a circle's stroke at three o'clock; `ring` turns it back by 90 degrees so that
 * progress begins at the top.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  dim: { backgroundColor: '#00000030' },
  panel: {
    minHeight: 240,
    alignItems: 'center',
    paddingTop: 20,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: 'white',
  },
  seconds: { fontVariant: ['tabular-nums'] },
  hint: { minHeight: 22, marginTop: 4, paddingHorizontal: 24, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginTop: 20, marginBottom: 24 },
  choice: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  disabled: { color: '#ccc' },
  button: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
  },
  play: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  ring: { transform: [{ rotate: '-90deg' }] },
});
