/*
 * Lets a row slide left over the tools that lie behind its right end. The pan gesture moves the
 * animated position directly, without rendering; on release, settle() decides between open and
 * closed, stores that in the state and animates the rest of the way. The rows share closeOther,
 * through which a new swipe closes the row left open before.
 */
import { Component, type ReactNode } from 'react';
import { Animated, PanResponder, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { bounded } from '#/framework/core/values/bounded';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Words } from '#/framework/runtime/layout/Words';
import { noteDrop } from '#/framework/runtime/navigation/strayTaps';

interface SwipeItem {
  title: string;
  onPress: () => void;
  color?: string;
}

interface SwipeRowProps {
  items: SwipeItem[];
  children: ReactNode;
}

/**
 * Used for the style and for the distance a row travels, which must agree: two tools make 120.
 */
const toolWidth = 60;

/** Closes the row whose tools are uncovered. There is one at most. */
let closeOther: (() => void) | undefined;

/** A row that uncovers its tools when it is swiped to the left. A tap on the row covers them again. */
export class SwipeRow extends Component<SwipeRowProps, { isOpen: boolean }> {
  state = { isOpen: false };

  /**
   * 0 when closed, minus the width of the tools when open.
   */
  private position = new Animated.Value(0);

  private get width() {
    return this.props.items.length * toolWidth;
  }

  /** The row's place while a finger has moved it by that much. */
  private placeOf = (distance: number) => bounded(distance - (this.state.isOpen ? this.width : 0), -this.width, 0);

  private gestures = PanResponder.create({
    // A move of -25 across and 10 down is taken, one of -25 and 30 is left to whatever scrolls. A
    // closed row ignores moves to the right.
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      Math.abs(dx) > Math.max(20, Math.abs(dy)) && (dx < 0 || this.state.isOpen),
    onPanResponderGrant: () => {
      // Closing this very row here would reset isOpen, and placeOf() would then reckon from the
      // wrong place.
      if (closeOther !== this.close) closeOther?.();
    },
    onPanResponderMove: (_event, { dx }) => this.position.setValue(this.placeOf(dx)),
    onPanResponderRelease: (_event, { dx }) => {
      noteDrop();
      // Half the width decides: with two tools, a closed row dropped at -70 opens, and at -50 it
      // goes back.
      this.settle(this.placeOf(dx) <= -this.width / 2);
    },
    // The state has not changed during the swipe, so this returns the row to where it began.
    onPanResponderTerminate: () => this.settle(this.state.isOpen),
    onPanResponderTerminationRequest: () => false,
  });

  componentWillUnmount() {
    // Otherwise the next swipe would close a row that is gone.
    if (closeOther === this.close) closeOther = undefined;
  }

  /**
   * One function for the row's whole life, since closeOther is compared with it.
   */
  close = () => this.settle(false);

  private settle(isOpen: boolean) {
    if (isOpen) closeOther = this.close;
    else if (closeOther === this.close) closeOther = undefined;
    this.setState({ isOpen });
    const toValue = isOpen ? -this.width : 0;
    Animated.timing(this.position, { toValue, duration: 100, useNativeDriver: Platform.OS !== 'web' }).start();
  }

  render() {
    const { items, children } = this.props;
    return (
      <View style={styles.row} {...this.gestures.panHandlers}>
        <View style={styles.tools} aria-hidden={!this.state.isOpen}>
          {items.map(({ title, onPress, color = DefaultTheme.getSysColor('danger') }) => (
            <PressArea key={title} onPress={onPress} style={[styles.tool, { backgroundColor: color }]}>
              <Words size="medium" color="white">
                {title}
              </Words>
            </PressArea>
          ))}
        </View>
        <Animated.View style={{ transform: [{ translateX: this.position }] }}>
          {children}
          {this.state.isOpen && <PressArea aria-hidden onPress={this.close} style={StyleSheet.absoluteFill} />}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // A browser leaves movements to the side to the row, and selects no text.
  row: { overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  tools: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
  tool: { width: toolWidth, alignItems: 'center', justifyContent: 'center' },
});
