import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Call } from './call';
import { refuse } from './refusal';
import { countTry, uncount } from './tries';

const slowHash = promisify(scrypt) as (digest: string, salt: Buffer, length: number) => Promise<Buffer>;

const empty = createHash('md5').digest('hex');
const isDigest = (digest: string) => /^[\da-f]{32}$/.test(digest) && digest !== empty;

/** Passwords arrive as MD5 digests. They are kept as slow salted hashes: "salt:hash", both in hex. */
export async function hash(digest: string) {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${(await slowHash(digest.toLowerCase(), salt, 32)).toString('hex')}`;
}

/** A new password as the tables keep it. */
export function hashPassword(call: Call, digest: unknown): string {
  if (!isDigest(String(digest).toLowerCase())) throw refuse('请输入密码');
  return call.awaited(`hash ${digest}`, () => hash(String(digest)));
}

/** Stands in where no password is stored. The check takes as long as any other: nobody learns which accounts exist. */
const nobody = `${'0'.repeat(32)}:${'0'.repeat(64)}`;

/**
 * Whether a password is the one that is `stored` for the member or account `whose`. Wrong passwords are counted for a
 * minute. One network address may send a few for one member, and more for all members together. All addresses together
 * may send many for one member, so that nobody can lock him out from elsewhere.
 */
export function isPassword(call: Call, kind: string, whose: string, digest: unknown, stored?: string | null): boolean {
  return call.awaited(`${kind} ${whose} ${digest}`, async () => {
    const { client } = call.circumstances;
    const tries = countTry(call, [
      [`${kind} 一处一人`, `${client} ${whose}`, 5], [`${kind} 一处`, client, 50], [`${kind} 一人`, String(whose), 100],
    ], 60, '密码错误次数过多，请一分钟后再试');
    const [salt, hash] = (stored ?? nobody).split(':').map((part) => Buffer.from(part, 'hex'));
    const isRight = timingSafeEqual(await slowHash(String(digest).toLowerCase(), salt, 32), hash);
    if (isRight) uncount(call, tries);
    return isRight;
  });
}
