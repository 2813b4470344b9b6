import type { StoredDocument } from '#/framework/core/documents/CollectionFile';
import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import { JIMChatType, JIMMsgType, type JIMMessage, type MessageStatus } from '#/framework/jim/packets';
import { chats } from '#/framework/jim/store/chats';
import { answerOf, collection, inOneStep, insertNow, setNow, tellOfMessage } from '#/framework/jim/store/collections';
import { chatNameOf, getRecentContent } from '#/framework/jim/store/preview';

/** A message that comes again is known and changes nothing. */
export type Saved = 'new' | 'known' | 'failed';

type Success = (ok: boolean, error?: Error) => void;
type Stored = JIMMessage & { _id: string; chatId: string };

/** Chat ids are texts, whatever form a group's number came in. */
export const chatIdOf = ({ chatId, outgoing, chatType, to, groupId, from }: JIMMessage) =>
  String(chatId || (outgoing ? to : chatType === JIMChatType.PublicChat ? (groupId ?? to) : from));

function toStored(given: JIMMessage, outgoing = given.outgoing): Stored {
  const message = { ...given, _id: given.msgId, createTime: Number(given.createTime) || Date.now(), outgoing };
  return { ...message, chatId: chatIdOf(message) };
}

const summaryOf = (message: Stored) => ({
  _id: message.chatId,
  chatId: message.chatId,
  chatName: chatNameOf(message),
  msgId: message.msgId,
  msgStatus: message.msgStatus,
  chatType: message.chatType,
  msgType: message.msgType,
  content: getRecentContent(message) ?? '',
  saveTime: message.createTime,
});

/** Answers the message as it was, or nothing when there is no such one. */
async function merge(condition: Condition, fields: object, extras: object) {
  const store = collection('messages');
  if (!store) return undefined;
  const message = await inOneStep(store, condition, async (found) => {
    if (found) await setNow(store, found._id, { ...fields, extras: { ...found.extras, ...extras } }).catch(console.warn);
    return found;
  }).catch(console.warn);
  if (message) tellOfMessage('update', { _id: message._id, ...fields, extras, chatId: message.chatId });
  return message;
}

const isCall = { $or: [{ msgType: JIMMsgType.VIDEOCALL }, { msgType: JIMMsgType.AUDIOCALL }] };

/** How a call went is shown by its own message. Nobody can change any other message, or one of another chat. */
async function updateCall({ chatId, content, outgoing, extras }: Stored) {
  const { preMsgId, update, channelId } = extras ?? {};
  const call = await merge({ _id: String(preMsgId), chatId, ...isCall }, { content }, update);
  if (call && !outgoing) setTimeout(() => deviceEvents.emit('CallStatusChange', { update, channelId }), 1000);
}

async function remove(change: 'delete' | 'deleteAll', which: Condition, callback?: Success) {
  const store = collection('messages');
  if (!store) return;
  await answerOf((done) => store.remove(which, { multi: true }, done)).then(
    () => {
      tellOfMessage(change, which);
      callback?.(true);
    },
    (error) => callback?.(false, error),
  );
}

export const messages = {
  /** Answers when the message and its chat's summary are written. */
  async saveMessage(given: JIMMessage, isUnread = false, outgoing?: boolean): Promise<Saved> {
    const store = collection('messages');
    const message = toStored(given, outgoing);
    if (!store) {
      console.warn('no found mongodb!!!');
      return 'failed';
    }
    if (message.msgType === JIMMsgType.STATUSUPDATE) {
      await updateCall(message);
      return 'new';
    }
    const saved = await inOneStep(store, { _id: message._id }, async (known): Promise<Saved> => {
      if (known) return 'known';
      await insertNow(store, message);
      return 'new';
    }).catch((error) => {
      console.warn('save message fail, err:', error);
      return 'failed' as const;
    });
    if (saved !== 'new') return saved;
    tellOfMessage('insert', message);
    await chats.saveRecentMessage(summaryOf(message), isUnread ? 1 : 0);
    return saved;
  },

  getRecentContent,

  async updateMessageStatus(msgId: string, msgStatus: MessageStatus) {
    const store = collection('messages');
    if (!store) return;
    try {
      await answerOf((done) => store.update({ _id: msgId }, { msgStatus }, 'set', {}, done));
    } catch (error) {
      return console.warn('update message status fail, err:', error);
    }
    tellOfMessage('update', { _id: msgId, msgStatus });
    // Only now: a message just saved has announced its summary by then.
    await chats.updateRecentStatus(msgId, msgStatus);
  },

  /** Sets the fields, and lays `extras` over those of the message. Answers nothing when the message is gone. */
  updateMessageExtras: (msgId: string, fields: Partial<JIMMessage>, extras: object) => merge({ _id: msgId }, fields, extras),

  /**
   * Newest first. `createTime` may be `{ $lt }` for the next older ones, `{ $gt }` for the next newer ones, `{ $lte }` to
   * begin at a message. A page never ends between two messages of the same moment: it is longer then.
   */
  async fetchChatData(
    chatId: string | number,
    createTime: Condition | number | null | undefined,
    page: number,
    limit: number,
    callback: (rows: any[]) => void,
  ) {
    const store = collection('messages');
    if (!store) return;
    const isUpwards = typeof createTime === 'object' && createTime?.$gt != null;
    const direction = isUpwards ? 1 : -1;
    const sort = { createTime: direction, _id: direction } as const;
    const chat = { chatId: String(chatId) };
    const read = (condition: Condition, paging: { page?: number; limit: number }) =>
      answerOf<StoredDocument[]>((done) => store.query({ ...chat, ...condition }, { sort, ...paging }, done));
    try {
      const rows = await read(createTime == null ? {} : { createTime }, { page, limit });
      const last = rows.length === limit && rows.at(-1);
      if (last) {
        const sameMoment = await read({ createTime: last.createTime }, { limit: Infinity });
        rows.push(...sameMoment.filter(({ _id }) => (isUpwards ? _id > last._id : _id < last._id)));
      }
      callback(isUpwards ? rows.reverse() : rows);
    } catch (error) {
      console.warn('read messages fail, err:', error);
      callback([]);
    }
  },

  removeMessage: (chatId: string | number, msgId: string, callback?: Success) =>
    remove('delete', { chatId: String(chatId), _id: msgId }, callback),

  /** The chat stays in the list, without a preview. */
  removeAll: (chatId: string | number, callback?: Success) =>
    remove('deleteAll', { chatId: String(chatId) }, (ok, error) => {
      if (ok) chats.updateRecentMessage({ _id: String(chatId), content: '', msgType: JIMMsgType.TEXT });
      callback?.(ok, error);
    }),

  /** `text` is a pattern; what is none is looked for as it stands. Without a chat id all chats are searched. */
  async searchMessage(
    text: string,
    chatId: string | number | null | undefined,
    callback: (answer: { success: boolean; data?: any[]; msg?: string }) => void,
  ) {
    const store = collection('messages');
    if (!store) return;
    const condition = { content: { $regex: patternOf(text) }, ...(chatId && { chatId: String(chatId) }) };
    await answerOf<StoredDocument[]>((done) => store.find(condition, done)).then(
      (data) => callback({ success: true, data }),
      (error) => callback({ success: false, msg: error.message }),
    );
  },
};

function patternOf(text: string) {
  try {
    return new RegExp(text);
  } catch {
    return new RegExp(text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&'));
  }
}
