import { loadFonts as load } from '#/platform/fonts';
import { glyphFonts } from '#/platform/Glyph';

/** For prices: its digits stand on one line and are equally wide. */
export const digitFont = 'Brannic-Selvane';

/** Nothing waits for the fonts: icons appear when theirs has come, and a missing one is no failure. */
export const loadFonts = () =>
  load({
    ...glyphFonts,
    [digitFont]: require('#/platform/cut/digits.ttf'),
  }).catch(console.warn);
