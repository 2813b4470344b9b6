import {
  StyleSheet,
  Text,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { isPressable, press, type PressProps } from '#/framework/components/button/press';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { rowOf } from '#/framework/components/row';
import { MeasuredText } from '#/framework/components/text/MeasuredText';
import { textOf, type TextSource } from '#/framework/components/text/textOf';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { textLook, type TextLook, type TextShape } from '#/framework/runtime/layout/Words';

const looks = new WeakMap<object, TextStyle>();

/** The style of a text. Lists show thousands of texts, which share it. */
export function lookOf(variant: 'custom' | 'list') {
  const entry = DefaultTheme.getTheme('MbText', variant) ?? {};
  if (!looks.has(entry)) {
    const { numberOfLines, ...look } = entry;
    looks.set(entry, look);
  }
  return looks.get(entry);
}

interface MbTextProps
  extends TextSource, TextLook, PressProps, Omit<TextProps, 'id' | 'onPress' | 'onLongPress' | 'onLayout' | 'style' | 'children'> {
  style?: TextShape;
  /** Whether the control finds out `isTextExceed`. */
  calculateLayout?: boolean;
  onLongPress?: (event: GestureResponderEvent, text: MbText) => void;
  onLayout?: (event: LayoutChangeEvent, text: MbText) => void;
}

/** A text from a record, or one that the page sets by the control's id. Plain texts are `Words`. */
export class MbText extends MbDataComponent<MbTextProps> {
  /** Whether the text has more lines than `numberOfLines`. */
  isTextExceed = false;

  getValue() {
    return textOf(this);
  }

  /** The size of the letters, as the theme and the page have it. */
  get fontSize() {
    return StyleSheet.flatten(this.look)?.fontSize ?? 14;
  }

  private get look(): StyleProp<TextStyle> {
    const { size, color, quiet, strong, style } = this.props;
    return [lookOf(rowOf(this.holder) ? 'list' : 'custom'), textLook({ size, color, quiet, strong }), style];
  }

  render() {
    const { id, dataset, field, value, exps, push, interval, onPress, onLongPress, onLayout, ...rest } = this.props;
    const { calculateLayout, size, color, quiet, strong, style, children, ...native } = rest;
    const text: TextProps = {
      ...(isPressable(this) && { accessibilityRole: 'button', onPress: (event) => press(this, event, this) }),
      ...(onLongPress && { onLongPress: (event) => onLongPress(event, this) }),
      ...(onLayout && { onLayout: (event) => onLayout(event, this) }),
      ...native,
      style: this.look,
      children: this.getValue(),
    };
    if (!calculateLayout) return <Text {...text} />;
    return <MeasuredText key={String(text.children)} {...text} onMeasured={(hasMore) => void (this.isTextExceed = hasMore)} />;
  }
}
