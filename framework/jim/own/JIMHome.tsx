/*
 * Puts the recent talks and the friends side by side under `HeadTabs`, with a menu of ways to
 * begin a chat at the right.
 */
import { HeadTabs } from '#/framework/jim/own/HeadTabs';
import JIMContact from '#/framework/jim/people/JIMContact';
import JIMChatRecent from '#/framework/jim/recent/JIMChatRecent';
import { newFriend, newGroup, ownCard, scan, waysButton } from '#/framework/jim/recent/ways';
import { page } from '#/framework/runtime/page/MbComponent';

/** The chat within an app: talks and friends. */
export default page({
  // A method, not an arrow function: `waysButton` needs the page itself as `this`.
  render() {
    return (
      <HeadTabs
        tabs={[
          { id: 'MbTabsItem_XTUFoBtk', title: '交流', page: JIMChatRecent },
          { id: 'MbTabsItem_nUhAdW3j', title: '好友', page: JIMContact },
        ]}
        rightItems={[waysButton(this, 'ellipsis-horizontal', [newGroup, newFriend, scan, ownCard])]}
      />
    );
  },
});
