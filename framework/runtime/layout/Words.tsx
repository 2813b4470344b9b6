import { Platform, StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { useWithinText } from '#/platform/useWithinText';

/** The app's four sizes of text: 20, 16, 14 and 12 at the usual font step. */
const sizes = {
  large: 'font-size-extra-large',
  medium: 'font-size-medium',
  normal: 'font-size-normal',
  small: 'font-size-extra-small',
} as const;

/** One of the four sizes or, for the few texts that need another one, a number: their size at the usual font step. */
export type TextSize = keyof typeof sizes | number;

export interface TextLook {
  size?: TextSize;
  color?: string;
  /** Less important than what stands beside it. */
  quiet?: boolean;
  strong?: boolean;
}

/** The look as a style of the toolkit. Every size follows the member's font step. */
export function textLook({ size, quiet, color = quiet ? '#666' : undefined, strong }: TextLook): TextStyle {
  const fontSize = typeof size === 'number' ? DefaultTheme.grown(size) : size && DefaultTheme.getSize(sizes[size]);
  return {
    ...(color && { color }),
    ...(fontSize && { fontSize, lineHeight: Math.round(fontSize * 1.45) }),
    ...(strong && { fontWeight: '600' }),
  };
}

/** A text's style without `fontSize`, which would stay as it is when the member wants larger texts. */
export type TextShape = StyleProp<Omit<TextStyle, 'fontSize'> & { fontSize?: never }>;

interface WordsProps extends TextLook, Omit<TextProps, 'style'> {
  style?: TextShape;
}

/** Browsers let only what has a role be spoken otherwise than it is written. Phones would speak the role, too. */
const spokenRole = Platform.OS === 'web' ? 'img' : undefined;

/** A plain text. What data says stands in an `MbText`. Words within words share their lines: the outer ones are the largest. */
export function Words({ size = 'normal', color, quiet, strong, style, ...rest }: WordsProps) {
  const isPart = useWithinText();
  return (
    <Text
      role={rest['aria-label'] ? spokenRole : undefined}
      {...rest}
      style={[styles.words, textLook({ size, color, quiet, strong }), isPart && styles.part, style]}
    />
  );
}

const styles = StyleSheet.create({
  words: { color: '#222' },
  // On phones the last part to name a height would set it for all lines.
  part: { lineHeight: undefined },
});
