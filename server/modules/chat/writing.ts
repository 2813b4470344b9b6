import { accepted, CallMessageType, Command, JIMChatType, JIMMsgType, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { badInput, isPlain, isRecord } from '#/server/core/input';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { share } from '#/server/modules/chat/files';
import { mayTalk } from '#/server/modules/chat/friends';
import { membersOf, ownGroup } from '#/server/modules/chat/groups';
import { tell, type Line } from '#/server/modules/chat/lines';
import { post } from '#/server/modules/chat/mailbox';

const types = new Set<unknown>([...Object.values(JIMMsgType), ...Object.values(CallMessageType)]);

/** The receiver or group of a message, and its readers. Refuses when its sender may not write there. */
function addressOf(call: Call, { chatType, groupId, to }: any) {
  if (chatType === JIMChatType.PublicChat) {
    const group = ownGroup(call, groupId ?? to);
    const readers = membersOf(call, group.id).map(({ userId }) => userId).filter((id) => id !== call.member);
    return { place: { chat_group: group.id }, readers };
  }
  const receiver = String(to);
  if (chatType !== JIMChatType.PrivateChat || !mayTalk(call, receiver)) throw refuse('用户不存在或不是好友！');
  return { place: { receiver }, readers: [receiver] };
}

/** As JSON, without halves of an emoji: SQLite mends those in plain texts alone. */
const inJson = (record: object) =>
  JSON.stringify(record, (_name, value) => (typeof value === 'string' ? value.toWellFormed() : value));

/** What a message carries besides its content: plain values and, for a call, the `update` of such values. */
function readExtras(call: Call, { update, ...others }: Record<string, any>, readers: string[]) {
  if (![...Object.values(others), ...Object.values(update ?? {})].every(isPlain)) throw badInput();
  return inJson({
    ...others, update,
    // Phones fetch small files by themselves: the size is the one that the server knows.
    fileSize: others.url ? share(call, String(others.url), readers) : undefined,
    // The file's path on the sender's phone is not passed on: it names his other chats.
    filePath: undefined, uri: undefined,
  });
}

/** A member writes. A message that comes again is answered again, and reaches nobody twice. */
export function write(call: Call, packet: any, line: Line): JIMPacket[] {
  const { msgId, msgType, content, extras } = packet;
  if (typeof msgId !== 'string' || !msgId || msgId.length > 100) throw refuse('消息编号有误');
  const taken = (createTime: number) => ({ command: Command.result, msgId, code: accepted, createTime });
  const known = call.row('select owner, sent_at from chat_message where client_id = :msgId', { msgId });
  // Phones keep one message of each number, and would never show a second one of another member.
  if (known && known.owner !== call.member) throw refuse('消息编号有误');
  if (known) return [taken(known.sent_at)];

  // Types of the server's own news are refused: no member can write them.
  if (!types.has(msgType)) throw refuse('消息类型有误');
  const { place, readers } = addressOf(call, packet);
  const words = {
    ...place, client_id: msgId, type: msgType,
    content: typeof content === 'object' && content ? inJson(content) : String(content ?? ''),
    extras: isRecord(extras) ? readExtras(call, extras, readers) : null,
  };
  if (Math.max(words.content.length, words.extras?.length ?? 0) > limits.chatText) throw refuse('消息过长');

  const data = post(call, words, readers);
  call.afterwards(() => tell(call, [call.member], { command: Command.ownCopy, data }, line));
  const result = taken(data.createTime);
  return place.chat_group ? [result, { command: Command.message, data }] : [result];
}
