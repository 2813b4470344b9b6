/*
 * Adapts `Words` to a `value` prop, which becomes the text. `fontSize` goes in as `size`, and
 * `style` follows `fontWeight`, so a weight in `style` wins.
 */
import type { ComponentProps } from 'react';
import type { TextStyle } from 'react-native';
import { Words } from '#/framework/runtime/layout/Words';

interface BTextProps
  extends Omit<ComponentProps<typeof Words>, 'size' | 'children'>, Pick<TextStyle, 'fontSize' | 'fontWeight'> {
  value?: string | number | null;
}

/** `Words` under the name that pages made elsewhere know. */
export const BText = ({ value, fontSize, fontWeight, style, ...rest }: BTextProps) => (
  <Words {...rest} size={fontSize} style={[{ fontWeight }, style]}>
    {value}
  </Words>
);
