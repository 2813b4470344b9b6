import type { Callback } from '#/framework/core/documents/Collection';
import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import type { Mongodb } from '#/framework/core/Mongodb';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { callScreens, newCallText, ofKinds } from '#/framework/jim/kinds';
import { Command, isGroup, JIMMsgStatus, JIMMsgType, type JIMMessage, type MessageStatus } from '#/framework/jim/packets';
import { readMessage } from '#/framework/jim/readMessage';
import { countIn, showLast, stillClosed } from '#/framework/jim/store/chats';
import {
  answer, answerOf, answerSuccess, collection, inOneStep, insertNow, isOpen, setNow, tellOfMessage, unreadable, type Success,
} from '#/framework/jim/store/collections';
import { moments } from '#/framework/jim/store/moments';
import { getRecentContent } from '#/framework/jim/store/preview';
import type { StoredDocument } from '#/platform/documents';

/** A `known` message has come before, even if it was deleted since. It changes nothing. */
export type Saved = 'new' | 'known' | 'failed';

type Stored = JIMMessage & { _id: string; chatId: string };

/** Chat ids are texts, whatever form a group's number came in. */
export const chatIdOf = ({ chatId, outgoing, chatType, to, groupId, from }: JIMMessage) =>
  String(chatId || (outgoing ? to : isGroup({ chatType }) ? (groupId ?? to) : from));

function toStored(given: JIMMessage, outgoing = given.outgoing): Stored {
  const createTime = Number(given.createTime) || JIMMessageUtils.getCreateTime();
  const message = { ...given, _id: given.msgId, createTime, outgoing };
  return { ...message, chatId: chatIdOf(message) };
}

/** A deleted message loses its content but keeps its id, by which it is known when it comes again. */
const deleted = { chatId: null, msgStatus: null, content: null, extras: null };

/**
 * Changes a stored message and, in the same step, what `follows` from that. Answers the message as it was before, or nothing
 * when there is none. The callback hears whether the change is stored, if there is such a message.
 */
async function merge(
  store: Mongodb | undefined,
  condition: Condition,
  fields: object,
  extras: object,
  follows?: (chatId: string) => unknown,
  callback?: Success,
) {
  if (!store) return undefined;
  let failure: Error | undefined;
  const fail = (error: Error) => {
    console.warn(error);
    failure = error;
  };
  const message = await inOneStep(store, condition, async (found) => {
    if (!found?.chatId) return undefined;
    // A group's message is answered twice, and more often after a broken line.
    const isKnown = Object.entries(fields).every(([field, value]) => found[field] === value) && !Object.keys(extras).length;
    if (isKnown) return found;
    await setNow(store, found._id, { ...fields, extras: { ...found.extras, ...extras } }).catch(fail);
    await follows?.(found.chatId);
    return found;
  }).catch(fail);
  if (message) tellOfMessage('update', { _id: message._id, ...fields, extras, chatId: message.chatId });
  if (message || failure) callback?.(!failure, failure);
  return message;
}

const isCall = ofKinds(callScreens);

/** Shows in the message of a call how it went. Updates come from others: they can change calls alone, and only in their chat. */
async function updateCall({ chatId, content, outgoing, extras }: Stored, store: Mongodb) {
  const { preMsgId, channelId } = extras ?? {};
  // Whoever has called keeps his name.
  const { fromName: _fromName, toName: _toName, ...update } = extras?.update ?? {};
  const text = newCallText(content, update.callStatus);
  const call = await merge(store, { _id: String(preMsgId), chatId, ...isCall }, text ? { content: text } : {}, update);
  if (call && !outgoing) setTimeout(() => deviceEvents.emit('CallStatusChange', { update, channelId }), 1000);
}

async function removeFromChat(change: 'delete' | 'deleteAll', which: { chatId: string; _id?: string }) {
  const store = collection('messages');
  if (!store) return;
  await inOneStep(store, which, async () => {
    await answerOf((done) => store.update(which, deleted, 'set', { multi: true }, done, false));
    await showLastOf(which.chatId);
  });
  tellOfMessage(change, which);
}

