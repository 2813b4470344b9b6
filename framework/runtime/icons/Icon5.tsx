/*
 * Finds out how an icon is drawn and draws it. A request goes to `config.getCustomIcon` first; if
 * that gives nothing, a purpose or a family and name are looked up, first among the standard
 * glyphs, then in the family's own font. Importing this module also sets `getCustomIcon`.
 */
import { lazy, Suspense, type ComponentType } from 'react';
import { config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { IconType, standardIcons, systemIcons } from '#/framework/core/icons';
import { CustomIcon, type IconRequest } from '#/framework/runtime/icons/CustomIcon';
import { Glyph } from '#/platform/Glyph';

// Runs on import and replaces what was set before. Icon5 reads the setting at each drawing, so a
// later assignment takes effect.
config.getCustomIcon = CustomIcon;

export interface IconOptions extends IconRequest {
  /** Another name for `type`; where both are given, this one counts. */
  iconFrom?: string;
  /** A purpose, such as "back" or "search", in place of family and name. */
  systemIcon?: string;
}

/** A family's own font is loaded with the first icon that needs it. */
const font = (load: () => Promise<{ default: any }>): ComponentType<any> =>
  lazy(() => load().catch(() => ({ default: () => null })));

/**
 * The keys are in lower case because Icon5 lowers the family before looking here. The lazy
 * components are made once: made while rendering, they would be new each time and load again.
 */
const fonts: Record<string, ComponentType<any>> = {
  material: font(() => import('@expo/vector-icons/MaterialIcons')),
  'material-community': font(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  zocial: font(() => import('@expo/vector-icons/Zocial')),
  'simple-line-icon': font(() => import('@expo/vector-icons/SimpleLineIcons')),
  'font-awesome': font(() => import('@expo/vector-icons/FontAwesome')),
  'font-awesome-5': font(() => import('@expo/vector-icons/FontAwesome5')),
  octicon: font(() => import('@expo/vector-icons/Octicons')),
  ionicon: Glyph,
  foundation: font(() => import('@expo/vector-icons/Foundation')),
  evilicon: font(() => import('@expo/vector-icons/EvilIcons')),
  entypo: font(() => import('@expo/vector-icons/Entypo')),
  antdesign: font(() => import('@expo/vector-icons/AntDesign')),
  feather: font(() => import('@expo/vector-icons/Feather')),
  fontisto: font(() => import('@expo/vector-icons/Fontisto')),
};

/** Every icon of the app, by family and name. */
export function Icon5(options: IconOptions) {
  // An element counts even if it draws nothing, so an unknown name in a shop family stays blank
  // and does not fall through to the fonts.
  const custom = config.getCustomIcon(options);
  if (custom) return custom;

  const { type = '', iconFrom = type, name: ownName = '', systemIcon, size = 20, color, ...rest } = options;
  const purpose = systemIcon ?? (iconFrom === 'sys' ? ownName : undefined);
  // An entry reads "family/name" and is split at the slash. An unknown purpose leaves the name
  // empty, and nothing is drawn.
  const [from = '', name = ''] = purpose === undefined ? [iconFrom, ownName] : (systemIcons[purpose]?.split('/') ?? []);
  if (!name) return null;

  const family = IconType[from.toLowerCase()] ?? from.toLowerCase();
  const drawing = { size, color: color ?? DefaultTheme.themeColor, 'aria-hidden': true, ...rest };
  const glyph = standardIcons[family]?.[name];
  if (glyph) return <Glyph name={glyph} {...drawing} />;
  // An unknown or empty family is drawn with the Material font.
  const Font = fonts[family] ?? fonts.material!;
  return (
    <Suspense fallback={null}>
      <Font name={name} {...drawing} />
    </Suspense>
  );
}
export { Icon5 as Icon };
