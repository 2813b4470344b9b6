/*
 * Shows a title row with an arrow, and under it content that a tap reveals or hides. The props
 * give the first title and the first open state; from then on rendering reads both from the state,
 * which `toggle` and `setTitle` change.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Colors } from '#/framework/runtime/navigation/cm';
import { Control } from '#/framework/runtime/page/Control';

interface MbCollapseProps {
  title?: string;
  /** Whether it is open at first. */
  open?: boolean;
  /** Another name for `open`. */
  isOpen?: boolean;
  onChange?: (isOpen: boolean) => void;
  /** Whether there is a line under the title. */
  hasBorder?: boolean;
  headerColor?: string;
  headerHeight?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** The style of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A section that a tap on its title opens and closes. The content lives on while it is closed. */
export class MbCollapse extends Control<MbCollapseProps, { isOpen: boolean; title?: string }> {
  /**
   * `open` wins even when it is false, as `??` passes over null and undefined only: `open` false
   * with `isOpen` true starts closed.
   */
  state = { isOpen: !!(this.props.open ?? this.props.isOpen), title: this.props.title };

  /**
   * Replaces the shown title from outside, while the `title` prop keeps its old text.
   */
  setTitle(title: string) {
    this.setState({ title });
  }

  private toggle = () => {
    const isOpen = !this.state.isOpen;
    // The event is fired from the callback of `setState`, so a handler that looks at this control
    // finds the new state in place.
    this.setState({ isOpen }, () => this.fire('onChange', isOpen));
  };

  render() {
    const { hasBorder, headerColor, headerHeight = 50, titleStyle, style, children } = this.props;
    const { isOpen, title } = this.state;
    // `titleStyle` stands after this size in the style list and can override it.
    const fontSize = DefaultTheme.getSize('font-size-medium');
    return (
      <View>
        <PressArea
          aria-expanded={isOpen}
          onPress={this.toggle}
          style={[styles.head, { height: headerHeight, backgroundColor: headerColor }, hasBorder && styles.line]}
        >
          <Text numberOfLines={1} style={[styles.title, { fontSize }, titleStyle]}>
            {title}
          </Text>
          <Icon5 type="antdesign" name={isOpen ? 'down' : 'right'} size={16} color="#bbb" />
        </PressArea>
        <View style={[style, !isOpen && styles.closed]}>{children}</View>
      </View>
    );
  }
}

/**
 * `closed` is applied after the given `style`, so a `display` set there cannot keep the content
 * visible.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor },
  title: { flex: 1, color: '#666' },
  closed: { display: 'none' },
});
