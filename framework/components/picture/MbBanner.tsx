import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { isPressable } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbImage } from '#/framework/components/picture/MbImage';
import { MbVideo } from '#/framework/components/picture/MbVideo';
import { Picture } from '#/framework/components/picture/Picture';
import { rowOf } from '#/framework/components/row';
import { Pager } from '#/framework/components/tabs/Pager';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { isVideoUrl, isWebAddress, mediaUrls, pictureUrl } from '#/framework/core/files/attachment';
import type { Row } from '#/framework/data/entity';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { Control } from '#/framework/runtime/page/Control';

type VideoEvents = Pick<MbVideo['props'], 'onLoadedMetaData' | 'onFullscreenChange'>;

interface Item {
  url: string;
  /** The row with the picture. */
  data?: Row;
}

interface MbBannerProps extends VideoEvents {
  /** The data set whose rows have the files. Without one, in a list, the row's own files are shown. */
  dataset?: string;
  /** Pictures to show without a data set. */
  sources?: Item[] | Row;
  /** The field with the pictures. */
  bannerImage?: string;
  /** The field with the videos, which come first, and how they play. */
  videoConfig?: {
    bannerVideo?: string;
    /** The field with the video's cover. By default that is the first of the pictures. */
    cover?: string;
    muted?: boolean;
    autoPlay?: boolean;
    repeatPlay?: boolean;
    showFullScreenBtn?: boolean;
    /** Whether a video that stands still has the large play button. */
    showPausedView?: boolean;
  };
  /** Milliseconds until the next page comes by itself, at least 1000. */
  playInterval?: number;
  bannerHeight?: number;
  orientation?: 'horizontal' | 'vertical';
  imageResizeMode?: 'stretch' | 'contain' | 'cover' | 'center';
  /** The colour until a picture or film is there, by default the theme's. */
  ground?: string;
  /** Whether a tap on a picture opens it over the whole screen. */
  showImageViewer?: boolean;
  activeColor?: string;
  normalColor?: string;
  indicatorSize?: number;
  indicatorStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  onPress?: (data?: Row) => void;
}

/** A carousel of pictures and videos. */
export class MbBanner extends Control<MbBannerProps, { items?: Item[]; index: number }> {
  // Pictures that are known from the start are part of the first drawing.
  state: { items?: Item[]; index: number } = { index: 0, items: this.given };

  private pager: Pager | null = null;
  private videos = new Map<number, MbVideo>();
  private playing?: number;
  /** Whether turning the page has stopped a video. The next video that comes up then plays on. */
  private isInterrupted = false;
  /** Whether the first video is to play as soon as it is there. */
  private isAwaited = false;
  private timer?: ReturnType<typeof setTimeout>;
  /** Whether the data set has had an answer. Until then pictures may still come, though there are no rows. */
  private isAnswered = false;

  componentDidMount() {
    super.componentDidMount();
    const { dataset } = this.props;
    if (dataset) this.page?.dataStateManager.registerDataComponent(dataset, this.id, this);
    this.setAutoPlay();
    this.isAnswered = true;
  }

  componentDidUpdate({ playInterval }: MbBannerProps) {
    if (playInterval !== this.props.playInterval) this.setAutoPlay();
  }

  componentWillUnmount() {
    const { dataset } = this.props;
    clearTimeout(this.timer);
    if (dataset && this.isHeld) this.page?.dataStateManager.removeRegisteredDataCc(dataset, this.id);
    super.componentWillUnmount();
  }

  // What pages and data sets call

  addData(records: { data: Row }[]) {
    if (records.length || this.isAnswered) this.setItems(this.itemsOf(records.map(({ data }) => data)));
  }

  playVideo() {
    const video = this.videos.get(0);
    this.isAwaited = !video;
    video?.play();
  }

  pauseVideo() {
    this.isAwaited = false;
    this.videos.get(0)?.pause();
  }

  /** Stops the first video, and takes it back to its beginning. */
  stopVideo() {
    this.pauseVideo();
    this.videos.get(0)?.seek(0);
    this.isInterrupted = false;
    if (this.state.index) this.pager?.setPage(0, false);
  }

  goNext() {
    // The page does not turn while a film plays.
    if (this.playing === undefined) this.pager?.setPage((this.state.index + 1) % this.count);
    this.setAutoPlay();
  }

  /** Starts the wait for the next page anew. */
  setAutoPlay() {
    const { playInterval } = this.props;
    clearTimeout(this.timer);
    if (playInterval && this.count > 1) this.timer = setTimeout(() => this.goNext(), Math.max(playInterval, 1000));
  }

  // How it works

  private get count() {
    return this.state.items?.length ?? 0;
  }

  private get given() {
    const { dataset, sources = rowOf(this.holder)?.model.data } = this.props;
    if (dataset || !sources) return undefined;
    return Array.isArray(sources) ? sources : this.itemsOf([sources]);
  }

  private itemsOf(rows: Row[]): Item[] {
    const { bannerImage, videoConfig } = this.props;
    return [videoConfig?.bannerVideo, bannerImage].flatMap((field) =>
      rows.flatMap((data) =>
        !field || isWebAddress(data[field]) ? [] : mediaUrls(data[field]).map((url) => ({ url, data })),
      ),
    );
  }

