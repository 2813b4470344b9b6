import { Command, groupNumber, isGroup, JIMChatType, type JIMMessage } from '#/framework/jim/packets';

/** How many messages of a chat the server hands out at a time, of those that came while the member was away. */
const pageSize = 10;

export type Chat = { fromUserId: string } | { groupId: string | number };

const page = (chat: Chat, minId = '') => ({ cmd: Command.offlinePage, minId, count: pageSize, ...chat });

export const friend = (id: string): Chat => ({ fromUserId: id });
export const group = (id: string | number): Chat => ({ groupId: groupNumber(id) });

/** Asks for the first page of every chat that the server names after the login. */
export const firstPages = ({ friends, groups }: { friends?: string[]; groups?: (string | number)[] }) =>
  [...(friends ?? []).map(friend), ...(groups ?? []).map(group)].map((chat) => page(chat));

/** Asks for the next page. A page that is not full is the last one. */
export const nextPage = (chat: Chat, messages: JIMMessage[]) =>
  messages.length === pageSize ? page(chat, messages[pageSize - 1].id) : undefined;

/** Tells the server that it need not keep the message any longer. */
export function receipt({ id: msgId, chatType, from, groupId }: JIMMessage) {
  if (isGroup({ chatType })) return { cmd: Command.receipt, msgId, ...group(groupId!) };
  return chatType === JIMChatType.PrivateChat ? { cmd: Command.receipt, msgId, ...friend(from) } : undefined;
}
