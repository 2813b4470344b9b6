import { lockAsync, OrientationLock } from 'expo-screen-orientation';

/** A phone that cannot turn the screen leaves it as it is. */
const lock = (to: OrientationLock) => lockAsync(to).catch(console.warn);

export const orientation = {
  lockToLandscape: (): Promise<void> => lock(OrientationLock.LANDSCAPE),
  lockToPortrait: (): Promise<void> => lock(OrientationLock.PORTRAIT_UP),
  /** The screen turns with the phone. */
  followPhone: (): Promise<void> => lock(OrientationLock.ALL),
};
