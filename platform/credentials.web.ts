import type * as phone from './credentials';
import { inOrder } from './inOrder';
import { KeptMap } from './KeptMap.web';

interface Sealed {
  nonce: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/** Only a page from a safe address may encrypt. On any other, secrets last as long as the page and are never written. */
const cipher: SubtleCrypto | undefined = globalThis.crypto?.subtle;
const keep = !!cipher && 'indexedDB' in globalThis;

const secrets = new KeptMap<Sealed | string>('credentials', keep);
const keys = new KeptMap<CryptoKey>('credentials-key', keep);
const write = inOrder();

export const credentials: typeof phone.credentials = {
  async get(name) {
    const secret = await secrets.getAnew(name);
    return typeof secret === 'object' ? open(secret) : (secret ?? null);
  },

  set: (name, value) => write(async () => secrets.write([name, cipher ? await seal(value) : value])),
  remove: (name) => write(() => secrets.write([name, undefined])),
  clear: () => write(() => secrets.clear()),
};

async function seal(value: string): Promise<Sealed> {
  const nonce = crypto.getRandomValues(new Uint8Array(12));
  const data = await cipher!.encrypt({ name: 'AES-GCM', iv: nonce }, await key(), new TextEncoder().encode(value));
  return { nonce, data };
}

async function open({ nonce, data }: Sealed) {
  try {
    return new TextDecoder().decode(await cipher!.decrypt({ name: 'AES-GCM', iv: nonce }, await key(), data));
  } catch {
    // The secret was sealed with a key that this browser no longer has: to the member it is as if nothing were stored.
    return null;
  }
}

let making: Promise<CryptoKey> | undefined;

/** The key, made once for each browser. It encrypts and decrypts, but no script can read it out or carry it away. */
const key = () =>
  (making ??= keys.get('key').then(async (stored) => {
    if (stored) return stored;
    const made = await cipher!.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    await keys.write(['key', made]);
    return made;
  }));
