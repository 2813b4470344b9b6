/*
 * Fills a new array from the browser's cryptographic generator, which throws above 65,536 bytes.
 */
import type * as phone from './random';

export const randomBytes: typeof phone.randomBytes = (count) => crypto.getRandomValues(new Uint8Array(count));
