/** An icon of the calm set, by its name there. */
export { default as Glyph } from '@expo/vector-icons/Ionicons';

export const glyphFonts: Record<string, any> = {
  ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
};
