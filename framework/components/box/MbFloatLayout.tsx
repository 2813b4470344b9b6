import type { ReactNode } from 'react';
import { Animated, Modal, Platform, StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { PanelHead, type PanelAction } from '#/framework/components/box/PanelHead';
import { Kept } from '#/framework/runtime/layout/Kept';
import { Cover, GestureBar, InOwnWindow, InSafeArea } from '#/framework/runtime/layout/SafeArea';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { Control } from '#/framework/runtime/page/Control';
import { onBackButton } from '#/platform/backButton';

const round = 12;

/** Taps that follow each other sooner, in milliseconds, belong together. */
const restless = 400;

/** How a panel stands at an edge: which of its measures `floatSize` is, and on which side of its place it hides. */
const edges = {
  bottom: {
    size: 'height',
    move: 'translateY',
    hidden: 1,
    place: { justifyContent: 'flex-end' },
    corners: { borderTopLeftRadius: round, borderTopRightRadius: round },
  },
  top: {
    size: 'height',
    move: 'translateY',
    hidden: -1,
    place: { justifyContent: 'flex-start' },
    corners: { borderBottomLeftRadius: round, borderBottomRightRadius: round },
  },
  left: { size: 'width', move: 'translateX', hidden: -1, place: { flexDirection: 'row' }, corners: {} },
  right: { size: 'width', move: 'translateX', hidden: 1, place: { flexDirection: 'row-reverse' }, corners: {} },
} as const;

interface MbFloatLayoutProps {
  /** The edge of the page from which it slides in; in the centre it fades in. */
  floatPosition?: keyof typeof edges | 'center';
  /** The panel's share of the page: from the edge inwards, and in the centre both ways. */
  floatSize?: DimensionValue;
  /** 'fixed' lies over the whole screen, also over what surrounds the page. Its content lives while it is shown. */
  position?: 'absolute' | 'fixed';
  /** Of the movement, in milliseconds. A window that fades takes its own time. */
  floatDuration?: number;
  /** A tap beside the content closes it, and the back button does. */
  isCancelable?: boolean;
  /** A panel from below has a head then, with ✕ and perhaps something to do. */
  title?: string;
  action?: PanelAction;
  /** Of a layer over the whole screen that has no title: how it is announced. */
  accessibilityLabel?: string;
  /** Of the panel. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface FloatState {
  isShown: boolean;
  /** Some go on tapping where the button was that has brought it: that is not meant for what stands there now. */
  isArriving?: boolean;
  /** On its way out nothing in it can be pressed any more. */
  isLeaving?: boolean;
  width: number;
  height: number;
}

/**
 * A layer over the page. Its content lives as long as the page does, shown or not: an embedded page with an id is the
 * holder's member of that name, and finds the layer as a member of `hostPage`.
 */
export class MbFloatLayout extends Control<MbFloatLayoutProps, FloatState> {
  state: FloatState = { isShown: false, width: 0, height: 0 };

  private progress = new Animated.Value(this.isFading ? 1 : 0);
  private aim: 0 | 1 = 0;
  private lastTap = 0;
  private backButton?: { remove(): void };
  private stopWatching?: () => void;
  private arriving?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    clearTimeout(this.arriving);
    this.stopWatching?.();
    this.backButton?.remove();
    super.componentWillUnmount();
  }

  show(callback?: () => void) {
    this.lastTap = performance.now();
    this.backButton ??= onBackButton(() => this.leave());
    // Over the whole screen it would lie over other pages, too.
    if (this.props.position === 'fixed') this.stopWatching ??= this.page.props.navigation?.addListener('blur', this.hide);
    clearTimeout(this.arriving);
    this.arriving = setTimeout(() => this.setState({ isArriving: false }), restless);
    this.setState({ isShown: true, isArriving: true, isLeaving: false }, () => {
      this.move(1);
      callback?.();
    });
  }

  hide = () => {
    this.stopWatching?.();
    this.stopWatching = undefined;
    this.backButton?.remove();
    this.backButton = undefined;
    this.setState({ isLeaving: true });
    this.move(0, () => this.setState({ isShown: false }));
  };

  /** Those taps do not close it either. */
  private tapBeside = () => {
    const pause = performance.now() - this.lastTap;
    this.lastTap += pause;
    if (pause > restless && this.props.isCancelable !== false) this.hide();
  };

  /** In the middle of the screen its window fades in and out: that takes no drawing for each frame. */
  private get isFading() {
    return this.props.position === 'fixed' && this.props.floatPosition === 'center';
  }

  /** Under another screen it stops midway: unless it has turned round, it has arrived all the same. */
  private move(toValue: 0 | 1, then?: () => void) {
    this.aim = toValue;
    if (this.isFading) return then?.();
    const { floatDuration: duration = 250 } = this.props;
    const movement = Animated.timing(this.progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });
    movement.start(() => this.aim === toValue && then?.());
  }

  /** The back button means this layer only while nothing lies above its page. */
  private leave() {
    const { isCancelable = true } = this.props;
    const isMeant = isCancelable && this.page.getTopPage().props.navigation?.isFocused() !== false;
    if (isMeant) this.hide();
    return isMeant;
  }

  render() {
    const { floatPosition = 'bottom', floatSize = '80%', position } = this.props;
    const { title, accessibilityLabel = title, action, style, children } = this.props;
    const { isShown, isArriving, isLeaving, ...panel } = this.state;
    const { progress } = this;
    const edge = floatPosition === 'center' ? undefined : edges[floatPosition];
    const slide = edge && {
      [edge.move]: progress.interpolate({ inputRange: [0, 1], outputRange: [edge.hidden * panel[edge.size], 0] }),
    };
    const layer = (
      <Cover style={styles.layer}>
        <Kept hidden={!isShown && !this.isFading} style={[StyleSheet.absoluteFill, isLeaving && styles.untouched]}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: progress }]} />
          <Mask onPress={this.tapBeside} style={edge ? edge.place : styles.centre}>
            <Animated.View
              onLayout={({ nativeEvent: { layout } }) => this.setState({ width: layout.width, height: layout.height })}
              style={[
                edge
                  ? [styles.sheet, edge.corners, { [edge.size]: floatSize, opacity: panel[edge.size] ? 1 : 0, transform: [slide] }]
                  : [styles.panel, { width: floatSize, height: floatSize, opacity: progress }],
                style,
                isArriving && styles.untouched,
              ]}
            >
              {title && <PanelHead title={title} close={this.hide} action={action} />}
              {floatPosition === 'bottom' ? <InSafeArea>{children}</InSafeArea> : children}
              {floatPosition === 'bottom' && <GestureBar />}
            </Animated.View>
          </Mask>
        </Kept>
      </Cover>
    );
    if (position !== 'fixed') return layer;
    const { navigation } = this.page.getTopPage().props;
    const { isFading } = this;
    return (
      <Window {...{ isShown, isFading, navigation, accessibilityLabel }} leave={() => void this.leave()}>
        {layer}
      </Window>
    );
  }
}

interface WindowProps {
  isShown: boolean;
  isFading: boolean;
  navigation?: NavigationHandle;
  accessibilityLabel?: string;
  leave: () => void;
  children: ReactNode;
}

/** Above all screens, so it is there only while the member looks at its own. */
const Window = ({ isShown, isFading, navigation, accessibilityLabel, leave, children }: WindowProps) =>
  useFocus(navigation) && (
    <Modal
      transparent
      visible={isShown}
      animationType={isFading ? 'fade' : 'none'}
      onRequestClose={leave}
      accessibilityLabel={accessibilityLabel}
    >
      <InOwnWindow>{children}</InOwnWindow>
    </Modal>
  );

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  layer: { zIndex: 999 },
  dim: { backgroundColor: '#00000030' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  panel: { justifyContent: 'center' },
  sheet: { overflow: 'hidden', backgroundColor: 'white' },
});
