/*
 * Looks the font size up by its name in the theme and derives the line height from it: 14 gives
 * 20.3, rounded to 20. The caller's `style` comes last and wins, but a `fontSize` set there leaves
 * the line height as it was.
 */
import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';

interface WordsProps extends Omit<TextProps, 'style'> {
  size?: 'extra-large' | 'large' | 'nm' | 'normal' | 'small' | 'extra-small';
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** Text as large as the member's font setting has it. */
export function Words({ size = 'normal', color = '#222', style, ...rest }: WordsProps) {
  const fontSize = DefaultTheme.getSize(`font-size-${size}`);
  const look = { color, fontSize, lineHeight: Math.round(fontSize * 1.45) };
  return <Text {...rest} style={[look, style]} />;
}