const clearings = moments();

/** Messages as the phone has stored them. Those from before they were made sound on arrival can still hold anything. */
const stored = async (ask: (callback: Callback<StoredDocument[]>) => void) =>
  ((await answerOf(ask)) as Stored[]).map(readMessage);

type Moment = Condition | number | null;

async function readPage(chatId: string | number, createTime: Moment | undefined, page: number, limit: number) {
  const store = collection('messages');
  if (!store) return [];
  const isUpwards = typeof createTime === 'object' && createTime?.$gt != null;
  const direction = isUpwards ? 1 : -1;
  const sort = { createTime: direction, _id: direction } as const;
  const chat = { chatId: String(chatId) };
  const read = (condition: Condition, paging: { page?: number; limit: number }) =>
    stored((done) => store.query({ ...chat, ...condition }, { sort, ...paging }, done));
  const rows = await read(createTime == null ? {} : { createTime }, { page, limit });
  const last = rows.length === limit && rows.at(-1);
  if (last) {
    const sameMoment = await read({ createTime: last.createTime }, { limit: Infinity });
    rows.push(...sameMoment.filter(({ _id }) => (isUpwards ? _id > last._id : _id < last._id)));
  }
  return isUpwards ? rows.reverse() : rows;
}

async function showLastOf(chatId: string) {
  const [last] = await readPage(chatId, null, 1, 1);
  await showLast(chatId, last);
}

