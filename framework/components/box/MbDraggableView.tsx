import type { ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, View, type LayoutRectangle, type ViewStyle } from 'react-native';
import { isPressable, press, type PressProps } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { bounded } from '#/framework/core/values/bounded';
import { noteDrop } from '#/framework/runtime/navigation/strayTaps';
import { Control } from '#/framework/runtime/page/Control';

interface MbDraggableViewProps extends PressProps {
  /** The first place of the button, counted from the upper left corner. */
  x?: number;
  y?: number;
  /** Whether half of the button may hide behind the left and right edges. */
  isEdging?: boolean;
  accessibilityLabel?: string;
  children?: ReactNode;
}

type Size = Pick<LayoutRectangle, 'width' | 'height'>;

/** A button over the page that can be dragged anywhere within its parent. */
export class MbDraggableView extends Control<MbDraggableViewProps> {
  private place = { x: this.props.x ?? 0, y: this.props.y ?? 0 };
  private position = new Animated.ValueXY(this.place);
  private room: Size = { width: 0, height: 0 };
  private own: Size = { width: 50, height: 50 };

  private gestures = PanResponder.create({
    // Short moves are taps, and meant for the content.
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > 2,
    onPanResponderMove: (_event, { dx, dy }) => this.position.setValue(this.at(dx, dy)),
    onPanResponderRelease: (_event, { dx, dy }) => {
      this.place = this.at(dx, dy);
      noteDrop();
    },
    onPanResponderTerminate: (_event, { dx, dy }) => void (this.place = this.at(dx, dy)),
  });

  /** The place after a move by that much, kept within the parent. */
  private at(dx: number, dy: number) {
    const { own, room, place } = this;
    const beyond = this.props.isEdging ? own.width / 2 : 0;
    return {
      x: bounded(place.x + dx, -beyond, room.width - own.width + beyond),
      y: bounded(place.y + dy, 0, room.height - own.height),
    };
  }

  render() {
    const { accessibilityLabel, children } = this.props;
    return (
      <View onLayout={({ nativeEvent }) => void (this.room = nativeEvent.layout)} style={styles.room}>
        <Animated.View
          {...this.gestures.panHandlers}
          onLayout={({ nativeEvent }) => void (this.own = nativeEvent.layout)}
          style={[styles.view, { transform: this.position.getTranslateTransform() }]}
        >
          {isPressable(this) ? (
            <PressArea accessibilityLabel={accessibilityLabel} onPress={() => press(this)}>
              {children}
            </PressArea>
          ) : (
            children
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, zIndex: 999, pointerEvents: 'box-none' },
  view: { position: 'absolute', left: 0, top: 0, touchAction: 'none' } as ViewStyle,
});
