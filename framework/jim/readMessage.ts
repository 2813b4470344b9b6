import { isRecord, recordIn } from '#/framework/core/values/record';
import { GroupMessageType, JIMMsgType } from '#/framework/jim/packets';

type Reader = (value: unknown) => unknown;

const text: Reader = (value) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);
const number: Reader = (value) => {
  const read = Number(text(value) || NaN);
  return Number.isFinite(read) ? read : undefined;
};
const record: Reader = (value) => (isRecord(value) ? readFields(value) : undefined);
const records: Reader = (value) => (Array.isArray(value) ? value.filter(isRecord).map(readFields) : undefined);

const all = (names: string, reader: Reader) => names.split(' ').map((name) => [name, reader] as const);

/** The fields that the chat knows: those of messages and their extras, of web pages, and of the news of groups. */
const readers = new Map<string, Reader>([
  ...all('msgId from to groupId content fromName toName fromPhoto', text),
  ...all('fileName url name address channelId callCloseUser preMsgId', text),
  ...all('title description thumbImageUrl webpageUrl', text),
  ...all('userId userName pullUserId pullUserName kickUserName groupName groupOwnerId groupOwnerName', text),
  ...all('chatType msgType createTime fileSize width height duration longitude latitude callStatus', number),
  ...all('extras update', record),
  ...all('members', records),
]);

/** Gives each known field its type, and leaves out what makes no sense there. Unknown fields stay as they came. */
function readFields<Fields extends Record<string, any>>(fields: Fields): Fields {
  const read: Record<string, any> = { ...fields };
  for (const [name, value] of Object.entries(fields)) {
    const reader = readers.get(name);
    if (reader && value != null) read[name] = reader(value);
  }
  return read as Fields;
}

/** The content of these is a record, or its JSON. */
const withRecord: number[] = [JIMMsgType.WEBPAGE, ...Object.values(GroupMessageType)];

/** Makes a message sound. Others can send anything, and a single odd value would close its chat and the list of chats for good. */
export function readMessage<Message extends { msgType: number; content?: any }>(given: Message): Message {
  const message = readFields(given);
  const content = withRecord.includes(message.msgType) && recordIn(given.content);
  return content ? { ...message, content: JSON.stringify(readFields(content)) } : message;
}
