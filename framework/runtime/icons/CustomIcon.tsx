import { lazy, Suspense, type ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { shopFamilies, shopIcon } from '#/framework/core/icons';
import { digitFont } from '#/framework/runtime/icons/fonts';
import { Glyph } from '#/platform/Glyph';

export interface IconRequest extends Omit<ComponentProps<typeof Glyph>, 'name'> {
  /** The icon's family. */
  type?: string;
  name?: string;
}

/** Icons with colours of their own need a drawing library, which is loaded with the first of them. */
const MyIconSet = lazy(async () => ({ default: (await import('#/framework/runtime/icons/MyIconSet')).MyIconSet }));

/** Draws the shop's own icons; of any other family it gives nothing. */
export function CustomIcon({ type = '', ...icon }: IconRequest) {
  if (type === 'myIcon') {
    return (
      <Suspense fallback={<View style={{ width: icon.size, height: icon.size }} />}>
        <MyIconSet {...(icon as ComponentProps<typeof MyIconSet>)} />
      </Suspense>
    );
  }
  return shopFamilies.includes(type) ? <ShopIcon {...icon} /> : undefined;
}

function ShopIcon({ name, size = 20, color = '#333333', style, ...rest }: IconRequest) {
  const icon = shopIcon(name);
  if (!icon) return null;
  if (typeof icon === 'string') return <Glyph name={icon} {...{ size, color, style }} aria-hidden {...rest} />;
  if ('onDisc' in icon) {
    const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
    return (
      <View style={[disc, { alignItems: 'center', justifyContent: 'center' }, style]}>
        <Glyph name={icon.onDisc} size={size * 0.6} color="white" aria-hidden />
      </View>
    );
  }
  // The character is to look as large as a glyph of the same size.
  const box = { width: size, lineHeight: size, fontSize: size * 1.1 };
  return <Text style={[box, { color, fontFamily: digitFont, textAlign: 'center' }, style]}>{icon.character}</Text>;
}
