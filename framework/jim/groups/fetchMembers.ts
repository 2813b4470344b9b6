import type { OnFetch } from '#/framework/components/list/Fetching';
import { JIMService } from '#/framework/jim/JIMService';

export interface Member {
  userId: string;
  username: string;
}

const pageSize = 50;

/** Gives a list the members of a group, or those of them whom it wants to show. */
export const fetchMembers =
  (groupId: string, isShown: (member: Member) => boolean = () => true): OnFetch =>
  (curPage, show, fail) =>
    void JIMService.jimGroup.getMembers({ groupId, curPage, limit: pageSize }).then(({ data }) => {
      const members: Member[] = data?.list ?? [];
      show(members.filter(isShown), members.length < pageSize ? Infinity : 1);
    }, fail);
