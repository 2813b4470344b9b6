/*
 * Ties the route names of the animation screens to code that is loaded through `import()`, so a
 * screen's module can wait until it is wanted.
 */
import { entry, lazyScreen, type Entry } from '#/framework/runtime/page/lazyScreen';

/**
 * These four screens share one module without a default export, so the screen is picked from it by
 * name. The export must be called the same as the route's argument here.
 */
const appearance = (name: 'TransparentAnimate' | 'RotateAnimate' | 'ScaleAnimate' | 'InputAnimate'): Entry => ({
  screen: lazyScreen(async () => (await import('#/framework/screens/animate/appearances'))[name]),
});

/** What the toolkit's animations can do, and the list of them. */
export const AnimateRoutes: Record<string, Entry> = {
  AnimateList: entry(() => import('#/framework/screens/animate/AnimateList')),
  ScrollViewAnimate1: entry(() => import('#/framework/screens/animate/ScrollViewAnimate1')),
  PanAnimate: entry(() => import('#/framework/screens/animate/PanAnimate')),
  MoveAnimate: entry(() => import('#/framework/screens/animate/MoveAnimate')),
  TransparentAnimate: appearance('TransparentAnimate'),
  RotateAnimate: appearance('RotateAnimate'),
  ScaleAnimate: appearance('ScaleAnimate'),
  InputAnimate: appearance('InputAnimate'),
  KeyboardAnimate: entry(() => import('#/framework/screens/animate/KeyboardAnimate')),
};
