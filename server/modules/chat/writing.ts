import { accepted, CallMessageType, Command, JIMChatType, JIMMsgType, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { isRecord } from '#/server/core/input';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { share } from '#/server/modules/chat/files';
import { mayTalk } from '#/server/modules/chat/friends';
import { membersOf, ownGroup } from '#/server/modules/chat/groups';
import { tell, type Line } from '#/server/modules/chat/lines';
import { post } from '#/server/modules/chat/mailbox';
import { nameOf } from '#/server/modules/chat/people';

const types = new Set<unknown>([...Object.values(JIMMsgType), ...Object.values(CallMessageType)]);

/** Where a message goes and who reads it, if its sender may write there. */
function addressOf(call: Call, { chatType, groupId, to }: any) {
  if (chatType === JIMChatType.PublicChat) {
    const group = ownGroup(call, groupId ?? to);
    const readers = membersOf(call, group.id).map(({ userId }) => userId).filter((id) => id !== call.member);
    return { place: { chat_group: group.id }, readers, names: { toName: group.name } };
  }
  const receiver = String(to);
  if (chatType !== JIMChatType.PrivateChat || !mayTalk(call, receiver)) throw refuse('用户不存在或不是好友！');
  return { place: { receiver }, readers: [receiver] };
}

/** A phone's clock may be wrong: its messages would hide among old ones, or stay the newest for good. */
function timeOf({ moment }: Call, createTime: unknown, line: Line) {
  const time = Math.trunc(Number(createTime));
  if (Math.abs(time - moment) <= 60_000) return time;
  return (line.lastTime = Math.max(moment, line.lastTime + 1));
}

/** A member writes. What comes again is answered again, and that is all. */
export function write(call: Call, packet: any, line: Line): JIMPacket[] {
  const { msgId, msgType, content, extras, createTime } = packet;
  if (typeof msgId !== 'string' || !msgId || msgId.length > 100) throw refuse('消息编号有误');
  const result = { command: Command.result, msgId, code: accepted };
  if (call.row('select 1 from chat_message where owner = :member and client_id = :msgId', { msgId })) return [result];

  // The server's own lines have types of their own.
  if (!types.has(msgType)) throw refuse('消息类型有误');
  const { place, readers, names } = addressOf(call, packet);
  const words = {
    ...place, client_id: msgId, type: msgType, sent_at: timeOf(call, createTime, line),
    content: typeof content === 'object' && content ? JSON.stringify(content) : String(content ?? ''),
    extras: isRecord(extras) ? JSON.stringify({ ...extras, fromName: nameOf(call), ...names }) : null,
  };
  if (Math.max(words.content.length, words.extras?.length ?? 0) > limits.chatText) throw refuse('消息过长');

  const data = post(call, words, readers);
  if (extras?.url) share(call, String(extras.url), readers);
  call.afterwards(() => tell(call, [call.member], { command: Command.ownCopy, data }, line));
  return place.chat_group ? [result, { command: Command.message, data }] : [result];
}
