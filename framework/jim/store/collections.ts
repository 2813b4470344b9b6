import { Mongodb } from '#/framework/core/Mongodb';
import type { Callback } from '#/framework/core/documents/Collection';
import type { StoredDocument } from '#/framework/core/documents/CollectionFile';
import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import { OrgFunc } from '#/framework/core/session';
import { JIMNotificationType } from '#/framework/jim/packets';

const names = { messages: 'chat_', chats: 'chat_recent_', photos: 'chat_photo_', contacts: 'chat_contact_' };
export type Kind = keyof typeof names;

/** Chats are read page by page, from their newest message. */
const groupings = { messages: { by: 'chatId', order: 'createTime' } };

let open: Record<string, Mongodb> = {};

/** What the phone keeps for whoever is signed in. A guest has none. */
export function collection(kind: Kind): Mongodb | undefined {
  const user = OrgFunc.userId();
  if (!user) return void console.warn('JIM Mongodb get user :', user);
  const name = `${names[kind]}${user}`;
  return (open[name] ??= new Mongodb(name, groupings[kind as keyof typeof groupings]));
}

export const openAll = () => (Object.keys(names) as Kind[]).forEach(collection);
export const closeAll = () => void (open = {});

/** An operation of the document store, as a promise. */
export const answerOf = <Result>(ask: (callback: Callback<Result>) => void) =>
  new Promise<Result>((resolve, reject) => ask((error, result) => (error ? reject(error) : resolve(result!))));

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

/** The writes of such a step. */
export const insertNow = (store: Mongodb, document: StoredDocument) =>
  answerOf((done) => store.insert(document, done, false));
export const setNow = (store: Mongodb, _id: StoredDocument['_id'], values: object) =>
  answerOf((done) => store.update({ _id }, values, 'set', {}, done, false));

type Change = 'insert' | 'update' | 'delete' | 'deleteAll';
const teller = (event: string) => (type: Change, content: unknown) => deviceEvents.emit(event, { type, content });

export const tellOfMessage = teller(JIMNotificationType.MessageDidChanged);
export const tellOfChat = teller(JIMNotificationType.RecentMessageDidChanged);
