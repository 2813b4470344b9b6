import type { Condition } from '#/framework/core/documents/condition';
import { deviceEvents } from '#/framework/core/emitter';
import { failureText } from '#/framework/core/failureText';
import type { Mongodb } from '#/framework/core/Mongodb';
import { JIMUser } from '#/framework/jim/requests/JIMUser';
import {
  answer, answerOf, answerSuccess, collection, inOneStep, insertNow, setNow, type Success,
} from '#/framework/jim/store/collections';
import { photos } from '#/framework/jim/store/photos';
import type { StoredDocument } from '#/platform/documents';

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

type Callback<Data> = (answer: { success: boolean; data?: Data; message?: string }) => void;

const reply = <Data>(result: Promise<Data>, callback?: Callback<Data>) =>
  answer(
    result,
    (data) => callback?.({ success: true, data }),
    callback && ((error) => callback({ success: false, message: failureText(error) })),
  );

const read = (store: Mongodb, condition: Condition, page: number, limit: number) =>
  answerOf<any[]>((done) => store.query(condition, { sort: { fuserid: 1 }, page, limit }, done)) as Promise<JIMContactRecord[]>;

/** The newest request for each member's friends: of several under way only the answer to this one counts. */
const loading = new Map<Mongodb, Promise<void>>();

/** The stores that hold the server's newest list of friends. An empty list counts as well, and is not asked for again. */
let answered = new WeakSet<Mongodb>();
deviceEvents.on('JIMContactChanged', () => (answered = new WeakSet()));

async function requestFriends() {
  const friends = new Map<string, StoredDocument>();
  for (let curPage = 1, pages = 1; curPage <= pages; curPage += 1) {
    const { data } = await new JIMUser().loadFriends({ curPage });
    for (const friend of data?.list ?? []) friends.set(friend.fuserid, { ...friend, _id: friend.fuserid });
    pages = data?.totalPage ?? 1;
  }
  return friends;
}

/** Takes the friends over from the server. The old list stays until the new one is there. */
function loadFriends(store: Mongodb) {
  const load = async () => {
    const friends = await requestFriends();
    if (loading.get(store) !== request) return loading.get(store);
    for (const { fuserid, fuserPhoto } of friends.values()) photos.savePhoto(fuserid, fuserPhoto);
    const steps = [
      answerOf((done) => store.remove({}, { multi: true }, done)),
      answerOf((done) => store.insert([...friends.values()], done)),
    ];
    await Promise.all(steps);
    answered.add(store);
  };
  const request: Promise<void> = load().finally(() => loading.get(store) === request && loading.delete(store));
  loading.set(store, request);
  return request;
}

export const contacts = {
  /** One page of the friends. When the phone has none, the server is asked first. */
  fetchContactData(page = 1, limit = 30, condition: Condition = {}, callback?: Callback<JIMContactRecord[]>) {
    const fetch = async () => {
      const store = collection('contacts');
      if (!store) return [];
      const isKnown = answered.has(store) || (await answerOf<number>((done) => store.count({}, done))) > 0;
      if (!isKnown) await (loading.get(store) ?? loadFriends(store));
      return read(store, condition, page, limit);
    };
    return reply(fetch(), callback);
  },

  /** All friends that the phone knows of. */
  async knownContacts(): Promise<JIMContactRecord[]> {
    const store = collection('contacts');
    return store ? read(store, {}, 1, Infinity) : [];
  },

  /** All friends, as the server has them by now. */
  async refreshContacts() {
    const store = collection('contacts');
    if (store) await loadFriends(store);
    return contacts.knownContacts();
  },

  /** The first friend on this phone who meets the condition. */
  searchContact(condition: Condition = {}, callback?: Callback<JIMContactRecord | undefined>) {
    const search = async () => {
      const store = collection('contacts');
      return store ? (await read(store, condition, 1, 1))[0] : undefined;
    };
    return reply(search(), callback);
  },

  updateContact(contact: JIMContactRecord, callback?: Callback<void>) {
    const update = async () => {
      const store = collection('contacts');
      if (!store) return;
      const _id = contact.fuserid;
      const write = (known?: object) => (known ? setNow(store, _id, contact) : insertNow(store, { ...contact, _id }));
      await inOneStep(store, { _id }, write);
    };
    return reply(update(), callback);
  },

  /** Forgets all friends. Whoever asks for them next gets them from the server. */
  removeAllContact(callback?: Success) {
    const remove = async () => {
      const store = collection('contacts');
      if (!store) return;
      answered.delete(store);
      await answerOf((done) => store.remove({}, { multi: true }, done));
    };
    return answerSuccess(remove(), callback);
  },
};
