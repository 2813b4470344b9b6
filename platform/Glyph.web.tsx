import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { Text } from 'react-native';
import type * as phone from './Glyph';

type GlyphProps = React.ComponentProps<typeof phone.Glyph>;

/** A question mark, as on the phone. */
const unknown = 63;

/** Stays unseen until the browser has its font, without anybody waiting for it. */
export const Glyph = ({ name, size = 20, color, style, ...rest }: GlyphProps) => (
  <Text {...rest} selectable={false} style={[{ fontFamily: 'ionicons', fontSize: size, color }, style]}>
    {String.fromCodePoint(glyphs[name] ?? unknown)}
  </Text>
);
