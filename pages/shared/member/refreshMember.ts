/*
 * Only announces the change `member`; it fetches nothing itself.
 */
import { changed } from '#/framework/runtime/page/changes';

export const refreshMember = () => changed('member');
