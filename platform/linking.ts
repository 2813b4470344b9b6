import { Linking } from 'react-native';
import { isOpenable } from './openable';

/** Whether the phone has an app for the address. */
export const canOpen = async (url: string): Promise<boolean> => isOpenable(url) && Linking.canOpenURL(url);

/** Hands the address to the app that the phone chooses for it. Fails when there is none. */
export async function openAddress(url: string): Promise<void> {
  if (!isOpenable(url)) throw new Error(`This kind of address is not opened: ${url}`);
  await Linking.openURL(url);
}

/** Starts a phone call. */
export const call = (phoneNumber: string): Promise<void> => openAddress(`tel:${phoneNumber}`);

/** Tells the link that started the app, and each that comes while it runs. */
export function onLink(listener: (address: string) => void): void {
  Linking.getInitialURL().then((address) => address && listener(address), console.warn);
  Linking.addEventListener('url', ({ url }) => listener(url));
}
