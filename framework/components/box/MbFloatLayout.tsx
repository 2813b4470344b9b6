import { Children, cloneElement, type ReactElement, type ReactNode, type Ref } from 'react';
import { Animated, Modal, Platform, StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { PanelHead, type PanelAction } from '#/framework/components/box/PanelHead';
import { Kept } from '#/framework/runtime/layout/Kept';
import { Cover, GestureBar, InOwnWindow, InSafeArea } from '#/framework/runtime/layout/SafeArea';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { Control } from '#/framework/runtime/page/Control';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { onBackButton } from '#/platform/backButton';
import { keyboard } from '#/platform/keyboard';

const round = 12;

/** Taps less than this many milliseconds apart belong together. */
const restless = 400;

/** For each edge of the page: whether `floatSize` is the panel's width or height, and where the panel hides. */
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
  /** 'fixed' covers the whole screen, also what surrounds the page. The content then lives only while it is shown. */
  position?: 'absolute' | 'fixed';
  /** The duration of the movement in milliseconds. A window that fades takes its own time. */
  floatDuration?: number;
  /** Whether a tap beside the content and the back button close the layer. */
  isCancelable?: boolean;
  /** A title gives a panel from below a head, with ✕ and, if wanted, an `action`. */
  title?: string;
  action?: PanelAction;
  /** How a screen reader announces a layer over the whole screen that has no title. */
  accessibilityLabel?: string;
  /** Whether the last part of the content is an embedded page, which `getBindPage` answers. */
  bindPage?: boolean;
  /** The panel's style. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface FloatState {
  isShown: boolean;
  /** Whether the layer has only just come. Taps in a row that opened it must not press what lies there now. */
  isArriving?: boolean;
  /** Whether the layer is sliding away. Nothing in it can be pressed any more. */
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

  bindPage?: MbComponent | null;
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
    void keyboard.dismiss();
    this.lastTap = performance.now();
    this.backButton ??= onBackButton(() => this.leave());
    // A layer over the whole screen closes when another page opens, which it would cover.
    if (this.props.position === 'fixed') this.stopWatching ??= this.page.props.navigation?.addListener('blur', this.hide);
    clearTimeout(this.arriving);
    this.arriving = setTimeout(() => this.setState({ isArriving: false }), restless);
    this.setState({ isShown: true, isArriving: true, isLeaving: false }, () => {
      this.move(1);
      callback?.();
    });
  }

  hide = () => {
    if (this.state.isShown) void keyboard.dismiss();
    this.stopWatching?.();
    this.stopWatching = undefined;
    this.backButton?.remove();
    this.backButton = undefined;
    this.setState({ isLeaving: true });
    this.move(0, () => this.setState({ isShown: false }));
  };

  getBindPage() {
    return this.bindPage;
  }

  private bind = (page: MbComponent | null) => void (this.bindPage = page);

  private get content() {
    const { bindPage, children } = this.props;
    if (!bindPage) return children;
    const parts = Children.toArray(children) as ReactElement<{ ref: Ref<MbComponent> }>[];
    return parts.map((part, index) => (index < parts.length - 1 ? part : cloneElement(part, { ref: this.bind })));
  }

  /** Closes the layer after a tap beside it, unless that tap belongs to those that have opened it. */
  private tapBeside = () => {
    const pause = performance.now() - this.lastTap;
    this.lastTap += pause;
    if (pause > restless && this.props.isCancelable !== false) this.hide();
  };

  /** Whether the layer fades in and out. In the middle of the screen its window does that, without drawing each frame. */
  private get isFading() {
    return this.props.position === 'fixed' && this.props.floatPosition === 'center';
  }

  /** Moves the layer in or out. Another screen above may stop the movement midway: it counts as finished all the same. */
  private move(toValue: 0 | 1, then?: () => void) {
    this.aim = toValue;
    if (this.isFading) return then?.();
    const { floatDuration: duration = 250 } = this.props;
    const movement = Animated.timing(this.progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });
    movement.start(() => this.aim === toValue && then?.());
  }

  /** Closes the layer on the back button, unless another screen lies above its page. */
  private leave() {
    const { isCancelable = true } = this.props;
    const isMeant = isCancelable && this.page.getTopPage().props.navigation?.isFocused() !== false;
    if (isMeant) this.hide();
    return isMeant;
  }

  render() {
    const { floatPosition = 'bottom', floatSize = '80%', position } = this.props;
    const { title, accessibilityLabel = title, action, style } = this.props;
    const { isShown, isArriving, isLeaving, ...panel } = this.state;
    const { progress, content } = this;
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
              {floatPosition === 'bottom' ? <InSafeArea>{content}</InSafeArea> : content}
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

/** A window above all screens. It is there only while the member looks at its own page. */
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
