/*
 * Shows pictures side by side on a strip and turns touches, the mouse wheel and arrow keys into
 * swiping, zooming and closing. A touch starts without a gesture; follow decides which one it is
 * from the movement, and release completes it or, if none was found, counts a tap. The position of
 * the enlarged picture is kept twice, as plain numbers to calculate with and as animated values to
 * draw. Nothing can be placed before measure has found the frame and its middle, to which all
 * points relate.
 */
import { Component, useEffect, useState, type ComponentRef } from 'react';
import {
  Animated,
  Image,
  PanResponder,
  StyleSheet,
  TouchableOpacity,
  View,
  type GestureResponderEvent,
  type PanResponderGestureState,
} from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { globals } from '#/framework/core/globals';
import { t } from '#/framework/core/i18n';
import { bounded } from '#/framework/core/values/bounded';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { afterSwipe, fitted, settle, whole, zoom } from '#/framework/runtime/overlays/pictureZoom';
import type { Placement, Point, Size } from '#/framework/runtime/overlays/pictureZoom';

export interface Picture {
  url: string;
}

interface ViewerProps {
  pictures: Picture[];
  /**
   * Only the picture to begin with; after that the viewer keeps its own index in its state.
   */
  index: number;
  close: () => void;
  /** A finger has stayed on the picture with that index. */
  onHold?: (index: number) => void;
}

/**
 * The second tap must end within this many milliseconds after the end of the first.
 */
const doubleTap = { within: 250, factor: 2.5 };
/** In milliseconds. */
const longPress = 500;
/** Moves shorter than this are taps. */
const slack = 8;

// Gestures set these values by hand, which the native driver does not take.
const move = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 200, useNativeDriver: false });

/**
 * Pictures over the whole screen. Swipe between them, pinch or tap twice to enlarge; a tap or a swipe down closes.
 * A mouse drags and wheels, and the arrow keys turn.
 */
export class PictureViewer extends Component<ViewerProps, { index: number; frame: Size }> {
  /**
   * The frame has no size until measure has run after the first layout.
   */
  state = { index: this.props.index, frame: { width: 0, height: 0 } };

  /**
   * The sideways shift of the whole strip: at rest it is minus the index times the frame's width.
   */
  private strip = new Animated.Value(0);
  private drop = new Animated.Value(0);
  /**
   * What is drawn. It may still be on its way to the placement, so calculations start from the
   * placement instead.
   */
  private enlarged = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
  private placement = whole;
  /**
   * The pictures' own sizes by position, filled in as they load; until then settle takes the
   * frame's size.
   */
  private sizes = new Map<number, Size>();

