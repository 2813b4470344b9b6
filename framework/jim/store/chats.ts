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
        // What was written before can come after it.
        const isLast = saveTime >= known.saveTime;
        const changes = { unreadCount, ...(isLast && { content, saveTime, msgType, msgId, msgStatus }) };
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

  /** All of them: the pinned ones first, then the latest. */
  async fetRecentData(): Promise<JIMRecentChat[]> {
    const store = collection('chats');
    if (!store) return [];
    const all = { sort: { topTime: -1, saveTime: -1 } as const, limit: Infinity };
    return (await answerOf<StoredDocument[]>((done) => store.query({}, all, done)).catch(() => [])) as any[];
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
