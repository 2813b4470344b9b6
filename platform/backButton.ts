import { BackHandler } from 'react-native';

/**
 * Takes presses of the phone's back button; the newest listener is asked first. True ends the press there,
 * and one that nobody takes leaves the app.
 */
export const onBackButton = (listener: () => boolean): { remove(): void } =>
  BackHandler.addEventListener('hardwareBackPress', listener);

export const exitApp = (): void => BackHandler.exitApp();
