import { createRef, type ReactNode } from 'react';
import { Modal, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { minutesAndSeconds } from '#/framework/components/picture/minutesAndSeconds';
import { PlayBar } from '#/framework/components/picture/PlayBar';
import { Sight } from '#/framework/components/picture/Sight';
import { videoUrl } from '#/framework/core/files/attachment';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { InOwnWindow } from '#/framework/runtime/layout/SafeArea';
import { Words } from '#/framework/runtime/layout/Words';
import { orientation } from '#/platform/orientation';
import { VideoView, type VideoViewHandle, type VideoViewProps } from '#/platform/VideoView';

interface MbVideoProps extends Pick<VideoViewProps, 'source' | 'muted' | 'repeat' | 'resizeMode' | 'poster' | 'volume'> {
  /** Used when there is no value. It may have the same forms. */
  url?: string;
  /** Whether the video is paused at first. */
  paused?: boolean;
  autoplay?: boolean;
  /** Whether a paused video has the large play button. */
  showPausedView?: boolean;
  showProgressView?: boolean;
  showProgressTime?: boolean;
  showPlayButton?: boolean;
  showMuteButton?: boolean;
  showFullScreenButton?: boolean;
  /** The distance of the controls from the lower edge, where something else lies there. */
  controlsInset?: number;
  style?: StyleProp<ViewStyle>;
  /** Runs on a tap on the video, which otherwise starts and stops it. */
  onPress?: () => void;
  onPlay?: () => void;
  onPause?: () => void;
  onLoadedMetaData?: (event: { detail: { width: number; height: number; duration: number } }) => void;
  onFullscreenChange?: (event: { detail: { fullscreen: boolean; orientation: 'vertical' | 'horizontal' } }) => void;
}

interface MbVideoState {
  paused: boolean;
  muted: boolean;
  fullscreen: boolean;
  hidden: boolean;
  /** From 0 to 1. */
  progress: number;
  /** The length in seconds; 0 until the video has loaded. */
  duration: number;
}

type Flag = 'paused' | 'muted' | 'fullscreen';

/** One video with its own controls. It loads when it is first played. */
export class MbVideo extends MbDataComponent<MbVideoProps, MbVideoState> {
  state = {
    paused: !this.props.autoplay && (this.props.paused ?? true),
    muted: this.props.muted ?? true,
    fullscreen: false,
    hidden: false,
    progress: 0,
    duration: 0,
  } as MbVideoState;

  private player = createRef<VideoViewHandle>();
  /** Whether the film is wider than high. Phones say so of upright films, too: full screen follows how the phone is held. */
  private isLandscape = false;
  /** Whether the film has loaded. Until then players report 0 as its position. */
  private hasLoaded = false;

  componentDidMount() {
    super.componentDidMount();
    if (!this.state.paused) this.props.onPlay?.();
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    if (this.state.fullscreen) void orientation.lockToPortrait();
  }

  // What pages call

  play() {
    this.setState({ paused: false }, this.props.onPlay);
  }

  pause() {
    this.setState({ paused: true }, this.props.onPause);
  }

  seek(seconds: number) {
    this.player.current?.seek(seconds);
  }

  show() {
    this.setState({ hidden: false, paused: this.props.paused ?? true });
  }

  hide() {
    if (this.state.fullscreen) this.setFullscreen(false);
    this.hasLoaded = false;
    this.setState({ hidden: true, paused: true });
  }

  // How it works

  private toggle(flag: Flag) {
    this.setState((state) => ({ ...state, [flag]: !state[flag] }));
  }

  private setFullscreen(fullscreen: boolean) {
    if (!fullscreen) void orientation.lockToPortrait();
    else if (this.isLandscape) void orientation.followPhone();
    this.hasLoaded = false;
    this.setState({ fullscreen });
    this.props.onFullscreenChange?.({ detail: { fullscreen, orientation: this.isLandscape ? 'horizontal' : 'vertical' } });
  }

  /** Takes the film's measures. Full screen has a new player, which goes on where the last one stopped. */
  private loaded: VideoViewProps['onLoad'] = ({ duration, naturalSize: { width, height, orientation } }) => {
    this.isLandscape = orientation === 'landscape';
    if (this.state.progress) this.seek(this.state.progress * duration);
    this.hasLoaded = true;
    this.setState({ duration });
    this.props.onLoadedMetaData?.({ detail: { width, height, duration } });
  };

  private progressed: VideoViewProps['onProgress'] = ({ currentTime }) => {
    // The first report may come before the length has been taken over.
    if (this.hasLoaded) this.setState(({ duration }) => ({ progress: duration && currentTime / duration }));
  };

  private ended = () => {
    if (this.props.repeat) return;
    this.seek(0);
    this.setState({ progress: 0 });
    this.pause();
  };

  private get source() {
    const { url, source } = this.props;
    const value = this.getShownValue() || url;
    if (!value) return source;
    const uri = videoUrl(value);
    return uri ? { uri } : undefined;
  }

  render() {
    const { style } = this.props;
    const { fullscreen, hidden, paused } = this.state;
    if (hidden) return null;
    // Without a height of its own the video fills its place.
    const { height, aspectRatio } = StyleSheet.flatten(style) ?? {};
    const ground = [styles.ground, !(height || aspectRatio) && styles.video, style];
    if (!fullscreen) {
      return (
        <View style={ground}>
          {this.renderVideo()}
          {!paused && <Sight navigation={this.page?.getTopPage().props.navigation} onLeave={() => this.pause()} />}
        </View>
      );
    }
    const leave = () => this.setFullscreen(false);
    return (
      <>
        <View style={ground} />
        <Modal visible supportedOrientations={['portrait', 'landscape']} onRequestClose={leave}>
          <InOwnWindow>
            <View style={[styles.ground, styles.video]}>{this.renderVideo()}</View>
          </InOwnWindow>
        </Modal>
      </>
    );
  }

  private renderVideo() {
    const { showPausedView = true, repeat, resizeMode, poster, volume, onPress } = this.props;
    const { paused, muted, fullscreen, progress, duration } = this.state;
    return (
      <View style={styles.video}>
        {(!paused || duration > 0 || !!poster) && (
          <VideoView
            ref={this.player}
            source={this.source}
            {...{ paused, muted, repeat, resizeMode, poster, volume }}
            onLoad={this.loaded}
            onProgress={this.progressed}
            onEnd={this.ended}
            // After a failure the play button comes back, and a press on it tries again.
            onError={() => {
              this.hasLoaded = false;
              this.pause();
            }}
            style={StyleSheet.absoluteFill}
          />
        )}
        <PressArea
          accessibilityLabel="视频"
          activeOpacity={1}
          onPress={(!fullscreen && onPress) || (() => (paused ? this.play() : this.pause()))}
          style={styles.middle}
        >
          {paused && showPausedView && !fullscreen && (
            <PressArea accessibilityLabel="播放" onPress={() => this.play()} style={styles.start}>
              <View style={styles.ring}>
                <Icon5 type="ii" name="play" size={30} color="white" style={styles.triangle} />
              </View>
              {duration > 0 && (
                <Words size="small" color="white" style={styles.time}>
                  {[progress * duration, duration].map(minutesAndSeconds).join('/')}
                </Words>
              )}
            </PressArea>
          )}
        </PressArea>
        {this.renderBar()}
      </View>
    );
  }

  private renderBar() {
    const { showProgressView = true, showPlayButton, showMuteButton = true, showFullScreenButton } = this.props;
    const { paused, muted, fullscreen, progress, duration } = this.state;
    if (!duration) return null;
    return (
      <Bar isFullscreen={fullscreen} bottom={this.props.controlsInset}>
        {(showPlayButton || fullscreen) && (
          <BarButton label={paused ? '播放' : '暂停'} type="ii" icon={paused ? 'play' : 'pause'} onPress={() => this.toggle('paused')} />
        )}
        {showProgressView && (
          <PlayBar
            position={progress * duration}
            duration={duration}
            hidesTimes={!fullscreen && !this.props.showProgressTime}
            onSeek={(to) => {
              this.seek(to);
              this.setState({ progress: to / duration });
            }}
          />
        )}
        {showMuteButton && (
          <BarButton label="静音" type="mci" icon={muted ? 'volume-off' : 'volume-high'} onPress={() => this.toggle('muted')} />
        )}
        {showFullScreenButton && (
          <BarButton
            label="全屏"
            type="ii"
            icon={fullscreen ? 'contract' : 'expand'}
            onPress={() => this.setFullscreen(!fullscreen)}
          />
        )}
      </Bar>
    );
  }
}

/** The bar with the controls. In full screen it stays clear of the phone's own buttons, at whichever side they are. */
function Bar({ isFullscreen, bottom = edge, children }: { isFullscreen: boolean; bottom?: number; children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const place = isFullscreen
    ? { left: edge + insets.left, right: edge + insets.right, bottom: edge + insets.bottom }
    : { left: edge, right: edge, bottom };
  return <View style={[styles.bar, place]}>{children}</View>;
}

const edge = 12;

const BarButton = ({ label, type, icon, onPress }: { label: string; type: string; icon: string; onPress: () => void }) => (
  <PressArea accessibilityLabel={label} hitSlop={6} onPress={onPress} style={styles.barButton}>
    <Icon5 type={type} name={icon} size={20} color="white" />
  </PressArea>
);

const styles = StyleSheet.create({
  ground: { backgroundColor: 'black' },
  video: { flex: 1, overflow: 'hidden' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  start: { alignItems: 'center', gap: 8 },
  ring: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 32,
    backgroundColor: '#0004',
  },
  triangle: { marginLeft: 4 },
  bar: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundColor: '#0006',
  },
  barButton: { padding: 4 },
  time: { fontVariant: ['tabular-nums'] },
});
