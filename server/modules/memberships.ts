/*
 * Gives the calling member a level for a limited term, and takes lapsed levels back to 0.
 */
import type { Call } from '#/server/core/call';

/** A level lasts two years. */
export const grantLevel = (call: Call, level: number) =>
  call.run(
    `update member set level = :level, membership_from = :now, membership_until = datetime(:now, '+2 years')
     where id = :member`, { level },
  );

/**
 * A term that ends exactly now has lapsed. One without an end stays, as a comparison with null
 * does not hold.
 */
export function due(call: Call) {
  call.run('update member set level = 0, instalment_plan = null where level > 0 and membership_until <= :now');
}
