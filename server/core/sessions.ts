import { createHash, randomBytes } from 'node:crypto';
import type { Call } from './call';
import { later } from './clock';
import { keepPace } from './tries';

const lifetime = 30 * 24 * 3600;

/** How a token stands in the tables: whoever reads them cannot sign in with its digest. */
export const digest = (token: string) => createHash('sha256').update(String(token)).digest('hex');

export function openSession(call: Call, member: string) {
  keepPace(call.inNameOf(member), 'session');
  const token = randomBytes(24).toString('hex');
  call.insert('session', { token: digest(token), owner: member, expires_at: later(call.now, lifetime) });
  return token;
}

/** The sign-in of a token. Its `owner` is the member. */
export const sessionOf = (call: Call, token: string): { guid: string; owner: string } | undefined =>
  call.row('select guid, owner from session where token = :token and expires_at > :now', { token: digest(token) });

export const memberOf = (call: Call, token: string) => sessionOf(call, token)?.owner;

export const closeSession = (call: Call, token: string) =>
  call.run('delete from session where token = :token', { token: digest(token) });

/** Ends all sign-ins of a member, but for the one of the token `but`. */
export const closeSessions = (call: Call, member: string, but = '') =>
  call.run('delete from session where owner = :owner and token <> :but', { owner: member, but: digest(but) });
