import { Component, createRef, type ComponentRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '#/framework/core/i18n';
import { explainRefusal } from '#/framework/function/permission/permission';
import { AudioRecordModal } from '#/framework/media/AudioRecordModal';
import { HoldToTalk } from '#/framework/media/holdToTalk';
import { SpeechView } from '#/framework/media/SpeechView';
import { Words } from '#/framework/runtime/layout/Words';

/** A voice clip as messages carry it. */
interface RecordedClip {
  fileName: string;
  showName: string;
  /** The type of what this device has really recorded. */
  mimeType: string;
  filePath: string;
  /** Whole seconds. */
  duration: number;
}

interface AudioRecordButtonProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** The folder that the recordings are written to. */
  uploadDir?: string;
  willStartAudioRecord?: () => void;
  didFinishRecord?: (clip: RecordedClip) => void;
}

/** Records while it is held down. It asks for the microphone as soon as it is shown: later the finger is busy. */
export class AudioRecordButton extends Component<AudioRecordButtonProps, { isHeld: boolean }> {
  state = { isHeld: false };
  private modal = createRef<AudioRecordModal>();
  private view = createRef<SpeechView>();
  private area = createRef<ComponentRef<typeof View>>();
  private holding?: HoldToTalk;

  componentDidMount() {
    this.holding = new HoldToTalk(this.modal.current!, this.view.current!);
    void this.modal.current!.askForMicrophone();
  }

  private press = () => {
    const modal = this.modal.current!;
    if (modal.isRefused.get()) return void this.askAgain(modal);
    this.props.willStartAudioRecord?.();
    this.setState({ isHeld: true });
    const holding = this.holding!;
    void holding.press();
    // The place of the button may be known only after the finger has let go.
    this.area.current!.measureInWindow((x, y, width, height) => void (holding.button = { x, y, width, height }));
  };

  /** Asks for the microphone once more: the member may have allowed it in the phone's settings meanwhile. */
  private async askAgain(modal: AudioRecordModal) {
    const refusal = t('Media_audio_hintNoPermission');
    if (!(await modal.askForMicrophone())) explainRefusal({ status: 3 }, refusal, refusal);
  }

  private move = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    this.holding!.move({ x, y });
  };

  private release = () => {
    this.setState({ isHeld: false });
    void this.holding!.release();
  };

  private finish = (filePath: string, fileName: string, duration: number, mimeType: string) => {
    const showName = `语音${duration}${fileName.slice(fileName.lastIndexOf('.'))}`;
    this.props.didFinishRecord?.({ fileName, showName, mimeType, filePath, duration });
  };

  render() {
    const { title = '按住 说话', style = styles.row, uploadDir } = this.props;
    return (
      <View style={style}>
        <View
          ref={this.area}
          accessibilityRole="button"
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={this.press}
          onResponderMove={this.move}
          onResponderRelease={this.release}
          onResponderTerminate={this.release}
          style={[styles.button, this.state.isHeld && styles.held]}
          {...browserEvents}
        >
          <Words size="medium" strong>
            {title}
          </Words>
        </View>
        <SpeechView ref={this.view} />
        <AudioRecordModal
          ref={this.modal}
          encoding="mp4"
          recordDirectory={uploadDir}
          onProgress={(seconds) => this.view.current?.setCurrentTime(seconds)}
          finishAudioRecord={this.finish}
        />
      </View>
    );
  }
}

/** A finger that stays down would open the browser's menu. */
const browserEvents: object = { onContextMenu: (event: Event) => event.preventDefault() };

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', height: 50, justifyContent: 'center' },
  // Keeps the browser from scrolling with the finger that holds the button.
  button: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'white',
    touchAction: 'none',
    userSelect: 'none',
  } as object,
  held: { backgroundColor: '#dcdce0' },
});
