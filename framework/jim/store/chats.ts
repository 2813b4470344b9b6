import type { StoredDocument } from '#/framework/core/documents/CollectionFile';
import type { MessageStatus } from '#/framework/jim/packets';
import { answerOf, collection, inOneStep, insertNow, setNow, tellOfChat } from '#/framework/jim/store/collections';

/** One for each chat: what the list of recent chats shows. */
export interface JIMRecentChat {
  /** The chat's id: the friend's or the group's. */
  _id: string;
  chatId: string;
  chatName: string;
  chatType: number;
  /** Of the last message. */
  msgId?: string;
  msgStatus?: MessageStatus;
  msgType: number;
  /** A preview of the last message. */
  content: any;
  /** When the last message was written. */
  saveTime: number;
  unreadCount: number;
  /** When the chat was pinned, or 0. */
  topTime: number;
}

type Success = (ok: boolean, error?: Error) => void;

let place = 0;
/** With a fraction of its own no moment comes twice: by it the next page knows where the last one ended. */
export const momentOf = (time: number) => time + (place = (place + 1) % 1000) / 1000;

const latestFirst = { topTime: -1, saveTime: -1 } as const;

/** Where the next page begins when the last one ended with a chat of that moment. */
function placeBehind(chats: StoredDocument[], time: number) {
  const shown = chats.findIndex(({ saveTime }) => saveTime === time);
  if (shown >= 0) return shown + 1;
  // It has moved up since. Those below it are still older.
  const next = chats.findIndex(({ topTime, saveTime }) => !topTime && saveTime < time);
  return next < 0 ? chats.length : next;
}

async function find(chatId: string | number) {
  const store = collection('chats');
  if (!store) return undefined;
  const [chat] = await answerOf<StoredDocument[]>((done) => store.find({ _id: String(chatId) }, done)).catch(() => []);
  return chat;
}

export const chats = {
  /** Writes down a chat's last message, with so many more unread ones. Every message counts, however close they come. */
  async saveRecentMessage(given: Omit<JIMRecentChat, 'unreadCount' | 'topTime'>, increment = 0) {
    const store = collection('chats');
    const _id = String(given._id);
    if (!store) return;
    await inOneStep(store, { _id }, async (known) => {
      if (known) {
        const { content, saveTime, msgType, msgId, msgStatus } = given;
        const unreadCount = (known.unreadCount ?? 0) + Math.max(0, increment);
        const changes = { content, saveTime, msgType, unreadCount, msgId, msgStatus };
        await setNow(store, _id, changes);
        tellOfChat('update', { _id, ...changes });
      } else {
        const chat = { ...given, _id, unreadCount: increment, topTime: 0 };
        await insertNow(store, chat);
        tellOfChat('insert', chat);
      }
    }).catch((error) => console.warn('save recent message fail, err:', error));
  },

  /** The chat shows how its last message fares. */
  async updateRecentStatus(msgId: string, msgStatus: MessageStatus) {
    const store = collection('chats');
    if (!store) return;
    await inOneStep(store, { msgId }, async (chat) => {
      if (!chat) return;
      await setNow(store, chat._id, { msgStatus });
      tellOfChat('update', { _id: chat._id, msgStatus, msgId });
    }).catch(console.warn);
  },

  /** Pinned chats first. From page 2 on, `time` may tell the `saveTime` of the last chat shown. */
  async fetRecentData(time: number | null | undefined, page: number, limit: number, callback: (rows: any[]) => void) {
    const store = collection('chats');
    if (!store) return callback([]);
    const all = { sort: latestFirst, limit: Infinity };
    const rows = await answerOf<StoredDocument[]>((done) => store.query({}, all, done)).catch(() => []);
    const start = time != null && page > 1 ? placeBehind(rows, time) : (page - 1) * limit;
    callback(rows.slice(start, start + limit));
  },

  async getTotalUnreadCount(callback: (answer: { success: boolean; totalCount?: number; message?: string }) => void) {
    const store = collection('chats');
    if (!store) return;
    await answerOf<StoredDocument[]>((done) => store.find({ unreadCount: { $gt: 0 } }, done)).then(
      (rows) => callback({ success: true, totalCount: rows.reduce((sum, { unreadCount }) => sum + unreadCount, 0) }),
      ({ message }) => callback({ success: false, message }),
    );
  },

  getUnreadCount: async (chatId: string): Promise<number | undefined> => (await find(chatId))?.unreadCount,
  getTopTime: async (chatId: string): Promise<number | undefined> => (await find(chatId))?.topTime,

  /** Pins, renames, marks as read: whatever fields are given. */
  async updateRecentMessage({ _id, ...values }: Partial<JIMRecentChat> & { _id: string }, callback?: Success) {
    const store = collection('chats');
    if (!store) return;
    await answerOf((done) => store.update({ _id }, values, 'set', {}, done)).then(
      () => {
        tellOfChat('update', { ...values, _id });
        callback?.(true);
      },
      () => callback?.(false),
    );
  },

  /** Answers only when there is something to rename. */
  async updateRecentChatName(chatId: string | number, chatName: string, callback?: Success) {
    const chat = await find(chatId);
    if (chat && chat.chatName !== chatName) await chats.updateRecentMessage({ _id: chat.chatId, chatName }, callback);
  },

  /** The chat's messages stay. */
  async removeRecentMessage(chatId: string | number, callback?: Success) {
    const store = collection('chats');
    if (!store) return;
    const _id = String(chatId);
    await answerOf((done) => store.remove({ _id }, {}, done)).then(
      () => {
        tellOfChat('delete', { _id });
        callback?.(true);
      },
      (error) => callback?.(false, error),
    );
  },
};
