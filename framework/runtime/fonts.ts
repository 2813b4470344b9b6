import { Manrope_600SemiBold } from '@expo-google-fonts/manrope/600SemiBold';
import Ionicons from '@expo/vector-icons/Ionicons';
import { loadAsync } from 'expo-font';

/** For prices: its digits stand on one line and are equally wide. */
export const digitFont = 'Brannic-Selvane';

/** Nothing waits for the fonts: icons appear when theirs has come, and a missing one is no failure. */
export const loadFonts = () => loadAsync({ ...Ionicons.font, [digitFont]: Manrope_600SemiBold }).catch(console.warn);
