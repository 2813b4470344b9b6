import type { ReactNode } from 'react';
import {
  Text,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { isPressable, press, type PressProps } from '#/framework/components/button/press';
import { MbDataComponent, type DataProps } from '#/framework/components/MbDataComponent';
import { rowOf } from '#/framework/components/row';
import { MeasuredText } from '#/framework/components/text/MeasuredText';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { textLook, type TextLook, type TextShape } from '#/framework/runtime/layout/Words';

export interface TextSource extends DataProps {
  /** Turns the value into what is read. A text without a `value` or a binding shows itself as it is. */
  exps?: (value: any) => ReactNode;
  /** The text's own words, shown until it has others. */
  children?: ReactNode;
}

type Valued = Pick<MbDataComponent, 'isBound' | 'getShownValue' | 'state'> & { readonly props: TextSource };

/** What a text control reads. */
export function textOf(control: Valued): ReactNode {
  const { value, exps = (text: ReactNode) => text, children } = control.props;
  if (value !== undefined) return exps(value || value === 0 ? value : children);
  if (control.isBound) return exps(control.getShownValue());
  return 'value' in control.state ? control.state.value : children;
}

const looks = new WeakMap<object, TextStyle>();

/** Lists show thousands of texts: they share one style. */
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
  /** Finds out whether `isTextExceed`. */
  calculateLayout?: boolean;
  onLongPress?: (event: GestureResponderEvent, text: MbText) => void;
  onLayout?: (event: LayoutChangeEvent, text: MbText) => void;
}

/** What a record says, or what the page sets by its id. Plain texts are `Words`. */
export class MbText extends MbDataComponent<MbTextProps> {
  /** There is more to read than `numberOfLines` shows. */
  isTextExceed = false;

  getValue() {
    return textOf(this);
  }

  render() {
    const { id, dataset, field, value, exps, push, interval, onPress, onLongPress, onLayout, ...rest } = this.props;
    const { calculateLayout, size, color, quiet, strong, style, children, ...native } = rest;
    const text: TextProps = {
      ...(isPressable(this) && { accessibilityRole: 'button', onPress: (event) => press(this, event, this) }),
      ...(onLongPress && { onLongPress: (event) => onLongPress(event, this) }),
      ...(onLayout && { onLayout: (event) => onLayout(event, this) }),
      ...native,
      style: [lookOf(rowOf(this.holder) ? 'list' : 'custom'), textLook({ size, color, quiet, strong }), style],
      children: this.getValue(),
    };
    if (!calculateLayout) return <Text {...text} />;
    return <MeasuredText key={String(text.children)} {...text} onMeasured={(hasMore) => void (this.isTextExceed = hasMore)} />;
  }
}
