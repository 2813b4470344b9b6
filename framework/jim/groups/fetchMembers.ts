import type { OnFetch } from '#/framework/components/list/Fetching';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMStore } from '#/framework/jim/store/JIMStore';

export interface Member {
  userId: string;
  username: string;
  /** The member's picture, as the records have it. */
  photo?: string | null;
}

/** Asks for members of a group. The phone keeps their pictures: they are seen in the talk, too. */
export async function askForMembers(page: { groupId: string; curPage: number; limit: number }) {
  const { data } = await JIMService.jimGroup.getMembers(page);
  const list: Member[] = data?.list ?? [];
  for (const { userId, photo } of list) void JIMStore.savePhoto(userId, photo);
  return { list, owner: data?.owner as Member };
}

const pageSize = 50;

/** Loads the members of a group into a list, or only those who are to be shown. */
export const fetchMembers =
  (groupId: string, isShown: (member: Member) => boolean = () => true): OnFetch =>
  (curPage, show, fail) =>
    void askForMembers({ groupId, curPage, limit: pageSize }).then(({ list }) => {
      show(list.filter(isShown), list.length < pageSize ? Infinity : 1);
    }, fail);
