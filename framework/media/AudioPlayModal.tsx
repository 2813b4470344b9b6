/*
 * Plays a sound file through one Playback that the component keeps for as long as it is mounted.
 * Both ways of playing end in playInBackground, which loads the path and then starts the sound;
 * showAndPlay puts a panel on the screen first. The component itself draws nothing: the panel is
 * an overlay that shares the Playback and follows its state store. The mask, the close button and
 * the back button of the panel all lead to close, which releases the sound as well.
 */
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { PlayBar } from '#/framework/components/picture/PlayBar';
import { t } from '#/framework/core/i18n';
import { Playback } from '#/framework/media/Playback';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { useStore } from '#/framework/runtime/overlays/store';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

interface AudioPlayProps {
  didClose?: () => void;
  didFinishPlay?: () => void;
}

/** Plays one sound at a time: in a panel at the bottom of the screen, or without any. */
export class AudioPlayModal extends Component<AudioPlayProps> {
  /**
   * The arrow looks up the props on each call, so the handler of the latest render is the one that
   * runs. Whatever argument Playback passes is dropped.
   */
  readonly playback = new Playback(() => this.props.didFinishPlay?.());
  private panel?: Overlay;

  componentWillUnmount() {
    // The overlay is not part of what this component renders, so React does not take it down; it
    // has to be removed by hand. didClose is not called on this path.
    this.panel?.remove();
    this.playback.release();
  }

  async showAndPlay(fileName: string, path: string) {
    // A panel left from an earlier sound goes first, otherwise two would lie on top of each other.
    // This does not count as closing: didClose stays silent.
    this.panel?.remove();
    this.panel = showOverlay(<SoundPanel name={fileName} playback={this.playback} close={this.close} />);
    // Loading begins only when the panel is up. Until the duration is known its play button is
    // disabled and half transparent.
    await this.playInBackground(fileName, path);
  }

  /** Plays without a panel. Answers whether the sound has started. */
  async playInBackground(_id: string, path: string) {
    try {
      await this.playback.load(path);
      this.playback.play();
      // The answer is read from the state after play, so a sound that did not start gives false
      // even though nothing was thrown.
      return this.playback.state.get().isPlaying;
    } catch {
      alert(t('Media_playFailed'));
      return false;
    }
  }

  /**
   * An arrow field keeps `this` when the panel calls it as a bare function. didClose comes last,
   * when the panel and the sound are already gone.
   */
  close = () => {
    this.panel?.remove();
    this.panel = undefined;
    this.playback.release();
    this.props.didClose?.();
  };

  render() {
    return null;
  }
}

function SoundPanel({ name, playback, close }: { name: string; playback: Playback; close: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // Subscribes to the store, so progress redraws this panel alone and not the component that
  // opened it.
  const { isPlaying, position, duration } = useStore(playback.state);
  useBackButton(close);

  return (
    <Mask onPress={close} style={styles.ground}>
      <View onStartShouldSetResponder={() => true} style={[styles.panel, { paddingBottom: bottom + 20 }]}>
        <View style={styles.head}>
          <Words size="medium" color="white" strong numberOfLines={1} style={styles.name}>
            {name}
          </Words>
          <PressArea accessibilityLabel={t('common_close')} onPress={close} style={styles.close}>
            <Icon5 type="ii" name="close" size={22} color="#fffa" />
          </PressArea>
        </View>
        <View style={styles.row}>
          <PressArea
            accessibilityLabel={isPlaying ? '暂停' : '播放'}
            disabled={!duration}
            onPress={() => playback.toggle()}
            style={[styles.button, !duration && styles.waiting]}
          >
            <Icon5 type="ii" name={isPlaying ? 'pause' : 'play'} size={24} color="#222" />
          </PressArea>
          <PlayBar position={position} duration={duration} onSeek={(to) => playback.seek(to)} />
        </View>
      </View>
    </Mask>
  );
}

const styles = StyleSheet.create({
  ground: { justifyContent: 'flex-end', backgroundColor: '#00000030' },
  panel: {
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '#26242b',
  },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  close: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24, backgroundColor: 'white' },
  waiting: { opacity: 0.5 },
});
