import { OrgFunc } from '#/framework/core/session';
import { inOrder } from '#/platform/inOrder';
import { storage } from '#/platform/storage';

export interface JIMForwardTarget {
  userId: string;
  userName: string;
  /** Without one it is a private chat. */
  chatType?: number;
}

const most = 10;
const oneByOne = inOrder();

async function change(step: (targets: JIMForwardTarget[]) => JIMForwardTarget[]) {
  const key = keyOfMember();
  if (key) await oneByOne(async () => storage.set(key, JSON.stringify(step((await read(key)) ?? []))));
}

const keyOfMember = () => OrgFunc.userId() && `RCFW_${OrgFunc.userId()}`;

async function read(key: string): Promise<JIMForwardTarget[] | undefined> {
  const text = await storage.get(key);
  return text ? JSON.parse(text) : undefined;
}

/** The chats that the member has last passed messages on to, oldest first. */
export const forwardTargets = {
  saveForwardUser: (userId: string, userName: string, chatType?: number) =>
    change((known) => [...known.filter((other) => other.userId !== userId), { userId, userName, chatType }].slice(-most)),

  saveForwardUsers: (targets: JIMForwardTarget[]) =>
    change((known) => {
      if (targets.length >= most) return targets.slice(-most);
      const others = known.filter(({ userId }) => !targets.some((target) => target.userId === userId));
      return [...others.reverse(), ...targets];
    }),

  async getRecentForwardUsers() {
    const key = keyOfMember();
    return key ? oneByOne(() => read(key)) : undefined;
  },
};
