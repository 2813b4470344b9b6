/*
 * Binds the shared feed handlers to the server call that fetches parts of the list of favourites.
 */
import { callUnit } from '#/pages/shared/server/callUnit';
import { feedHandlers } from './feed';

export default feedHandlers((part) => callUnit('ShouYe/index', 3, part));
