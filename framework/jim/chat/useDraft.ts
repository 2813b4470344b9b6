import { useRef, useState } from 'react';
import { signsOf } from '#/framework/components/input/typingLimit';
import { JIMService } from '#/framework/jim/JIMService';
import { tellOfChat } from '#/framework/jim/store/collections';

interface Selection {
  start: number;
  end: number;
}

export type Draft = ReturnType<typeof useDraft>;

/** What is being written in a chat. It stays when the member leaves, and the list of chats shows it. */
export function useDraft(chatId: string) {
  const [text, setText] = useState(JIMService.chatTemp[chatId] ?? '');
  /** The place to which the caret is to go. Undefined once it is there: from then on the field moves it. */
  const [caret, setCaret] = useState<Selection>();
  const selected = useRef<Selection>({ start: text.length, end: text.length });

  const write = (next: string, drafts = JIMService.chatTemp) => {
    setText(next);
    if (next) drafts[chatId] = next;
    else {
      delete drafts[chatId];
      // A field without the focus does not tell where the caret is once the text has been sent.
      selected.current = { start: 0, end: 0 };
    }
    tellOfChat('update', { _id: chatId });
  };
  const replace = (start: number, end: number, by = '') => {
    write(text.slice(0, start) + by + text.slice(end));
    const place = start + by.length;
    selected.current = { start: place, end: place };
    setCaret(selected.current);
  };
  return {
    text,
    caret,
    write,
    /** Empties the field. Answers a function that puts the text back, before what was typed meanwhile. */
    take() {
      const drafts = JIMService.chatTemp;
      write('');
      return () => {
        const all = [text, drafts[chatId]].filter(Boolean).join('\n');
        write(all, drafts);
        // The field itself puts the caret behind a new text.
        selected.current = { start: all.length, end: all.length };
      };
    },
    select(selection: Selection) {
      selected.current = selection;
      setCaret(undefined);
    },
    /** Puts a sign in the place of what is selected. */
    insert: (sign: string) => replace(selected.current.start, selected.current.end, sign),
    /** Removes what is selected, or one whole sign before the caret. */
    remove() {
      const { start, end } = selected.current;
      replace(end > start ? start : start - (signsOf(text.slice(0, start)).at(-1)?.length ?? 0), end);
    },
  };
}