  private setItems(items: Item[]) {
    const index = Math.min(this.state.index, Math.max(items.length - 1, 0));
    this.setState({ items, index }, () => this.setAutoPlay());
  }

  private turned = (index: number) => {
    this.setState({ index });
    const { playing } = this;
    if (playing !== undefined) {
      this.isInterrupted = true;
      this.videos.get(playing)?.pause();
    } else if (this.isInterrupted) {
      this.isInterrupted = false;
      this.videos.get(index)?.play();
    }
    if (this.props.videoConfig?.autoPlay) this.videos.get(index)?.play();
  };

  private hold(index: number, video: MbVideo | null) {
    if (!video) return void this.videos.delete(index);
    this.videos.set(index, video);
    if (this.isAwaited && !index) this.playVideo();
  }

  private press({ url, data }: Item) {
    const pictures = this.state.items!.filter((item) => !isVideoUrl(item.url));
    const position = pictures.findIndex((picture) => picture.url === url);
    if (this.props.showImageViewer && position >= 0) SiblingModal.showImageViewer(pictures, position);
    else this.fire('onPress', data);
  }

  /** The ground of pictures that are still to come. */
  private get awaited() {
    const { ground } = this.props;
    return ground ? { backgroundColor: ground } : DefaultTheme.Picture;
  }

  private renderItem = (item: Item, index: number) => {
    const { imageResizeMode = 'contain', ground, showImageViewer, videoConfig = {} } = this.props;
    const press = () => this.press(item);
    if (isVideoUrl(item.url)) {
      const { cover, muted = true, autoPlay, repeatPlay, showFullScreenBtn = true, showPausedView } = videoConfig;
      const picture = this.state.items!.find(({ url, data }) => data === item.data && !isVideoUrl(url));
      return (
        <MbVideo
          ref={(video) => this.hold(index, video)}
          source={{ uri: item.url }}
          poster={pictureUrl(cover && item.data?.[cover]) ?? picture?.url}
          autoplay={autoPlay && index === this.state.index}
          muted={muted}
          repeat={repeatPlay}
          showFullScreenButton={showFullScreenBtn}
          showPausedView={showPausedView}
          controlsInset={this.count > 1 ? dotsHeight : undefined}
          onPress={isPressable(this) ? press : undefined}
          onLoadedMetaData={(event) => this.fire('onLoadedMetaData', event)}
          onFullscreenChange={(event) => this.fire('onFullscreenChange', event)}
          onPlay={() => void (this.playing = index)}
          onPause={() => void (this.playing === index && (this.playing = undefined))}
          style={this.awaited}
        />
      );
    }
    const picture = <MbImage url={item.url} resizeMode={imageResizeMode} ground={ground} style={[styles.picture, !ground && styles.ground]} />;
    if (!showImageViewer && !isPressable(this)) return picture;
    return (
      <PressArea
        accessibilityLabel={`图片${index + 1}`}
        activeOpacity={0.8}
        onPress={press}
        style={styles.picture}
      >
        {picture}
      </PressArea>
    );
  };

  render() {
    const { bannerHeight = 133, orientation = 'horizontal', style, sources, dataset, ground } = this.props;
    const { items } = this.state;
    const box = [{ height: bannerHeight }, styles.ground, style];
    // Until it is known what comes, the place is kept, and looks like a picture that loads.
    if (!items) return <View style={box}>{(dataset || sources) && <Picture ground={ground} />}</View>;
    return (
      <View style={box}>
        {items.length > 1 ? (
          <>
            <Pager
              ref={(pager) => void (this.pager = pager)}
              accessibilityLabel="图片"
              orientation={orientation}
              pages={items.map(this.renderItem)}
              onPageSelected={this.turned}
              // The pager measures itself before it shows its first page.
              style={[styles.picture, this.awaited]}
            />
            {this.renderDots()}
          </>
        ) : (
          items[0] && this.renderItem(items[0], 0)
        )}
      </View>
    );
  }

  private renderDots() {
    const { orientation = 'horizontal', indicatorSize = 10, indicatorStyle } = this.props;
    const { activeColor = 'black', normalColor = 'rgb(230,230,230)' } = this.props;
    const dot = { width: indicatorSize, height: indicatorSize, borderRadius: indicatorSize / 2 };
    return (
      <View style={[styles.dots, orientation === 'horizontal' ? styles.below : styles.beside]}>
        {this.state.items!.map((_item, index) => (
          <PressArea
            key={index}
            accessibilityLabel={`第${index + 1}页`}
            onPress={() => this.pager?.setPage(index)}
            style={styles.dotCell}
          >
            <View style={[dot, { backgroundColor: index === this.state.index ? activeColor : normalColor }, indicatorStyle]} />
          </PressArea>
        ))}
      </View>
    );
  }
}

const dotsHeight = 28;

const styles = StyleSheet.create({
  ground: { backgroundColor: 'white' },
  picture: { width: '100%', height: '100%' },
  dots: { position: 'absolute', alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  below: { flexDirection: 'row', left: 0, right: 0, bottom: 0 },
  beside: { top: 0, bottom: 0, right: 0 },
  // A dot can be touched above the strip as well, which is too low for a finger.
  dotCell: { minWidth: 24, minHeight: 44, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 9 },
});
