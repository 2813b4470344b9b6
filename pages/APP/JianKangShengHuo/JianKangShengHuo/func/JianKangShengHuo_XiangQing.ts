/*
 * Binds the shared feed handlers to a server call that also carries the category, with a patience
 * of 1000 milliseconds.
 */
import { callUnit } from '#/pages/shared/server/callUnit';
import { feedHandlers } from './feed';

export default feedHandlers((part, page) => {
  const { type = '' } = page.getPushCustomData() ?? {};
  return callUnit('ShouYe/index', 2, { ...part, type });
}, 1000);