/** Finds a text as it stands. Without a chat id it looks in all chats. */
async function search(text: string, chatId?: string | number | null) {
  const store = collection('messages');
  if (!store) return [];
  const $regex = new RegExp(text.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&'));
  const condition = { content: { $regex }, ...(chatId && { chatId: String(chatId) }) };
  return stored((done) => store.find(condition, done));
}

export const messages = {
  /** Stores a message and counts it in its chat. Answers when both are written. */
  async saveMessage(given: JIMMessage, isUnread = false, outgoing?: boolean): Promise<Saved> {
    const message = toStored(given, outgoing);
    const isArriving = !message.outgoing;
    const [store, list] = [collection('messages', isArriving), collection('chats', isArriving)];
    if (!store || !list) {
      console.warn('no found mongodb!!!');
      return 'failed';
    }
    if (message.msgType === JIMMsgType.STATUSUPDATE) {
      await updateCall(message, store);
      return 'new';
    }
    const isClosed = stillClosed(message.chatId);
    try {
      return await inOneStep(store, { _id: message._id }, async (known) => {
        // A member who has signed out meanwhile gets the message again after his next login.
        if (isArriving && !isOpen(store)) return 'failed';
        if (known) return 'known';
        // A message without a time from the server is the newest, whatever the phone's clock says.
        if (message.msgStatus === JIMMsgStatus.sending) {
          const [newest] = await readPage(message.chatId, null, 1, 1);
          message.createTime = Math.max(message.createTime, 1 + (newest?.createTime ?? 0));
        }
        await countIn(list, message, () => isUnread && isClosed());
        await insertNow(store, message);
        tellOfMessage('insert', message);
        return 'new';
      });
    } catch (error) {
      console.warn('save message fail, err:', error);
      return 'failed';
    }
  },

  /** Stores messages that one chat has received, of which so many are unread. */
  async saveOfflineMessages(
    given: JIMMessage[],
    unread = 0,
    callback?: (answer: { success: true } | { success: false; msg: Error[] }) => void,
  ) {
    const msg: Error[] = [];
    let counted = 0;
    for (const message of given) {
      const saved = await messages.saveMessage({ ...message, chatId: undefined }, counted < unread, false);
      if (saved === 'new') counted += 1;
      if (saved === 'failed') msg.push(new Error(`The message ${message.msgId} is not stored`));
    }
    if (given[0]) tellOfMessage('insertOffline', chatIdOf({ ...given[0], chatId: undefined, outgoing: false }));
    callback?.(msg.length ? { success: false, msg } : { success: true });
  },

  /** Writes an own message down without sending it. Answers whether it is stored. */
  async sendMessage(to: string, content: any, chatType: number, msgType: number, groupId?: string | number, extras?: object) {
    const own = { msgId: guid(), cmd: Command.message, from: OrgFunc.userId(), createTime: JIMMessageUtils.getCreateTime() };
    const message = { ...own, to, groupId, chatType, msgType, content, extras, msgStatus: JIMMsgStatus.success };
    return (await messages.saveMessage(message, false, true)) !== 'failed';
  },

  getRecentContent,

  /** The callback hears whether the status is stored. */
  async updateMessageStatus(msgId: string, msgStatus: MessageStatus, callback?: Success) {
    let isStored = false;
    const message = await messages.updateMessageExtras(msgId, { msgStatus }, {}, (ok) => (isStored = ok));
    callback?.(isStored);
    return message;
  },

  updateExtras: (msgId: string, extras: object, callback?: Success) =>
    messages.updateMessageExtras(msgId, {}, extras, callback),

  /** Sets fields of a message, and lays `extras` over its own. Answers nothing when the message is gone. */
  updateMessageExtras: (msgId: string, fields: Partial<JIMMessage>, extras: object, callback?: Success) =>
    merge(collection('messages'), { _id: msgId }, fields, extras, showLastOf, callback),

  /** The messages of all chats that meet the condition, the oldest first. */
  async fetchAll(condition: Condition): Promise<JIMMessage[]> {
    const store = collection('messages');
    if (!store) return [];
    const paging = { sort: { createTime: 1, _id: 1 } as const, limit: Infinity };
    return stored((done) => store.query(condition, paging, done)).catch(() => []);
  },

  /**
   * A page of a chat's messages, newest first. `createTime` may be `{ $lt }` for the next older ones, `{ $gt }` for the next
   * newer ones, `{ $lte }` to begin at a message. A page never ends between two messages of the same moment: it is longer
   * then.
   */
  fetchChatData(
    chatId: string | number,
    createTime?: Moment,
    page = 1,
    limit = 15,
    callback?: (rows: JIMMessage[]) => void,
  ): Promise<JIMMessage[]> {
    const rows = readPage(chatId, createTime, page, limit).catch(unreadable);
    return answer(rows as Promise<any[]>, callback);
  },

  /** Deletes all messages that meet the condition. The callback hears how many; no screen hears of it. */
  remove(condition: Condition, callback?: Callback<number>) {
    const isLeft = { chatId: { $gt: '' } };
    collection('messages')?.update({ ...isLeft, ...condition }, deleted, 'set', { multi: true }, callback);
  },

  removeMessage: (chatId: string | number, msgId: string, callback?: Success) =>
    answerSuccess(removeFromChat('delete', { chatId: String(chatId), _id: msgId }), callback),

  /** Empties a chat. It stays in the list, without a preview. */
  removeAll(chatId: string | number, callback?: Success) {
    clearings.count(String(chatId));
    return answerSuccess(removeFromChat('deleteAll', { chatId: String(chatId) }), callback);
  },

  /** Gives a function that tells later whether the chat was not emptied meanwhile. A file on its way is unwanted then. */
  stillKept: (chatId: string | number) => clearings.noneSince(String(chatId)),

  /** Finds messages by a part of their text, in one chat or in all. */
  searchMessage(
    text: string,
    chatId?: string | number | null,
    callback?: (answer: { success: boolean; data?: JIMMessage[]; msg?: string }) => void,
  ): Promise<JIMMessage[]> {
    return answer(
      search(text, chatId) as Promise<any[]>,
      (data) => callback?.({ success: true, data }),
      callback && (({ message: msg }) => callback({ success: false, msg })),
    );
  },
};
