/*
 * Fills a lettered list from two sources that run side by side: on mount the contacts the phone
 * has kept, and through the list's own fetch those of the server. Both pass through `byLetter`
 * before they are shown. A change of contacts or a sign-in makes the list fetch again.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { UsUtils } from '#/framework/core/session';
import { RowLine } from '#/framework/jim/frame/ChatRow';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { byLetter } from '#/framework/jim/people/byLetter';
import { LetterList } from '#/framework/jim/people/LetterList';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

interface FriendListProps {
  /** What stands above the first letter. */
  header?: ReactNode;
  item: (friend: JIMContactRecord) => ReactNode;
  /** Set where friends are ticked. */
  isChoice?: boolean;
}

/** The member's friends as an address book: first those that the phone knows of, then as the server has them. */
export function FriendList({ header, item, isChoice }: FriendListProps) {
  const list = useRef<LetterList>(null);

  useEffect(() => {
    if (!UsUtils.lgToken) return;
    void JIMStore.knownContacts().then((friends) => {
      // Kept contacts go in only while the list is still empty, so that a server answer that came
      // first is not replaced by older rows.
      if (friends.length && !list.current?.getCount()) list.current?.postRefresh(byLetter(friends));
    }, console.warn);
  }, []);
  useEvents(['JIMContactChanged', signInEvent], () => void list.current?.onRefresh());

  return (
    <LetterList
      ref={list}
      firstLoader
      childId="fuserid"
      groupField="letter"
      header={header}
      onFetch={(_page, show, fail) => {
        if (!UsUtils.lgToken) return show([]);
        // The second argument is one more than the number of friends, 31 for 30 and 1 for none, so
        // it is never 0.
        void JIMStore.refreshContacts().then((friends) => show(byLetter(friends), friends.length + 1), fail);
      }}
      separatorView={<RowLine isChoice={isChoice} />}
      item={item}
    />
  );
}
