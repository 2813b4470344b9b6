import { OrgFunc } from '#/framework/core/session';
import { inOrder } from '#/platform/inOrder';
import { storage } from '#/platform/storage';

export interface JIMForwardTarget {
  userId: string;
  userName: string;
  /** One of `JIMChatType`. Without a type the chat is a friend's. */
  chatType?: number;
}

const most = 10;
const oneByOne = inOrder();

const keyOfMember = () => OrgFunc.userId() && `RCFW_${OrgFunc.userId()}`;

async function change(step: (known: JIMForwardTarget[]) => JIMForwardTarget[]) {
  const key = keyOfMember();
  if (key) await oneByOne(async () => storage.set(key, JSON.stringify(step((await read(key)) ?? []))));
}

async function read(key: string): Promise<JIMForwardTarget[] | undefined> {
  const text = await storage.get(key);
  return text ? JSON.parse(text) : undefined;
}

/** The chats that the member has last passed messages on to, oldest first. */
export const forwardTargets = {
  saveForwardUser: (userId: string, userName: string, chatType?: number) =>
    change((known) => [...known.filter((other) => other.userId !== userId), { userId, userName, chatType }].slice(-most)),

  /** Several at once. Ten or more replace the list. Fewer are put behind the others, whose order is turned round. */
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
