/*
 * Draws a knob on a track and reports only when it is let go at the far end. The layout of the
 * track sets `room`, the distance the knob can travel, and the pan handlers move `position` within
 * it. A release short of the end goes to `reset`, which slides the knob back. After a full slide
 * the switch stays on and takes no further gesture until the page calls `reset`.
 */
import { Animated, PanResponder, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { bounded } from '#/framework/core/values/bounded';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Control } from '#/framework/runtime/page/Control';

interface MbSlideSwitchProps {
  /** The text in the track. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** Runs when the knob has arrived at the other end. */
  onFinish?: () => void;
}

/**
 * Also the width of the knob, so a track 300 wide leaves it 300 - 48 = 252 to travel.
 */
const height = 48;

/** A switch whose knob has to be slid all the way, for steps that a tap must not set off. */
export class MbSlideSwitch extends Control<MbSlideSwitchProps, { isOn: boolean }> {
  state = { isOn: false };

  private position = new Animated.Value(0);
  /**
   * Stays 0 until the first layout.
   */
  private room = 0;

  private at = (dx: number) => bounded(dx, 0, this.room);

  private gestures = PanResponder.create({
    onStartShouldSetPanResponder: () => !this.state.isOn,
    // Keeps a surrounding scroll view from taking over the gesture halfway.
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_event, { dx }) => this.position.setValue(this.at(dx)),
    onPanResponderRelease: (_event, { dx }) => {
      // Sliding beyond the end counts as arriving, since `at` holds the distance within `room`.
      // Before the layout both sides would be 0 and a mere tap would pass, hence the check for
      // more than 0.
      if (this.room > 0 && this.at(dx) === this.room) this.setState({ isOn: true }, () => void this.fire('onFinish'));
      else this.reset();
    },
  });

  /** Takes the knob back to the start. */
  reset() {
    this.setState({ isOn: false });
    // The web has no native animation driver.
    Animated.timing(this.position, { toValue: 0, duration: 150, useNativeDriver: Platform.OS !== 'web' }).start();
  }

  render() {
    const { title = '向右滑动', style } = this.props;
    const { isOn } = this.state;
    const knob = { backgroundColor: DefaultTheme.themeColor, transform: [{ translateX: this.position }] };
    return (
      <View
        onLayout={({ nativeEvent }) => void (this.room = nativeEvent.layout.width - height)}
        style={[styles.track, style]}
      >
        <Words quiet numberOfLines={1} style={styles.title}>
          {title}
        </Words>
        <Animated.View
          accessibilityRole="switch"
          accessibilityLabel={title}
          aria-checked={isOn}
          {...this.gestures.panHandlers}
          style={[styles.knob, knob]}
        >
          <Icon5 type="ii" name={isOn ? 'checkmark' : 'chevron-forward'} size={22} color="white" />
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  track: { height, justifyContent: 'center', borderRadius: height / 2, overflow: 'hidden', backgroundColor: '#ececf0' },
  title: { paddingHorizontal: height + 8, textAlign: 'center', userSelect: 'none' },
  knob: {
    position: 'absolute',
    left: 0,
    width: height,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: height / 2,
    touchAction: 'none',
  } as ViewStyle,
});
