import { Command, groupNumber, JIMChatType, type JIMMessage, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { upTo } from '#/server/core/input';
import { limits } from '#/server/core/limits';
import { countTry } from '#/server/core/tries';
import { tell } from '#/server/modules/chat/lines';

interface Words {
  /** The writer. Null for lines that the server itself writes into a group. */
  owner?: string | null;
  receiver?: string;
  chat_group?: string;
  client_id: string;
  type: number;
  content: string;
  /** In JSON. */
  extras?: string | null;
}

/** The present names of sender and receiver, and the sender's present picture, however long a message has waited. */
const names = `(select name from member where id = it.owner) fromName, (select photo from member where id = it.owner) fromPhoto,
  coalesce((select name from chat_group where id = it.chat_group), (select name from member where id = it.receiver)) toName`;

/** The message that phones get for a row with its `names`. */
function readable(row: any): JIMMessage {
  const { id, owner, receiver, chat_group, client_id, type, content, extras, sent_at, fromName, fromPhoto, toName } = row;
  return {
    id,
    msgId: client_id,
    from: owner ?? chat_group,
    to: chat_group ?? receiver,
    ...(chat_group && { groupId: groupNumber(chat_group) }),
    chatType: chat_group ? JIMChatType.PublicChat : JIMChatType.PrivateChat,
    msgType: type,
    content,
    extras: { ...JSON.parse(extras ?? '{}'), ...(owner && { fromName, fromPhoto }), toName },
    createTime: sent_at,
  };
}

/** The time of a new message. Each has its own, in the order in which they come: the phones' clocks differ. */
const nextTime = (call: Call) =>
  Math.max(call.moment, 1 + (call.row('select sent_at from chat_message order by rowid desc limit 1')?.sent_at ?? 0));

/** Keeps a message until each of its readers has it, and hands it to those who are there. */
export function post(call: Call, words: Words, readers: string[]) {
  countTry(call, [['聊天', call.member, limits.chatMessages]], 60, '消息发送过于频繁，请稍后再试');
  const id = call.number('chat_message', 'id');
  call.insert('chat_message', { id, ...words, sent_at: nextTime(call) });
  for (const owner of readers) call.insert('chat_waiting', { owner, message: id });
  const data = readable(call.row(`select it.*, ${names} from chat_message it where id = :id`, { id }));
  if (!readers.length) receipt(call, { msgId: id });
  call.afterwards(() => tell(call, readers, { command: Command.message, data }));
  return data;
}

const waiting = `from chat_waiting waiting join chat_message it on it.id = waiting.message where waiting.owner = :member`;

/** The friends and groups whose messages wait for the member. */
export function offlineIndex(call: Call): JIMPacket {
  const chats = call.rows(`select chat_group, iif(chat_group is null, it.owner, null) friend ${waiting}
    group by 1, 2 order by min(it.rowid)`);
  const friends = chats.flatMap(({ friend }) => friend ?? []);
  const groups = chats.flatMap(({ chat_group }) => (chat_group ? groupNumber(chat_group) : []));
  return { command: Command.offlineIndex, data: { friends, groups } };
}

/** A page of the messages that wait in one chat, the oldest first. `minId` is the last message of the page before. */
export function offlinePage(call: Call, { fromUserId, groupId, minId, count }: any): JIMPacket[] {
  const rows = call.rows(`select it.*, ${names} ${waiting}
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

/**
 * Notes that a message has reached the member, or never will. When nobody else waits for it, its text is deleted. Its
 * numbers, sender and time stay: by them the server knows it when a phone sends it again.
 */
export function receipt(call: Call, { msgId }: any) {
  call.run('delete from chat_waiting where owner = :member and message = :msgId', { msgId });
  call.run(`update chat_message set receiver = null, chat_group = null, type = null, content = null, extras = null
    where id = :msgId and not exists (select 1 from chat_waiting where message = :msgId)`, { msgId });
}
