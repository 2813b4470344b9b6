/** An icon of the calm set, by its name there. */
export { default as Glyph } from '@expo/vector-icons/Ionicons';
