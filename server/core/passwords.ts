import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** Passwords arrive as MD5 digests. They are kept as slow salted hashes: "salt:hash", both in hex. */
export function hashPassword(digest: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${slowHash(digest, salt).toString('hex')}`;
}

export function isPassword(digest: string, stored: string | null): boolean {
  if (!stored) return false;
  const [salt, hash] = stored.split(':').map((part) => Buffer.from(part, 'hex'));
  return timingSafeEqual(slowHash(digest, salt), hash);
}

const slowHash = (digest: string, salt: Buffer) => scryptSync(digest.toLowerCase(), salt, 32);
