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

async function read(key: string): Promise<JIMForwardTarget[] | undefined> {
  const text = await storage.get(key);
  return text ? JSON.parse(text) : undefined;
}

/** The chats that the member has last passed messages on to, oldest first. */
export const forwardTargets = {
  async saveForwardUser(userId: string, userName: string, chatType?: number) {
    const key = keyOfMember();
    if (!key) return;
    await oneByOne(async () => {
      const others = ((await read(key)) ?? []).filter((other) => other.userId !== userId);
      await storage.set(key, JSON.stringify([...others, { userId, userName, chatType }].slice(-most)));
    });
  },

  async getRecentForwardUsers() {
    const key = keyOfMember();
    return key ? oneByOne(() => read(key)) : undefined;
  },
};
