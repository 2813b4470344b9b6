import { useEffect, useReducer, useState } from 'react';
import { useEvents } from '#/framework/jim/frame/useEvents';
import type { Member } from '#/framework/jim/groups/fetchMembers';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

interface Group {
  name: string;
  owner: Member;
  /** Those who have been there longest. */
  members: Member[];
}

/** So many members stand in the settings. */
export const shownMembers = 19;

async function load(groupId: string): Promise<Group> {
  const { jimGroup } = JIMService;
  const [{ data: group }, { data }] = await Promise.all([
    jimGroup.load(groupId),
    jimGroup.getMembers({ groupId, curPage: 1, limit: shownMembers }),
  ]);
  return { name: group.groupName, owner: data.owner, members: data.list ?? [] };
}

/** After these a group may be another one, or none of the member's any more. */
export const groupChanges = [JIMNotificationType.GroupNameDidChanged, JIMNotificationType.GroupMemberDidChanged, signInEvent];

/**
 * The group as the server has it, also after a change: nothing until it has come, null for whoever is no part of it.
 * `retry` is there when it did not come.
 */
export function useGroup(groupId: string) {
  const [group, setGroup] = useState<Group | null>();
  const [hasFailed, setFailed] = useState(false);
  const [changes, change] = useReducer((count: number) => count + 1, 0);
  useEvents(groupChanges, change);
  useEffect(() => {
    let isNewest = true;
    setFailed(false);
    load(groupId).then(
      (found) => isNewest && setGroup(found),
      // An error is no answer of the server's, and says nothing about the group.
      (reason) => isNewest && (reason instanceof Error ? setFailed(true) : setGroup(null)),
    );
    return () => void (isNewest = false);
  }, [groupId, changes]);
  return { group, retry: hasFailed ? change : undefined };
}
