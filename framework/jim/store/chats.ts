import type { Condition } from '#/framework/core/documents/condition';
import type { Mongodb } from '#/framework/core/Mongodb';
import { isGroup, JIMMsgStatus, JIMMsgType, type JIMMessage, type MessageStatus } from '#/framework/jim/packets';
import {
  answer, answerOf, answerSuccess, collection, inOneStep, insertNow, setNow, tellOfChat, unreadable, type Success,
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

async function find(condition: Condition) {
  const store = collection('chats');
  return store ? answerOf<StoredDocument[]>((done) => store.find(condition, done)) : [];
}

/** Adds a chat to the list or changes it there, and tells the screens. */
const put = (list: Mongodb, _id: string, write: (known?: StoredDocument) => object) =>
  inOneStep(list, { _id }, async (known) => {
    const values = { _id, ...write(known) };
    await (known ? setNow(list, _id, values) : insertNow(list, values));
    tellOfChat(known ? 'update' : 'insert', values);
  });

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
  await put(list, _id, (chat) => {
    const counted: string[] = chat?.counted ?? [];
    const unreadCount: number = chat?.unreadCount ?? 0;
    const isNew = isUnread() && !counted.includes(msgId);
    const count = isNew && { unreadCount: unreadCount + 1, counted: [...counted.slice(-9), msgId] };
    if (!chat) {
      const named = { chatId: _id, chatName: chatNameOf(message), chatType };
      return { ...named, ...shownOf(message), topTime: 0, unreadCount, ...count };
    }
    // Messages of others in a group bring the group's present name.
    const hasName = isGroup(message) && !outgoing && extras?.toName;
    return {
      ...count,
      ...(hasName && { chatName: extras.toName }),
      // A message can arrive behind one that was written later.
      ...(createTime >= chat.saveTime && shownOf(message)),
    };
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
  /** Writes what the list shows of a chat, with so many more unread messages. A known chat keeps its name and its pin. */
  saveRecentMessage(given: Omit<JIMRecentChat, '_id' | 'unreadCount' | 'topTime'> & { _id: string | number }, increment = 0) {
    const save = async () => {
      const [list, _id] = [collection('chats'), String(given._id)];
      if (!list) return;
      await put(list, _id, (known) => {
        if (!known) return { ...given, _id, chatId: _id, unreadCount: increment, topTime: 0 };
        const { msgId, msgStatus, msgType, content, saveTime } = given;
        return { msgId, msgStatus, msgType, content, saveTime, unreadCount: known.unreadCount + Math.max(0, increment) };
      });
    };
    return answerSuccess(save());
  },

  /**
   * All chats or a page of them: the pinned ones first, then the latest. Behind the first page, `time` may say that only older
   * ones are wanted. Undefined when the phone cannot read them.
   */
  fetRecentData(time?: number | null, page = 1, limit = Infinity, callback?: (rows: JIMRecentChat[]) => void) {
    const isBehind = time != null && page > 1;
    const condition = isBehind ? { saveTime: { $lt: time } } : {};
    const paging = { sort: { topTime: -1, saveTime: -1 } as const, page: isBehind ? 1 : page, limit };
    const read = async (): Promise<any[]> => {
      const store = collection('chats');
      return store ? answerOf<any[]>((done) => store.query(condition, paging, done)) : [];
    };
    const rows: Promise<JIMRecentChat[] | undefined> = read().catch((error) => void unreadable(error));
    return answer(rows, (chats = []) => callback?.(chats));
  },

  /** How many messages nobody has read yet, in all chats. */
  getTotalUnreadCount(callback?: (answer: { success: boolean; totalCount?: number; message?: string }) => void) {
    const total = find({}).then((all) => all.reduce((sum, { unreadCount }) => sum + unreadCount, 0));
    return answer<number>(
      total,
      (totalCount) => callback?.({ success: true, totalCount }),
      callback && (({ message }) => callback({ success: false, message })),
    );
  },

  /** The same of one chat. Undefined when there is no such chat, or the phone cannot read it. */
  getUnreadCount(
    chatId: string | number,
    callback?: (answer: { success: boolean; unreadCount?: number; message?: string }) => void,
  ): Promise<number | undefined> {
    const count = find({ _id: String(chatId) }).then(([chat]) => chat?.unreadCount);
    return answer(
      count,
      (unreadCount) => callback?.({ success: unreadCount !== undefined, unreadCount }),
      callback && (({ message }) => callback({ success: false, message })),
    ).catch(() => undefined);
  },

  getTopTime: (chatId: string): Promise<number | undefined> =>
    find({ _id: chatId }).then(([chat]) => chat?.topTime, () => undefined),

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
      const [chat] = await find({ _id: String(chatId) });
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
