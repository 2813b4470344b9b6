import { hide } from 'expo-splash-screen';

/** The picture that the phone shows until the app has drawn its first screen. */
export const splash = { hide: (): void => hide() };
