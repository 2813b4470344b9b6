import type { StoredDocument } from '#/framework/core/documents/CollectionFile';
import type { Condition } from '#/framework/core/documents/condition';
import { failureText } from '#/framework/core/failureText';
import type { Mongodb } from '#/framework/core/Mongodb';
import { JIMUser } from '#/framework/jim/requests/JIMUser';
import { answerOf, collection, inOneStep, insertNow, setNow } from '#/framework/jim/store/collections';
import { photos } from '#/framework/jim/store/photos';

/** A friend, as the server lists him. */
export interface JIMContactRecord {
  fuserid: string;
  fusernameid?: string;
  /** The first letters of the name, for the index. */
  fuserXmJp?: string;
  fuserPhoto?: string;
  fmbphone?: string;
  [field: string]: any;
}

interface Answer<Data> {
  success: boolean;
  data?: Data;
  message?: string;
}

const failed = (error: unknown) => ({ success: false, message: failureText(error) });

const read = (store: Mongodb, condition: Condition, page: number, limit: number) =>
  answerOf<StoredDocument[]>((done) => store.query(condition, { sort: { fuserid: 1 }, page, limit }, done));

/** Those who ask while the list is on its way wait for the same one. */
const loading = new Map<Mongodb, Promise<void>>();

async function loadFriends(store: Mongodb) {
  const reply = await new JIMUser().loadFriends({});
  const friends = new Map<string, StoredDocument>();
  for (const friend of reply.data?.list ?? []) friends.set(friend.fuserid, { ...friend, _id: friend.fuserid });
  for (const { fuserid, fuserPhoto } of friends.values()) photos.savePhoto(fuserid, fuserPhoto);
  await answerOf((done) => store.insert([...friends.values()], done));
}

export const contacts = {
  /** One page of the friends. When the phone has none, the server is asked first. */
  async fetchContactData(page = 1, limit = 30, condition: Condition = {}, callback?: (answer: Answer<any[]>) => void) {
    const store = collection('contacts');
    if (!store) return;
    try {
      if (!(await answerOf<number>((done) => store.count({}, done)))) {
        if (!loading.has(store)) loading.set(store, loadFriends(store).finally(() => loading.delete(store)));
        await loading.get(store);
      }
      const data = await read(store, condition, page, limit);
      callback?.({ success: true, data });
    } catch (error) {
      callback?.(failed(error));
    }
  },

  async searchContact(condition: Condition = {}, callback: (answer: Answer<any>) => void) {
    const store = collection('contacts');
    if (!store) return;
    await read(store, condition, 1, 1).then(
      ([data]) => callback({ success: true, data }),
      (error) => callback(failed(error)),
    );
  },

  async updateContact(contact: JIMContactRecord, callback?: (answer: Answer<void>) => void) {
    const store = collection('contacts');
    if (!store) return;
    const _id = contact.fuserid;
    const write = (known?: object) => (known ? setNow(store, _id, contact) : insertNow(store, { ...contact, _id }));
    await inOneStep(store, { _id }, write).then(
      () => callback?.({ success: true }),
      (error) => callback?.(failed(error)),
    );
  },

  async removeAllContact(callback?: (ok: boolean) => void) {
    const store = collection('contacts');
    if (!store) return;
    await answerOf((done) => store.remove({}, { multi: true }, done)).then(
      () => callback?.(true),
      () => callback?.(false),
    );
  },
};
