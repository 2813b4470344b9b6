import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

interface BTextProps extends Pick<TextStyle, 'color' | 'fontSize' | 'fontWeight'>, Omit<TextProps, 'style' | 'children'> {
  value?: string | number | null;
  style?: StyleProp<TextStyle>;
}

/** A plain text that no data is bound to. */
export const BText = ({ value, color, fontSize, fontWeight, style, ...rest }: BTextProps) => (
  <Text {...rest} style={[{ color, fontSize, fontWeight }, style]}>
    {value}
  </Text>
);
