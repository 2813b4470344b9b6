import { useEffect, useState } from 'react';
import { OrgFunc } from '#/framework/core/session';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { groupChanges } from '#/framework/jim/groups/useGroup';
import { JIMService } from '#/framework/jim/JIMService';
import { isGroup, type ChatAddress } from '#/framework/jim/packets';

/** Leaves out the chats that take nothing any more: groups that have ended, or that the member has left. */
export function useTakers<Chat extends ChatAddress>(chats?: Chat[]) {
  const [groups, setGroups] = useState<string[]>();
  const ask = () => {
    if (!OrgFunc.userId()) return;
    const take = ({ data }: { data?: { groupId: string | number }[] }) => setGroups((data ?? []).map(({ groupId }) => String(groupId)));
    // Without an answer all chats stay.
    JIMService.jimGroup.myAllGroup(undefined, { ignoreError: true }).then(take, () => {});
  };
  useEffect(ask, []);
  useEvents(groupChanges, ask);
  return groups ? chats?.filter((chat) => !isGroup(chat) || groups.includes(chat.chatId)) : chats;
}
