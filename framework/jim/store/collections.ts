import type { Callback } from '#/framework/core/documents/Collection';
import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { Mongodb } from '#/framework/core/Mongodb';
import { OrgFunc } from '#/framework/core/session';
import { JIMNotificationType } from '#/framework/jim/packets';
import type { StoredDocument } from '#/platform/documents';

const names = { messages: 'chat_', chats: 'chat_recent_', photos: 'chat_photo_', contacts: 'chat_contact_' };
export type Kind = keyof typeof names;

/** Chats are read page by page, from their newest message. */
const groupings = { messages: { by: 'chatId', order: 'createTime' } };

let open: Record<string, Mongodb> = {};

/**
 * A store of the member who is signed in. A guest has none. Work on `arriving` messages lets all other work go first:
 * hundreds of them may come at once, while the member writes.
 */
export function collection(kind: Kind, arriving = false): Mongodb | undefined {
  const user = OrgFunc.userId();
  if (!user) return void console.warn('JIM Mongodb get user :', user);
  const name = `${names[kind]}${user}`;
  return (open[`${name} ${arriving}`] ??= new Mongodb(name, groupings[kind as keyof typeof groupings], arriving));
}

/** Whether the session in which the store was opened still goes on. */
export const isOpen = (store: Mongodb) => Object.values(open).includes(store);

export const openAll = () => (Object.keys(names) as Kind[]).forEach((kind) => collection(kind));
export const closeAll = () => void (open = {});

/** An operation of the document store, as a promise. */
export const answerOf = <Result>(ask: (callback: Callback<Result>) => void) =>
  new Promise<Result>((resolve, reject) => ask((error, result) => (error ? reject(error) : resolve(result!))));

/**
 * Answers the promise, and tells its end to the callbacks. A caller who hears of a failure there need not catch it as well.
 * Without a callback for it, a failure goes to the console.
 */
export function answer<Result>(result: Promise<Result>, done?: (result: Result) => void, failed: (error: Error) => void = console.warn) {
  result.then(done, failed);
  return result;
}

/** The same for operations that have no result: the callback hears whether they have succeeded. */
export type Success = (ok: boolean, error?: Error) => void;
export const answerSuccess = (step: Promise<unknown>, callback?: Success) =>
  answer<unknown>(step, () => callback?.(true), callback && ((error) => callback(false, error))) as Promise<void>;

/** The answer when the phone cannot read its chats: none. The member hears why, and need not take them for gone. */
export function unreadable(error: Error): StoredDocument[] {
  console.warn('read chats fail, err:', error);
  hooks.showMessage('聊天记录读取失败，请稍后再试', 'error');
  return [];
}

/** Looks a document up and changes what hangs on it, as one step: no other queued operation comes in between. */
export async function inOneStep<Answer>(
  store: Mongodb,
  condition: Condition,
  step: (found?: StoredDocument) => Answer | Promise<Answer>,
) {
  try {
    const [found] = await answerOf<StoredDocument[]>((done) => store.find(condition, done, true, false));
    return await step(found);
  } finally {
    store.startNext();
  }
}

/** Writes within `inOneStep`: they do not queue. */
export const insertNow = (store: Mongodb, document: StoredDocument) =>
  answerOf((done) => store.insert(document, done, false));
export const setNow = (store: Mongodb, _id: StoredDocument['_id'], values: object) =>
  answerOf((done) => store.update({ _id }, values, 'set', {}, done, false));

/** What has become of a stored message or chat. */
type Change = 'insert' | 'insertOffline' | 'update' | 'delete' | 'deleteAll';
type StoreEvent = typeof JIMNotificationType.MessageDidChanged | typeof JIMNotificationType.RecentMessageDidChanged;

declare module '#/framework/core/emitter' {
  interface Events extends Record<StoreEvent, [{ type: Change; content: any }]> {}
}

const teller = (event: StoreEvent) => (type: Change, content: unknown) => deviceEvents.emit(event, { type, content });

export const tellOfMessage = teller(JIMNotificationType.MessageDidChanged);
export const tellOfChat = teller(JIMNotificationType.RecentMessageDidChanged);
