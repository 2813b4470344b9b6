import { startTransition, useEffect, useRef, useState } from 'react';
import { signOutEvent } from '#/framework/core/session';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';
import type { JIMRecentChat } from '#/framework/jim/store/chats';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/**
 * The member's chats as the phone has them at any time: the pinned ones first, then the latest. A guest has none. `retry` is
 * there when they could not be read.
 */
export function useChats() {
  const [state, setState] = useState<{ chats?: JIMRecentChat[]; retry?: () => void }>({});
  const turn = useRef(0);
  const read = () => {
    const own = ++turn.current;
    // Every letter of a draft changes the list. Drawing it must not hold up the typing in the talk above.
    const show = (chats?: JIMRecentChat[]) =>
      own === turn.current && startTransition(() => setState(chats ? { chats } : { chats: [], retry }));
    void JIMStore.fetRecentData().then(show);
  };
  const retry = () => {
    read();
    JIMService.renewLine();
  };
  useEffect(read, []);
  useEvents([JIMNotificationType.RecentMessageDidChanged, signInEvent, signOutEvent], read);
  return state;
}

/** How many messages nobody has read yet, in all chats. */
export const useUnread = () => useChats().chats?.reduce((sum, { unreadCount }) => sum + unreadCount, 0) ?? 0;
