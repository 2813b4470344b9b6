import type { Mongodb } from '#/framework/core/Mongodb';
import { isGroup, JIMMsgStatus, JIMMsgType, type JIMMessage, type MessageStatus } from '#/framework/jim/packets';
import {
  answerOf, answerSuccess, collection, inOneStep, insertNow, setNow, tellOfChat, unreadable, type Success,
} from '#/framework/jim/store/collections';
import { moments } from '#/framework/jim/store/moments';
import { chatNameOf, getRecentContent } from '#/framework/jim/store/preview';
import type { StoredDocument } from '#/platform/documents';

/** What the list of recent chats shows of a chat. */
export interface JIMRecentChat {
  /** The chat's id: the friend's or the group's. */
  _id: string;
  chatId: string;
  chatName: string;
  chatType: number;
  /** The last message, and how it fares. */
  msgId?: string;
  msgStatus?: MessageStatus;
  msgType: number;
  /** A preview of the last message. */
  content: any;
  /** When the last message was written. */
  saveTime: number;
  unreadCount: number;
  /** The messages that were counted last, by their ids. */
  counted?: string[];
  /** When the chat was pinned, or 0. */
  topTime: number;
}

async function find(chatId: string | number) {
  const store = collection('chats');
  if (!store) return undefined;
  const [chat] = await answerOf<StoredDocument[]>((done) => store.find({ _id: String(chatId) }, done)).catch(() => []);
  return chat;
}

/** What the list shows of a chat's last message. Where there is none it shows no words and no mark. */
const shownOf = (last?: JIMMessage) =>
  last
    ? {
        msgId: last.msgId,
        msgStatus: last.msgStatus,
        msgType: last.msgType,
        content: getRecentContent(last) ?? '',
        saveTime: last.createTime,
      }
    : { msgId: '', msgStatus: JIMMsgStatus.success, msgType: JIMMsgType.TEXT, content: '' };

const openings = moments();

/** Gives a function that tells later whether the chat was not opened meanwhile. Opening it marks all messages as read. */
export const stillClosed = openings.noneSince;

/**
 * Counts a message in its chat if it `isUnread`, and shows it in the list if it is the newest. Each message counts once: it
 * comes again when the app was closed before the message itself was stored.
 */
export async function countIn(list: Mongodb, message: JIMMessage & { chatId: string }, isUnread: () => boolean) {
  const { chatId: _id, chatType, msgId, createTime, outgoing, extras } = message;
  await inOneStep(list, { _id }, async (chat) => {
    const counted: string[] = chat?.counted ?? [];
    const unreadCount: number = chat?.unreadCount ?? 0;
    const isNew = isUnread() && !counted.includes(msgId);
    const count = isNew && { unreadCount: unreadCount + 1, counted: [...counted.slice(-9), msgId] };
    if (!chat) {
      const named = { _id, chatId: _id, chatName: chatNameOf(message), chatType };
      const first = { ...named, ...shownOf(message), topTime: 0, unreadCount, ...count };
      await insertNow(list, first);
      return tellOfChat('insert', first);
    }
    // Messages of others in a group bring the group's present name.
    const hasName = isGroup(message) && !outgoing && extras?.toName;
    const changes = {
      ...count,
      ...(hasName && { chatName: extras.toName }),
      // A message can arrive behind one that was written later.
      ...(createTime >= chat.saveTime && shownOf(message)),
    };
    await setNow(list, _id, changes);
    tellOfChat('update', { _id, ...changes });
  });
}

/** Brings the list up to date when a chat's `last` message has changed, or is another one now. */
export async function showLast(chatId: string, last?: JIMMessage) {
  const list = collection('chats');
  if (!list) return;
  await inOneStep(list, { _id: chatId }, async (chat) => {
    if (!chat) return;
    const shown = shownOf(last);
    if (Object.entries(shown).every(([field, value]) => chat[field] === value)) return;
    await setNow(list, chatId, shown);
    tellOfChat('update', { _id: chatId, ...shown });
  }).catch(console.warn);
}

export const chats = {
  /** All chats: the pinned ones first, then the latest. Undefined when the phone cannot read them. */
  async fetRecentData(): Promise<JIMRecentChat[] | undefined> {
    const store = collection('chats');
    if (!store) return [];
    const all = { sort: { topTime: -1, saveTime: -1 } as const, limit: Infinity };
    return answerOf<any[]>((done) => store.query({}, all, done)).catch((error) => void unreadable(error));
  },

  getUnreadCount: async (chatId: string): Promise<number | undefined> => (await find(chatId))?.unreadCount,
  getTopTime: async (chatId: string): Promise<number | undefined> => (await find(chatId))?.topTime,

  /** Changes the given fields of a chat: pins it, renames it, marks it as read. */
  updateRecentMessage({ _id, ...values }: Partial<JIMRecentChat> & { _id: string }, callback?: Success) {
    if (values.unreadCount === 0) openings.count(_id);
    const update = async () => {
      const store = collection('chats');
      if (!store) return;
      await answerOf((done) => store.update({ _id }, values, 'set', {}, done));
      tellOfChat('update', { ...values, _id });
    };
    return answerSuccess(update(), callback);
  },

  updateRecentChatName(chatId: string | number, chatName: string, callback?: Success) {
    const rename = async () => {
      const chat = await find(chatId);
      if (chat && chat.chatName !== chatName) await chats.updateRecentMessage({ _id: chat.chatId, chatName });
    };
    return answerSuccess(rename(), callback);
  },

  /** Takes a chat from the list. Its messages stay. */
  removeRecentMessage(chatId: string | number, callback?: Success) {
    const remove = async () => {
      const store = collection('chats');
      if (!store) return;
      const _id = String(chatId);
      await answerOf((done) => store.remove({ _id }, {}, done));
      tellOfChat('delete', { _id });
    };
    return answerSuccess(remove(), callback);
  },
};
