import { lazy, Suspense } from 'react';
import { Text } from 'react-native';
import cut from './cut/icons.json';
import type * as phone from './Glyph';

type GlyphProps = React.ComponentProps<typeof phone.Glyph>;

/** The characters of the icons that the app's own pages use: a tenth of the set. */
const known: Partial<Record<GlyphProps['name'], number>> = cut;

export const glyphFonts: typeof phone.glyphFonts = { glyphs: require('./cut/icons.ttf') };

const WholeSet = lazy(() => import('@expo/vector-icons/Ionicons'));

/** The icon stays unseen until the browser has its font. Nothing else waits for that. */
export function Glyph({ name, size = 20, color, style, ...rest }: GlyphProps) {
  const code = known[name];
  if (code) {
    return (
      <Text {...rest} selectable={false} style={[{ fontFamily: 'glyphs', fontSize: size, color }, style]}>
        {String.fromCodePoint(code)}
      </Text>
    );
  }
  return (
    <Suspense fallback={null}>
      <WholeSet {...{ name, size, color, style }} {...rest} />
    </Suspense>
  );
}
