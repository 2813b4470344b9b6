import { useEffect, useReducer, useState } from 'react';
import { useEvents } from '#/framework/jim/frame/useEvents';
import type { Member } from '#/framework/jim/groups/fetchMembers';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';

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
  return { name: group.groupName, owner: data.owner, members: data.list };
}

const { GroupNameDidChanged, GroupMemberDidChanged } = JIMNotificationType;

/** The group as the server has it, also after a change. Nothing until it has come. */
export function useGroup(groupId: string) {
  const [group, setGroup] = useState<Group>();
  const [changes, change] = useReducer((count: number) => count + 1, 0);
  useEvents([GroupNameDidChanged, GroupMemberDidChanged], change);
  useEffect(() => {
    let isNewest = true;
    load(groupId).then((found) => isNewest && setGroup(found), () => {});
    return () => void (isNewest = false);
  }, [groupId, changes]);
  return group;
}
