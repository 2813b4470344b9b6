/*
 * Shows a text folded and offers a button only if folding hides something. To find out, the text
 * is laid out twice, once cut and once in full as an unseen copy, and the two heights are
 * compared. The copy goes once its height is known.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { lookOf, textOf, type TextSource } from '#/framework/components/MbText';
import { PressArea } from '#/framework/components/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface FoldingProps extends Omit<TextProps, 'id' | 'style' | 'children'> {
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<TextStyle>;
  buttonConfig?: { stretchName?: string; shrinkName?: string };
}

/** A text cut to `numberOfLines`, with a button that opens and folds it when there is more to read. */
export class MbFlexibleText extends MbDataComponent<TextSource & FoldingProps & { style?: StyleProp<ViewStyle> }> {
  getValue() {
    return textOf(this);
  }

  render() {
    // Takes out the data props, so that only text props and the folding settings are passed on.
    const { id, dataset, field, value, exps, style, children, ...rest } = this.props;
    const text = this.getValue();
    // The text serves as the key: a new text gets a new FoldingText, folded and unmeasured,
    // because the old heights and open state do not belong to it.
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
  buttonConfig: { stretchName = '全文', shrinkName = '收起' } = {},
  children,
  ...rest
}: FoldingProps & { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  const [heights, setHeights] = useState<{ folded?: number; full?: number }>({});
  // Keeps the first height of each kind. Opening lays the visible text out again at full height:
  // with 40 folded and 100 full, storing 100 as `folded` would make 100 > 101 false, and the
  // button for folding it again would vanish.
  const measure = (name: 'folded' | 'full') => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => (known[name] === undefined ? { ...known, [name]: height } : known));
  };
  const { folded, full } = heights;
  // Both copies must share this look, or their heights could not be compared.
  const look = [lookOf('custom'), textStyle];
  return (
    <>
      <Text
        allowFontScaling={false}
        {...rest}
        numberOfLines={isOpen ? undefined : numberOfLines}
        onLayout={measure('folded')}
        style={look}
      >
        {children}
      </Text>
      {full === undefined && (
        <Text aria-hidden allowFontScaling={false} onLayout={measure('full')} style={[look, styles.unseen]}>
          {children}
        </Text>
      )}
      {folded !== undefined && full !== undefined && full > folded + 1 && (
        <PressArea hitSlop={8} onPress={() => setOpen(!isOpen)} style={styles.button}>
          <Text allowFontScaling={false} style={[look, { color: DefaultTheme.themeColor }, buttonStyle]}>
            {isOpen ? shrinkName : stretchName}
          </Text>
        </PressArea>
      )}
    </>
  );
}

/**
 * `unseen` takes no room but spans its parent, so that its lines can wrap there. It is hidden by
 * opacity because `display: 'none'` would leave no height to measure.
 */
const styles = StyleSheet.create({
  unseen: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  button: { alignSelf: 'flex-start', paddingVertical: 8 },
});
