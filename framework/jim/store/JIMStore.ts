import { chats } from '#/framework/jim/store/chats';
import { closeAll, collection, openAll } from '#/framework/jim/store/collections';
import { contacts } from '#/framework/jim/store/contacts';
import { forwardTargets } from '#/framework/jim/store/forwardTargets';
import { messages } from '#/framework/jim/store/messages';
import { photos } from '#/framework/jim/store/photos';

/**
 * What the phone keeps of the member's chats. Screens follow the events `MessageDidChanged` and `_RecentMessageDidChanged`
 * and need not read again.
 */
export const JIMStore = {
  ...messages,
  ...chats,
  ...contacts,
  ...photos,
  ...forwardTargets,

  initConfig: openAll,
  clean: closeAll,

  get mongodb_rc() {
    return collection('chats');
  },
};
