import { bar } from '#/server/core/operation';

/** The mall itself: who wants to join and names no enterprise applies there. */
const ownEnterprise = 'QY001';

export const operations = {
  /** The member's application, or a new one if there is none yet. */
  'WoYaoJiaMeng 1': bar((call) => {
    if (call.row('select 1 from franchise_join where owner = :member')) return;
    call.insert('franchise_join', { enterprise: ownEnterprise, state: '审核中' });
  }),
};
