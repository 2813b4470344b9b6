import { useEffect, useRef, useState } from 'react';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMNotificationType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

type Moment = Parameters<typeof JIMStore.fetchChatData>[1];

const pageSize = 30;

const read = (chatId: string, createTime?: Moment, limit = pageSize) =>
  new Promise<JIMMessage[]>((resolve) => void JIMStore.fetchChatData(chatId, createTime, 1, limit, resolve));

const newestFirst = (a: JIMMessage, b: JIMMessage) => b.createTime - a.createTime || (a._id! < b._id! ? 1 : -1);

/** Each message once, and all in the order in which every phone shows them. */
const join = (known: JIMMessage[], others: JIMMessage[]) =>
  [...new Map([...others, ...known].map((message) => [message._id, message])).values()].sort(newestFirst);

/**
 * The messages of a chat, the newest first: as they are stored, and every change of them. It begins with the last ones
 * and, when it is opened at one message, reaches back to that. `loadOlder` adds those from before.
 */
export function useMessages(chatId: string, found?: JIMMessage) {
  /** Nothing until they have been read. */
  const [messages, setMessages] = useState<JIMMessage[]>();
  const older = useRef({ isLoading: true, isThere: false });

  const add = (page: JIMMessage[]) => {
    older.current = { isLoading: false, isThere: page.length >= pageSize };
    setMessages((known = []) => join(known, page));
  };
  useEffect(() => {
    const since = found && read(chatId, { $gt: found.createTime }, Infinity);
    void Promise.all([since, read(chatId, found && { $lte: found.createTime })]).then(([newer = [], page]) => {
      setMessages((known = []) => join(known, newer));
      add(page);
    });
  }, []);

  const loadOlder = () => {
    const { isLoading, isThere } = older.current;
    const last = messages?.at(-1);
    if (isLoading || !isThere || !last) return;
    older.current.isLoading = true;
    void read(chatId, { $lt: last.createTime }).then(add);
  };

  useEvents([JIMNotificationType.MessageDidChanged], ({ type, content }) => {
    const change = (step: (messages: JIMMessage[]) => JIMMessage[]) => setMessages((known) => known && step(known));
    if (type === 'update') return change((all) => (all.some(({ _id }) => _id === content._id) ? changed(all, content) : all));
    if (content.chatId !== chatId) return;
    // What was written long ago comes with its page.
    const isDue = (last?: JIMMessage) => !last || !older.current.isThere || last.createTime <= content.createTime;
    if (type === 'insert') setMessages((known = []) => (isDue(known.at(-1)) ? join([content], known) : known));
    if (type === 'delete') change((all) => all.filter(({ _id }) => _id !== content._id));
    if (type === 'deleteAll') change(() => []);
  });

  return { messages, loadOlder };
}

/** Sent once more, a message is a new one. */
const changed = (messages: JIMMessage[], { extras, ...fields }: Partial<JIMMessage>) =>
  messages
    .map((message) => (message._id === fields._id ? { ...message, ...fields, extras: { ...message.extras, ...extras } } : message))
    .sort(newestFirst);
