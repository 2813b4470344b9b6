import type { ReactNode } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { columnStyle, gradientStyle, rowStyle } from '#/framework/runtime/layout/boxStyle';
import type { ColumnStyleProps, GradientProps, RowStyleProps } from '#/framework/runtime/layout/boxStyle';
import { Control } from '#/framework/runtime/page/Control';

interface HideableProps extends GradientProps, Omit<TouchableOpacityProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  isHidden?: boolean;
  /** 'release' drops the content of a hidden view; anything else keeps it alive. */
  hideType?: string;
  /** 'state': `hide` and `show` decide; 'props': `isHidden` does. */
  valueSource?: 'state' | 'props';
}

/** Properties that a box reads itself and keeps from the drawn view, which would misunderstand them. */
const ownProps = new Set(
  (
    'isHidden hideType valueSource colors locations useAngle angle ' +
    'backgroundColor height width centered justifyContent flexWrap center_x center_y'
  ).split(' '),
);

/** A box that hides on request. It can be pressed where a handler waits for that. */
abstract class HideableView<Props> extends Control<Props & HideableProps, { hidden: boolean; release: boolean }> {
  state = { hidden: !!this.props.isHidden, release: this.releases };

  private get releases() {
    return (this.props.hideType ?? 'release') === 'release';
  }

  hide({ release }: { release?: boolean } = {}) {
    if (this.state.hidden) return;
    if (release === undefined) this.hidden(true);
    else this.setState({ hidden: true, release });
  }

  show() {
    if (this.state.hidden) this.hidden(false);
  }

  hidden(hidden: boolean) {
    this.setState(({ release }) => ({ hidden, release: hidden ? release : this.releases }));
  }

  abstract getStyle(): ViewStyle;

  render() {
    const { isHidden, valueSource, style } = this.props;
    const hidden = valueSource === 'props' ? !!isHidden : this.state.hidden;
    if (hidden && this.state.release) return null;

    const kept: ViewStyle | false = hidden && { display: 'none', maxHeight: 0 };
    const given: StyleProp<ViewStyle> = [this.getStyle(), style, kept];
    const styles = [given, !StyleSheet.flatten(given)?.backgroundColor && gradientStyle(this.props)];
    const rest = Object.fromEntries(Object.entries(this.props).filter(([name]) => !ownProps.has(name)));
    const [onPress, onLongPress] = (['onPress', 'onLongPress'] as const).map((event) =>
      this.handles(event) ? (touch: GestureResponderEvent) => this.fire(event, touch) : undefined,
    );
    if (!onPress && !onLongPress) return <View {...rest} style={styles} />;
    const press = { activeOpacity: 0.7, ...rest, onPress, onLongPress };
    return <TouchableOpacity {...press} style={styles} />;
  }
}

export class Row extends HideableView<RowStyleProps> {
  getStyle() {
    return rowStyle(this.props);
  }
}

export class Column extends HideableView<ColumnStyleProps> {
  getStyle() {
    return columnStyle(this.props);
  }
}

export { Row as MbRow, Column as MbColumn };

/** The full-width column at the top of a screen. */
export function Root({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return <Column style={[{ width: '100%' }, style]}>{children}</Column>;
}
