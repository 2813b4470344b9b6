import { randomBytes } from 'node:crypto';
import type { Call } from './call';
import { later } from './clock';
import { digest } from './sessions';

/** Makes a ticket that stands for something for some seconds: a sign-in, or a WeChat account that waits for its phone. */
export function giveTicket(call: Call, what: string, content: string, seconds: number) {
  call.run('delete from ticket where expires_at <= :now');
  const ticket = randomBytes(16).toString('hex');
  call.insert('ticket', { ticket: digest(ticket), what, content, owner: null, expires_at: later(call.now, seconds) });
  return ticket;
}

const isThis = 'ticket = :ticket and what = :what and expires_at > :now';

export const readTicket = (call: Call, what: string, ticket: string): string | undefined =>
  call.row(`select content from ticket where ${isThis}`, { what, ticket: digest(ticket) })?.content;

/** What a ticket stands for. The ticket works only once. */
export const takeTicket = (call: Call, what: string, ticket: string): string | undefined =>
  call.row(`delete from ticket where ${isThis} returning content`, { what, ticket: digest(ticket) })?.content;
