/*
 * Opens a search whose hits are the friends known to the phone, filtered in memory as the text
 * changes. Touching a hit hands over to FriendRow, which gets the search's own close function for
 * leaving.
 */
import { useEffect, useState } from 'react';
import { MbListView } from '#/framework/components/list/MbListView';
import { RowLine } from '#/framework/jim/frame/ChatRow';
import { openSearch } from '#/framework/jim/frame/search';
import { FriendRow } from '#/framework/jim/people/FriendRow';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';

/** Finds friends by a part of their name, account or number. */
export const searchFriends = () => openSearch((text, close) => <Hits text={text} close={close} />);

/**
 * A plain, case-sensitive match inside any of the three fields: "38" finds the number 1380. A
 * missing field never matches.
 */
const isHit = ({ fuserid, fusernameid, fmbphone }: JIMContactRecord, text: string) =>
  [fuserid, fusernameid, fmbphone].some((words) => words?.includes(text));

function Hits({ text, close }: { text: string; close: () => void }) {
  const [friends, setFriends] = useState<JIMContactRecord[]>([]);
  // Read once on mounting, not for each letter typed. After a failure the list stays empty.
  useEffect(() => void JIMStore.knownContacts().then(setFriends, console.warn), []);
  // Every string contains the empty text, so without this line an empty search would list nearly
  // everybody.
  if (!text) return null;
  return (
    <MbListView
      data={friends.filter((friend) => isHit(friend, text))}
      childId="fuserid"
      keyboardDismissMode="on-drag"
      showSeparatorLine
      separatorView={<RowLine />}
      item={(friend) => <FriendRow friend={friend} onLeave={close} />}
    />
  );
}
