import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { uriconfig } from '#/framework/core/config';
import { mediaUrls } from '#/framework/core/files/attachment';
import { guid } from '#/framework/core/values/guid';
import { md5 } from '#/framework/core/values/md5';
import { randomId } from '#/framework/core/values/randomId';

export const StringFunc = {
  guid,
  id: randomId,
  md5,

  strEndsWith: (text: string, ending: string) => !!text && !!ending && text.endsWith(ending),

  /** Whether a text or a list is empty. A number never is. */
  isEmpty: (value: any) => value == null || value.length === 0,

  isPhoneNumber: (value: unknown) => /^0?1\d{10}$/.test(String(value)),

  /** The query of the address that a browser opened the app with. */
  getUrlValue: (name: string) => new URLSearchParams(globalThis.location?.search).get(name) ?? '',

  /** The files of an attachment text. The preview address with a file's `url` behind it shows the file. */
  splitAttach: (value?: string) =>
    mediaUrls(value).map((address) => ({ url: address.replace(uriconfig.review, '') })),

  /** AES by a key of 16, 24 or 32 bytes, as Base64. Equal texts give equal ciphers: chat partners agree on that. */
  encrypt(text: string, key: string) {
    const bytes = ecb(utf8ToBytes(key)).encrypt(utf8ToBytes(text));
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  },

  /** Fails with a wrong key or a damaged cipher. */
  decrypt(cipher: string, key: string) {
    const bytes = Uint8Array.from(atob(cipher), (character) => character.charCodeAt(0));
    return new TextDecoder('utf-8', { fatal: true }).decode(ecb(utf8ToBytes(key)).decrypt(bytes));
  },
};
export { StringFunc as StringUtils };
