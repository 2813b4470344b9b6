import type { StoredDocument } from '#/framework/core/documents/CollectionFile';
import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import type { Mongodb } from '#/framework/core/Mongodb';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import { Command, JIMChatType, JIMMsgType, type JIMMessage, type MessageStatus } from '#/framework/jim/packets';
import { chats, nextMoment } from '#/framework/jim/store/chats';
import { answerOf, collection, inOneStep, insertNow, setNow, tellOfMessage } from '#/framework/jim/store/collections';
import { chatNameOf, getRecentContent } from '#/framework/jim/store/preview';

/** A message that comes again is known and changes nothing. */
export type Saved = 'new' | 'known' | 'failed';

type Success = (ok: boolean, error?: Error) => void;
type Stored = JIMMessage & { _id: string; chatId: string };

/** Chat ids are texts, whatever form a group's number came in. */
const chatIdOf = ({ chatId, outgoing, chatType, to, groupId, from }: JIMMessage) =>
  String(chatId || (outgoing ? to : chatType === JIMChatType.PublicChat ? (groupId ?? to) : from));

function toStored(given: JIMMessage, outgoing = given.outgoing): Stored {
  const message = { ...given, _id: given.msgId, createTime: Number(given.createTime) || Date.now(), outgoing };
  return { ...message, chatId: chatIdOf(message) };
}

const summaryOf = (message: Stored) => ({
  _id: message.chatId,
  chatId: message.chatId,
  chatName: chatNameOf(message) || message.chatId,
  msgId: message.msgId,
  msgStatus: message.msgStatus,
  chatType: message.chatType,
  msgType: message.msgType,
  content: getRecentContent(message) ?? '',
  saveTime: nextMoment(),
});

/** Stores what is not there yet. */
const insertOnce = (store: Mongodb, message: Stored, whenNew?: () => void) =>
  inOneStep(store, { _id: message._id }, async (known): Promise<Saved> => {
    if (known) return 'known';
    whenNew?.();
    await insertNow(store, message);
    return 'new';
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
    let summary: Promise<void> | undefined;
    const saveSummary = () => void (summary = chats.saveRecentMessage(summaryOf(message), isUnread ? 1 : 0));
    const saved = await insertOnce(store, message, saveSummary).catch((error): Saved => {
      console.warn('save message fail, err:', error);
      return 'failed';
    });
    if (saved === 'new') tellOfMessage('insert', message);
    await summary;
    return saved;
  },

  /** Received messages of one chat, of which so many are unread. */
  async saveOfflineMessages(
    given: JIMMessage[],
    increment: number,
    callback?: (answer: { success: true } | { success: false; msg: Error[] }) => void,
  ) {
    const store = collection('messages');
    const batch = given.map((message) => toStored({ ...message, chatId: undefined }, false));
    const last = batch.at(-1);
    if (!store || !last) return;
    const results = await Promise.allSettled(batch.map((message) => insertOnce(store, message)));
    const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : []));
    tellOfMessage('insertOffline', last.chatId);
    const names = batch.map(({ extras }) => extras?.fromName || extras?.groupName);
    const chatName = (last.chatType === JIMChatType.PublicChat && names.find(Boolean)) || last.chatId;
    await chats.saveRecentMessage({ ...summaryOf(last), chatName }, increment);
    callback?.(failures.length ? { success: false, msg: failures } : { success: true });
  },

  getRecentContent,

  /** Writes down an own message without sending it. */
  sendMessage(to: string, content: any, chatType: number, msgType: number, groupId?: string | number, extras?: object) {
    const own = { msgId: guid(), from: OrgFunc.userId(), to, content, chatType, msgType, extras, cmd: Command.message };
    const group = groupId == null ? {} : { groupId };
    return messages.saveMessage({ ...own, ...group, chatId: to, outgoing: true, createTime: Date.now() });
  },

  async updateMessageStatus(msgId: string, msgStatus: MessageStatus, callback?: Success) {
    const store = collection('messages');
    if (!store) return;
    try {
      await answerOf((done) => store.update({ _id: msgId }, { msgStatus }, 'set', {}, done));
    } catch (error) {
      console.warn('update message status fail, err:', error);
      callback?.(false);
      return;
    }
    tellOfMessage('update', { _id: msgId, msgStatus });
    callback?.(true);
    // Only now: a message just saved has announced its summary by then.
    await chats.updateRecentStatus(msgId, msgStatus);
  },

  updateExtras: (msgId: string, extras: object, callback?: () => void) =>
    messages.updateMessageExtras(msgId, {}, extras, callback),

  /** Sets the fields, and lays `extras` over those of the message. */
  async updateMessageExtras(msgId: string, fields: Partial<JIMMessage>, extras: object, callback?: () => void) {
    if (await merge({ _id: msgId }, fields, extras)) callback?.();
  },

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

  async removeMessage(chatId: string | number, msgId: string, callback?: Success) {
    const message = { chatId: String(chatId), _id: msgId };
    await messages.remove(message, (error) => {
      if (error) return callback?.(false, error);
      tellOfMessage('delete', message);
      callback?.(true);
    });
  },

  /** The chat stays in the list, without a preview. */
  async removeAll(chatId: string | number, callback?: Success) {
    const chat = { chatId: String(chatId) };
    await messages.remove(chat, (error) => {
      if (error) return callback?.(false, error);
      chats.updateRecentMessage({ _id: chat.chatId, content: '', msgType: JIMMsgType.TEXT });
      tellOfMessage('deleteAll', chat);
      callback?.(true);
    });
  },

  async remove(query: Condition, callback?: (error: Error | null, count?: number) => void) {
    const store = collection('messages');
    if (!store) return;
    await answerOf<number>((done) => store.remove(query, { multi: true }, done)).then(
      (count) => callback?.(null, count),
      (error) => callback?.(error),
    );
  },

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
