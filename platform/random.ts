import { getRandomBytes } from 'expo-crypto';

/** Bytes that nobody can guess, for keys. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
