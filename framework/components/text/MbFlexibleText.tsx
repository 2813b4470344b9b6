/*
 * Shows a control's text folded, and offers a button only once measuring has shown that the text
 * is longer than its lines allow. The outer control gets the text from `textOf` and hands it to
 * `FoldingText`, which holds whether it is open and whether there is more. `MeasuredText` reports
 * the latter after layout, so the first drawing never has a button.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { lookOf } from '#/framework/components/text/MbText';
import { textOf, type TextSource } from '#/framework/components/text/textOf';
import { MeasuredText } from '#/framework/components/text/MeasuredText';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface FoldingProps extends Omit<TextProps, 'id' | 'style' | 'children'> {
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<TextStyle>;
  /** Without `nextLine` the button stands in the text's last line, as far as there is room. */
  buttonConfig?: { stretchName?: string; shrinkName?: string; nextLine?: boolean };
}

/** A text cut to `numberOfLines`, with a button that opens and folds it when there is more to read. */
export class MbFlexibleText extends MbDataComponent<TextSource & FoldingProps & { style?: StyleProp<ViewStyle> }> {
  getValue() {
    return textOf(this);
  }

  render() {
    const { id, dataset, field, value, exps, style, children, ...rest } = this.props;
    // The text is also the key of `FoldingText`. Another text thus starts folded and is measured
    // anew, which `MeasuredText` would not do by itself.
    const text = this.getValue();
    return (
      <View style={style}>
        <FoldingText key={String(text)} {...rest}>
          {text}
        </FoldingText>
      </View>
    );
  }
}

function FoldingText({
  numberOfLines = 0,
  textStyle,
  buttonStyle,
  buttonConfig: { stretchName = '全文', shrinkName = '收起', nextLine = true } = {},
  children,
  ...rest
}: FoldingProps & { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  // Stays false with the default of 0 lines, as nothing is cut then, and so no button appears.
  const [hasMore, setHasMore] = useState(false);
  const toggle = () => setOpen(!isOpen);
  const look = [lookOf('custom'), textStyle];
  const buttonLook = [look, { color: DefaultTheme.themeColor }, buttonStyle];
  // `nextLine` is true unless the page sets it to false. Even then the closed button stands beside
  // the text only if that has a single line; with `numberOfLines` 3 it goes below.
  const isBeside = !nextLine && numberOfLines === 1 && hasMore && !isOpen;
  // The folding word then ends the text itself, and the separate button is left out. It can't
  // spoil the measuring, because the text opens only after that is done.
  const isInText = !nextLine && isOpen;
  return (
    <View style={isBeside && styles.line}>
      <MeasuredText
        {...rest}
        numberOfLines={isOpen ? undefined : numberOfLines}
        onMeasured={setHasMore}
        style={[look, isBeside && styles.beside]}
      >
        {children}
        {isInText && (
          <Text accessibilityRole="button" onPress={toggle} style={buttonLook}>
            {`  ${shrinkName}`}
          </Text>
        )}
      </MeasuredText>
      {hasMore && !isInText && (
        <PressArea onPress={toggle} style={[styles.button, isBeside && styles.inLine]}>
          <Text style={buttonLook}>{isOpen ? shrinkName : stretchName}</Text>
        </PressArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  beside: { flex: 1 },
  button: { alignSelf: 'flex-start', minWidth: 44, minHeight: 44, justifyContent: 'center' },
  inLine: { alignSelf: 'center' },
});
