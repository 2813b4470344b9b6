/*
 * Draws a title row and, below it, content that a tap shows or hides. The title and the open state
 * are copied from the props at construction, so later changes of those props do nothing;
 * `setTitle` changes the title afterwards. Closing only hides the content by style, so what it
 * holds is kept.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/Control';
import { Icon5 } from '#/framework/runtime/Icon5';

interface MbCollapseProps {
  title?: string;
  /** Whether it is open at first. */
  open?: boolean;
  /** The same. */
  isOpen?: boolean;
  onChange?: (isOpen: boolean) => void;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A section that a tap on its title opens and closes. Closed, its content lives on. */
export class MbCollapse extends Control<MbCollapseProps, { isOpen: boolean; title?: string }> {
  /**
   * `open` wins even when false, since ?? passes over only null and undefined: `open` false with
   * `isOpen` true starts closed.
   */
  state = { isOpen: !!(this.props.open ?? this.props.isOpen), title: this.props.title };

  setTitle(title: string) {
    this.setState({ title });
  }

  private toggle = () => {
    const isOpen = !this.state.isOpen;
    // Fired from the callback of setState, so a handler already finds the new state in place.
    this.setState({ isOpen }, () => this.fire('onChange', isOpen));
  };

  render() {
    const { isOpen, title } = this.state;
    const fontSize = DefaultTheme.getSize('font-size-medium');
    return (
      <View>
        <PressArea aria-expanded={isOpen} onPress={this.toggle} style={styles.head}>
          <Text allowFontScaling={false} numberOfLines={1} style={[styles.title, { fontSize }]}>
            {title}
          </Text>
          <Icon5 type="antdesign" name={isOpen ? 'down' : 'right'} size={16} color="#bbb" />
        </PressArea>
        <View style={[this.props.style, !isOpen && styles.closed]}>{this.props.children}</View>
      </View>
    );
  }
}

/**
 * `closed` comes after the caller's style in the list, so its `display` wins over one given there.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: 12 },
  title: { flex: 1, color: '#666' },
  closed: { display: 'none' },
});
