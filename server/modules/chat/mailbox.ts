import { Command, groupNumber, JIMChatType, type JIMMessage, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { upTo } from '#/server/core/input';
import { limits } from '#/server/core/limits';
import { countTry } from '#/server/core/tries';
import { tell } from '#/server/modules/chat/lines';

interface Words {
  /** Nobody's are the server's own. */
  owner?: string | null;
  receiver?: string;
  chat_group?: string;
  client_id: string;
  type: number;
  content: string;
  /** In JSON. */
  extras?: string | null;
  sent_at: number;
}

/** As it travels. */
function readable(words: Words & { id: string }): JIMMessage {
  const { id, owner, receiver, chat_group, client_id, type, content, extras, sent_at } = words;
  return {
    id,
    msgId: client_id,
    from: owner ?? chat_group!,
    to: chat_group ?? receiver!,
    ...(chat_group && { groupId: groupNumber(chat_group) }),
    chatType: chat_group ? JIMChatType.PublicChat : JIMChatType.PrivateChat,
    msgType: type,
    content,
    ...(extras && { extras: JSON.parse(extras) }),
    createTime: sent_at,
  };
}

/** Keeps a message until each of its readers has it, and hands it to those who are there. */
export function post(call: Call, words: Words, readers: string[]) {
  countTry(call, [['聊天', call.member, limits.chatMessages]], 60, '消息发送过于频繁，请稍后再试');
  const id = call.number('chat_message', 'id');
  call.insert('chat_message', { id, ...words });
  for (const owner of readers) call.insert('chat_waiting', { owner, message: id });
  const data = readable({ id, owner: call.member, ...words });
  call.afterwards(() => tell(call, readers, { command: Command.message, data }));
  return data;
}

const waiting = `from chat_waiting waiting join chat_message it on it.id = waiting.message where waiting.owner = :member`;

/** From whom something waits for the member, and in which groups. */
export function offlineIndex(call: Call): JIMPacket {
  const chats = call.rows(`select chat_group, iif(chat_group is null, it.owner, null) friend ${waiting}
    group by 1, 2 order by min(it.rowid)`);
  const friends = chats.flatMap(({ friend }) => friend ?? []);
  const groups = chats.flatMap(({ chat_group }) => (chat_group ? groupNumber(chat_group) : []));
  return { command: Command.offlineIndex, data: { friends, groups } };
}

/** What waits in one chat, as it arrived. `minId` is the last message of the page before. */
export function offlinePage(call: Call, { fromUserId, groupId, minId, count }: any): JIMPacket[] {
  const rows = call.rows(`select it.* ${waiting}
      and iif(:groupId is null, chat_group is null and it.owner = :fromUserId, chat_group = :groupId)
      and it.rowid > coalesce((select rowid from chat_message where id = :minId), 0)
    order by it.rowid limit :count`, {
    fromUserId: String(fromUserId), groupId: groupId == null ? null : String(groupId), minId: String(minId ?? ''),
    count: upTo(100, count, 10),
  });
  const list = rows.map(readable);
  const data = groupId == null ? { friends: { [fromUserId]: list }, groups: {} } : { friends: {}, groups: { [groupId]: list } };
  return [{ command: Command.offlineMessages, data }];
}

/** The member has it. */
export function receipt(call: Call, { msgId }: any) {
  call.run('delete from chat_waiting where owner = :member and message = :msgId', { msgId });
}
