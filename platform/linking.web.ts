/*
 * Opens addresses from a web page by clicking a link element, with isOpenable deciding which kinds
 * are let through and standIn wrapped around both checks.
 */
import type * as phone from './linking';
import { isOpenable } from './openable';
import { standIn } from './standIns';

export const canOpen: typeof phone.canOpen = (url) => standIn('linking.canOpen', [url], () => isOpenable(url));

export const openAddress: typeof phone.openAddress = (url) =>
  standIn('linking.openAddress', [url], () => {
    if (!isOpenable(url)) throw new Error(`This kind of address is not opened: ${url}`);
    const link = document.createElement('a');
    link.href = url;
    link.rel = 'noopener';
    // Only web addresses get a new tab; 'tel:' is handed over from the current one.
    if (/^http/i.test(url)) link.target = '_blank';
    link.click();
  });

export const call: typeof phone.call = (phoneNumber) => openAddress(`tel:${phoneNumber}`);

export const onLink: typeof phone.onLink = (listener) => listener(location.href);
