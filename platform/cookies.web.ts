import type * as phone from './cookies';

/** A page reaches the cookies that its server lets scripts see; the browser keeps the others. */
export const clearCookies: typeof phone.clearCookies = () => {
  if (typeof document === 'undefined') return;
  for (const cookie of document.cookie.split('; ')) document.cookie = `${cookie.split('=')[0]}=; path=/; max-age=0`;
};
