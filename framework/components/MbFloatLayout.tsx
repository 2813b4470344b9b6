import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Control } from '#/framework/runtime/Control';
import { Kept } from '#/framework/runtime/Kept';
import { Mask } from '#/framework/runtime/Mask';
import { onBackButton } from '#/platform/backButton';

interface MbFloatLayoutProps {
  /** 'bottom' slides up from the page's edge, 'center' fades in. */
  floatPosition?: 'bottom' | 'center';
  /** The panel's share of the page: its height, and in the centre its width, too. */
  floatSize?: DimensionValue;
  /** Of the movement, in milliseconds. */
  floatDuration?: number;
  /** A tap beside the content closes it, and the back button does. */
  isCancelable?: boolean;
  /** Of the panel. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface FloatState {
  isShown: boolean;
  height: number;
}

/**
 * A layer over the page. Its content lives as long as the page does, shown or not: an embedded page with an id is the
 * holder's member of that name, and finds the layer as a member of `hostPage`.
 */
export class MbFloatLayout extends Control<MbFloatLayoutProps, FloatState> {
  state = { isShown: false, height: 0 };

  private progress = new Animated.Value(0);
  private backButton?: { remove(): void };

  componentWillUnmount() {
    this.backButton?.remove();
    super.componentWillUnmount();
  }

  show(callback?: () => void) {
    this.backButton ??= onBackButton(() => this.leave());
    this.setState({ isShown: true }, () => {
      this.move(1);
      callback?.();
    });
  }

  hide = () => {
    this.backButton?.remove();
    this.backButton = undefined;
    this.move(0, () => this.setState({ isShown: false }));
  };

  private move(toValue: 0 | 1, then?: () => void) {
    const { floatDuration: duration = 250 } = this.props;
    Animated.timing(this.progress, { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start(
      ({ finished }) => finished && then?.(),
    );
  }

  /** The back button means this layer only while nothing lies above its page. */
  private leave() {
    const { isCancelable = true } = this.props;
    const isMeant = isCancelable && this.page.getTopPage().props.navigation?.isFocused() !== false;
    if (isMeant) this.hide();
    return isMeant;
  }

  render() {
    const { floatPosition = 'bottom', floatSize = '80%', isCancelable = true, style, children } = this.props;
    const { isShown, height } = this.state;
    const { progress } = this;
    const isCentred = floatPosition === 'center';
    const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
    return (
      <Kept hidden={!isShown} style={styles.layer}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: progress }]} />
        <Mask onPress={() => isCancelable && this.hide()} style={isCentred ? styles.centre : styles.bottom}>
          <Animated.View
            onLayout={({ nativeEvent }) => this.setState({ height: nativeEvent.layout.height })}
            style={[
              { height: floatSize },
              isCentred && [styles.panel, { width: floatSize, opacity: progress }],
              !isCentred && [styles.sheet, { transform: [{ translateY }] }],
              style,
            ]}
          >
            {children}
            {!isCentred && <GestureBar />}
          </Animated.View>
        </Mask>
      </Kept>
    );
  }
}

const GestureBar = () => <View style={{ height: useSafeAreaInsets().bottom }} />;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 999 },
  dim: { backgroundColor: '#00000030' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  panel: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
});