  private area: ComponentRef<typeof View> | null = null;
  private middle: Point = { x: 0, y: 0 };
  /**
   * Undefined from the touch until it has moved far enough, been joined by a second finger or
   * stayed long enough. A touch that ends with it undefined is a tap.
   */
  private gesture?: 'swipe' | 'drop' | 'pan' | 'pinch' | 'hold';
  private last: { point: Point; distance: number } = { point: this.middle, distance: 0 };
  /**
   * Set while a first tap waits to see whether a second one follows.
   */
  private tap?: ReturnType<typeof setTimeout>;
  private staying?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    // Otherwise a waiting tap could still call close, or a staying finger onHold, after the viewer
    // has gone.
    clearTimeout(this.tap);
    clearTimeout(this.staying);
  }

  // Moving

  private place(placement: Placement, softly = false) {
    // Set at once even when the drawing moves softly, so that the next gesture starts from the
    // goal and not from a point on the way.
    this.placement = placement;
    for (const key of ['scale', 'x', 'y'] as const) {
      if (softly) move(this.enlarged[key], placement[key]).start();
      else this.enlarged[key].setValue(placement[key]);
    }
  }

  private settle(placement: Placement, softly = true) {
    const { index, frame } = this.state;
    this.place(settle(placement, this.sizes.get(index) ?? frame, frame), softly);
  }

  private open(index: number) {
    const next = bounded(index, 0, this.props.pictures.length - 1);
    // Moves even if the index stays the same, because a swipe that was too short has to slide
    // back.
    move(this.strip, -next * this.state.frame.width).start();
    if (next === this.state.index) return;
    // The next picture begins unenlarged, as all pictures share one placement.
    this.place(whole);
    this.setState({ index: next });
  }

  // Touch and mouse

  private touches({ nativeEvent }: GestureResponderEvent) {
    // A single finger stands for both, which gives its own point and a distance of 0; so a
    // distance above 0 means two fingers. An event without touches is itself taken as the point.
    // Fingers at x 100 and 200 with the middle at 160 give x -10 and, at equal height, a distance
    // of 100.
    const [a, b = a] = nativeEvent.touches.length ? nativeEvent.touches : [nativeEvent];
    return {
      point: { x: (a.pageX + b.pageX) / 2 - this.middle.x, y: (a.pageY + b.pageY) / 2 - this.middle.y },
      distance: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY),
    };
  }

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: (event) => {
      this.gesture = undefined;
      this.last = this.touches(event);
      clearTimeout(this.staying);
      // Without onHold no timer starts, and a finger that stays and lifts again is an ordinary
      // tap.
      if (this.props.onHold) this.staying = setTimeout(this.hold, longPress);
    },
    onPanResponderMove: (event, state) => this.follow(event, state),
    onPanResponderRelease: (_event, state) => this.release(state),
    // A touch taken over by something else before it became a gesture must not end in release,
    // which would count it as a tap.
    onPanResponderTerminate: (_event, state) => this.gesture && this.release(state),
  });

  private hold = () => {
    // The timer keeps running while the finger moves, so a gesture that has begun meanwhile wins
    // here.
    if (this.gesture) return;
    this.gesture = 'hold';
    this.props.onHold?.(this.state.index);
  };

  private follow(event: GestureResponderEvent, { dx, dy }: PanResponderGestureState) {
    const { point, distance } = this.touches(event);
    const { last } = this;
    this.last = { point, distance };
    // When a finger joins or leaves, the middle point jumps, say from 100 to 150. This move then
    // only sets the new starting point; otherwise the picture would jump too.
    const began = (distance > 0) !== (last.distance > 0);
    // A chosen gesture stays, except that a second finger makes it a pinch and lifting one turns
    // the pinch into a pan.
    if (distance) this.gesture = 'pinch';
    else if (this.gesture === 'pinch') this.gesture = 'pan';
    else if (!this.gesture && Math.hypot(dx, dy) > slack) {
      // An enlarged picture is panned. Otherwise 20 down and 5 sideways is a drop, while 20 up and
      // 5 sideways is a swipe, since dy is then negative.
      this.gesture = this.placement.scale > 1 ? 'pan' : dy > Math.abs(dx) ? 'drop' : 'swipe';
    }
    if (began) return;

    const { scale, x, y } = this.placement;
    const moved = { scale, x: x + point.x - last.point.x, y: y + point.y - last.point.y };
    // A distance that grows from 100 to 120 enlarges by 1.2. The last distance cannot be 0 here,
    // because a pinch that has just begun returned above. A pinch is settled only on release, a
    // pan at every move.
    if (this.gesture === 'pinch') this.place(zoom(moved, distance / last.distance, point));
    else if (this.gesture === 'pan') this.settle(moved, false);
    else if (this.gesture === 'drop') this.drop.setValue(Math.max(dy, 0));
    else if (this.gesture === 'swipe') this.strip.setValue(dx - this.state.index * this.state.frame.width);
  }

  private release({ dx, dy, vx, vy }: PanResponderGestureState) {
    const { index, frame } = this.state;
    clearTimeout(this.staying);
    // The hold has already done its work when its time was up, so lifting the finger must not
    // close the viewer as well.
    if (this.gesture === 'hold') return;
    if (!this.gesture) this.tapped(this.last.point);
    else if (this.gesture === 'swipe') this.open(afterSwipe(index, this.props.pictures.length, dx, vx, frame.width));
    else if (this.gesture !== 'drop') this.settle(this.placement);
    else if (dy > frame.height / 6 || vy > 0.5) this.props.close();
    else move(this.drop, 0).start();
  }

  /** One tap closes, as soon as it is clear that no second one follows. */
  private tapped(point: Point) {
    // The mark is cleared below on a second tap, so that a third one counts as a first again. Two
    // taps enlarge a whole picture around the point and bring an enlarged one back.
    const again = this.tap !== undefined;
    clearTimeout(this.tap);
    this.tap = undefined;
    if (again) this.settle(this.placement.scale > 1 ? whole : zoom(this.placement, doubleTap.factor, point));
    else this.tap = setTimeout(this.props.close, doubleTap.within);
  }

  // Wheel and keys, in a browser

  readonly browserEvents: object = {
    tabIndex: 0,
    // Some browsers make a tap of a finger that has stayed, on whatever lies there now.
    onTouchEnd: (event: Event) => this.gesture === 'hold' && event.preventDefault(),
    onWheel: ({ nativeEvent: { deltaY, pageX, pageY } }: any) => {
      const point = { x: pageX - this.middle.x, y: pageY - this.middle.y };
      // The exponent makes equal turns cancel out: a deltaY of -100 enlarges by about 1.28, and
      // 100 shrinks by the same factor.
      this.settle(zoom(this.placement, Math.exp(-deltaY / 400), point), false);
    },
    onKeyDown: ({ nativeEvent: { key } }: any) => {
      if (key === 'ArrowLeft') this.open(this.state.index - 1);
      if (key === 'ArrowRight') this.open(this.state.index + 1);
    },
  };

  private measure = () => {
    this.area?.measureInWindow((x, y, width, height) => {
      this.middle = { x: x + width / 2, y: y + height / 2 };
      // Takes the new width directly, since the state does not have it yet, and without animation,
      // so that the current picture stays in place when the window changes its size.
      this.strip.setValue(-this.state.index * width);
      this.setState({ frame: { width, height } });
    });
    // The arrow keys reach the area only while it has the focus.
    this.area?.focus();
  };

  render() {
    const { index, frame } = this.state;
    const { scale, x, y } = this.enlarged;
    // The shift stands before the scale, so it is in screen points and is not multiplied by the
    // enlargement.
    const zoomed = { transform: [{ translateX: x }, { translateY: y }, { scale }] };
    const moved = { transform: [{ translateX: this.strip }, { translateY: this.drop }] };
    // The ground clears as the picture is drawn down: at 200 its opacity is 0.65, and from 400 on
    // it stays at 0.3.
    const shade = this.drop.interpolate({ inputRange: [0, 400], outputRange: [1, 0.3], extrapolate: 'clamp' });
    return (
      <View style={styles.fill}>
        <Animated.View style={[styles.fill, styles.ground, { opacity: shade }]} />
        <SafeAreaView style={styles.fill}>
          <View
            ref={(area) => void (this.area = area)}
            onLayout={this.measure}
            role="img"
            accessibilityLabel={`图片${index + 1}，共${this.props.pictures.length}张`}
            style={styles.area}
            {...this.responder.panHandlers}
            {...this.browserEvents}
          >
            <Animated.View style={[styles.fill, moved]}>
              {this.props.pictures.map(
                ({ url }, position) =>
                  Math.abs(position - index) <= 1 && (
                    <Animated.View
                      key={position}
                      style={[styles.page, { left: position * frame.width, ...frame }, position === index && zoomed]}
                    >
                      <FittedPicture url={url} frame={frame} onSize={(size) => this.sizes.set(position, size)} />
                    </Animated.View>
                  ),
              )}
            </Animated.View>
          </View>
        </SafeAreaView>
        {this.props.pictures.length > 1 && (
          <View pointerEvents="none" style={[styles.count, { top: globals.systemInfo.statusBarHeight }]}>
            <Words size="medium" color="white">
              {index + 1}/{this.props.pictures.length}
            </Words>
          </View>
        )}
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('common_close')}
          onPress={this.props.close}
          style={[styles.back, { top: globals.systemInfo.statusBarHeight }]}
        >
          <Icon5 type="antdesign" name="left" size={20} color="white" />
        </TouchableOpacity>
      </View>
    );
  }
}

function FittedPicture({ url, frame, onSize }: { url: string; frame: Size; onSize: (size: Size) => void }) {
  // Undefined while the size is being fetched; the picture is drawn only when its size is known,
  // since fitted needs it.
  const [size, setSize] = useState<Size | 'failed'>();
  useEffect(() => {
    // An answer that comes after the picture has gone or its url has changed is dropped.
    let here = true;
    const loaded = (width: number, height: number) => {
      if (!here) return;
      onSize({ width, height });
      setSize({ width, height });
    };
    Image.getSize(url, loaded, () => here && setSize('failed'));
    return () => void (here = false);
  }, [url]);
  if (!size) return <Busy color="white" />;
  if (size === 'failed') return <Icon5 type="antdesign" name="picture" size={48} color="#666" />;
  return <Image source={{ uri: url }} style={fitted(size, frame)} />;
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  ground: { backgroundColor: 'black' },
  // The browser leaves pinches and drags to the viewer.
  area: { flex: 1, overflow: 'hidden', outlineWidth: 0, touchAction: 'none', userSelect: 'none' } as object,
  page: { position: 'absolute', top: 0, alignItems: 'center', justifyContent: 'center' },
  count: { position: 'absolute', left: 0, right: 0, height: 44, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', left: 4, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
