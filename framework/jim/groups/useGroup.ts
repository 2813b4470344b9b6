import { useEffect, useReducer, useState } from 'react';
import { OrgFunc } from '#/framework/core/session';
import { useChatTrouble } from '#/framework/jim/frame/chatTrouble';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { askForMembers } from '#/framework/jim/groups/fetchMembers';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/** What a group is called, and how many belong to it. */
export async function loadGroup(groupId: string) {
  const { data } = await JIMService.jimGroup.load(groupId);
  return { name: String(data.groupName), size: Number(data.memberNum) };
}

/** How many members the settings show. */
export const shownMembers = 19;

/** The group with its owner, and the members who have been there longest. */
export async function loadWithMembers(groupId: string) {
  const asked = { groupId, curPage: 1, limit: shownMembers };
  const [group, { owner, list }] = await Promise.all([loadGroup(groupId), askForMembers(asked)]);
  return { ...group, owner, members: list };
}

/** The events after which a group has to be asked for again. */
export const groupChanges = [JIMNotificationType.GroupNameDidChanged, JIMNotificationType.GroupMemberDidChanged, signInEvent] as const;

/**
 * The group as the server has it, loaded again after a change and when the line is back. Undefined until it has come, null
 * for somebody who is no member. `retry` is set when the loading has failed.
 */
export function useGroup<Group>(groupId: string, load: (groupId: string) => Promise<Group>) {
  const [group, setGroup] = useState<Group | null>();
  const [hasFailed, setFailed] = useState(false);
  const [changes, change] = useReducer((count: number) => count + 1, 0);
  const isCut = !!useChatTrouble();
  useEvents(groupChanges, change);
  useEffect(() => {
    // A guest belongs to no group, and the request would send him to the sign-in.
    if (!OrgFunc.userId()) return;
    let isNewest = true;
    setFailed(false);
    load(groupId).then(
      (found) => isNewest && setGroup(found),
      // The server's refusal is a record, and means that he is no member. An `Error` only says that no answer came.
      (reason) => isNewest && (reason instanceof Error ? setFailed(true) : setGroup(null)),
    );
    return () => void (isNewest = false);
  }, [groupId, changes, isCut]);
  return { group, retry: hasFailed ? change : undefined };
}
