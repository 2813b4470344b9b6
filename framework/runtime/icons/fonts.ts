import { Manrope_600SemiBold } from '@expo-google-fonts/manrope/600SemiBold';
import { loadFonts as load } from '#/platform/fonts';

/** For prices: its digits stand on one line and are equally wide. */
export const digitFont = 'Brannic-Selvane';

/** Nothing waits for the fonts: icons appear when theirs has come, and a missing one is no failure. */
export const loadFonts = () =>
  load({
    ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
    [digitFont]: Manrope_600SemiBold,
  }).catch(console.warn);
