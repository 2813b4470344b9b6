import { useEffect, useRef, useState } from 'react';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMMsgStatus, JIMNotificationType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

const pageSize = 30;

const isOnItsWay = ({ msgStatus }: JIMMessage) => Number(msgStatus === JIMMsgStatus.sending);

/** Sorts by the server's times. A message that the server has not answered yet counts as newer than all that have arrived. */
const newestFirst = (a: JIMMessage, b: JIMMessage) =>
  isOnItsWay(b) - isOnItsWay(a) || b.createTime - a.createTime || (a._id! < b._id! ? 1 : -1);

/** Each message once, and all in the order in which every phone shows them. */
const join = (known: JIMMessage[], others: JIMMessage[]) =>
  [...new Map([...others, ...known].map((message) => [message._id, message])).values()].sort(newestFirst);

/**
 * The messages of a chat as they are stored at any time, the newest first. The list begins with the last page or, when the
 * chat is opened at a message, reaches back to that one. `loadOlder` adds the page before.
 */
export function useMessages(chatId: string, found?: JIMMessage) {
  /** Undefined until the first ones have been read. */
  const [messages, setMessages] = useState<JIMMessage[]>();
  const older = useRef({ isLoading: true, isThere: false });

  const add = (page: JIMMessage[]) => {
    older.current = { isLoading: false, isThere: page.length >= pageSize };
    setMessages((known = []) => join(known, page));
  };
  useEffect(() => {
    const since = found && JIMStore.fetchChatData(chatId, { $gt: found.createTime }, 1, Infinity);
    const last = JIMStore.fetchChatData(chatId, found && { $lte: found.createTime }, 1, pageSize);
    void Promise.all([since, last]).then(([newer = [], page]) => {
      setMessages((known = []) => join(known, newer));
      add(page);
    });
  }, []);

  const loadOlder = () => {
    const { isLoading, isThere } = older.current;
    const last = messages?.at(-1);
    if (isLoading || !isThere || !last) return;
    older.current.isLoading = true;
    void JIMStore.fetchChatData(chatId, { $lt: last.createTime }, 1, pageSize).then(add);
  };

  useEvents([JIMNotificationType.MessageDidChanged], ({ type, content }) => {
    const change = (step: (messages: JIMMessage[]) => JIMMessage[]) => setMessages((known) => known && step(known));
    if (type === 'update') return change((all) => (all.some(({ _id }) => _id === content._id) ? changed(all, content) : all));
    if (content.chatId !== chatId) return;
    // A message from long ago is not added alone: it comes with its page.
    const isDue = (last?: JIMMessage) => !last || !older.current.isThere || last.createTime <= content.createTime;
    if (type === 'insert') setMessages((known = []) => (isDue(known.at(-1)) ? join([content], known) : known));
    if (type === 'delete') change((all) => all.filter(({ _id }) => _id !== content._id));
    if (type === 'deleteAll') change(() => []);
  });

  return { messages, loadOlder };
}

/** Takes a change over. A message that is sent once more has a new time, and so another place. */
const changed = (messages: JIMMessage[], { extras, ...fields }: Partial<JIMMessage>) =>
  messages
    .map((message) => (message._id === fields._id ? { ...message, ...fields, extras: { ...message.extras, ...extras } } : message))
    .sort(newestFirst);
