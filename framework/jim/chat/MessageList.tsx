import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { Scroll } from '#/framework/components/list/Scroll';
import type { MessageActions, ShownChat } from '#/framework/jim/cell/actions';
import { JIMMessageCell } from '#/framework/jim/cell/JIMMessageCell';
import { useMessages } from '#/framework/jim/chat/useMessages';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import type { JIMMessage } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface MessageListProps {
  chat: ShownChat;
  /** It opens at this message, and not at the last one. */
  found?: JIMMessage;
  actions: MessageActions;
}

/** So far from the last message a reader still follows what is written. */
const near = 100;

const minutesBetween = (a: JIMMessage, b: JIMMessage) => Math.floor(Math.abs(a.createTime - b.createTime) / 60_000);

/** The messages of a chat, the last one at the lower end. */
export function MessageList({ chat, found, actions }: MessageListProps) {
  const { messages, loadOlder } = useMessages(chat.chatId, found);
  const scroll = useRef<Scroll>(null);
  const lines = useRef<Lines>(null);
  const [isAway, setAway] = useState(false);
  /** From far away at once: on the way there would be more to see than anybody can read. */
  const showNewest = () => scroll.current!.scrollTo(0, scroll.current!.offset < scroll.current!.length);
  const unseen = useUnseen(messages, isAway, showNewest);

  const marked = useMark(found?._id);
  const isRead = !!messages;
  useLayoutEffect(() => {
    const place = found ? (messages?.findIndex(({ _id }) => _id === found._id) ?? -1) : -1;
    if (place > 0) lines.current!.scrollToLine(place, false, scroll.current!.length / 2);
  }, [isRead]);

  return (
    <View style={styles.list}>
      <Scroll
        ref={scroll}
        isBottomUp
        keyboardShouldPersistTaps="handled"
        accessibilityLabel="聊天记录"
        showsVerticalScrollIndicator={false}
        onScroll={() => setAway(scroll.current!.offset > near)}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <Lines
          ref={lines}
          lines={messages?.map((message, index) => ({ rows: [message], index })) ?? []}
          keyOf={keyOf}
          draw={({ rows: [message], index }) => {
            const before = messages?.[index + 1];
            return (
              <View style={message._id === marked && styles.marked}>
                <Cell message={message} chat={chat} actions={actions} showTime={!before || minutesBetween(message, before) > 1} />
              </View>
            );
          }}
          onEndNear={loadOlder}
        />
      </Scroll>
      {isAway && (
        <PressArea accessibilityLabel={unseen ? `${unseen}条新消息` : '回到最新消息'} onPress={showNewest} style={styles.toEnd}>
          {!!unseen && (
            <Words size="small" color={JIMConfig.ccHighlightedColor}>
              {unseen}条新消息
            </Words>
          )}
          <Icon5 type="ii" name="chevron-down" size={20} color={JIMConfig.ccHighlightedColor} />
        </PressArea>
      )}
    </View>
  );
}

const keyOf = ({ rows: [message] }: Line<JIMMessage>) => message._id!;

/** Shows for a moment which one was looked for. */
function useMark(messageId?: string) {
  const [marked, mark] = useState(messageId);
  useEffect(() => {
    const ending = setTimeout(() => mark(undefined), 2000);
    return () => clearTimeout(ending);
  }, []);
  return marked;
}

/** Drawn anew when it has changed, and not with every message that comes. */
const Cell = memo(JIMMessageCell);

/** Counts what has come while the reader is elsewhere. Who is not, or has written himself, gets to see it. */
function useUnseen(messages: JIMMessage[] | undefined, isAway: boolean, showNewest: () => void) {
  const [unseen, setUnseen] = useState(0);
  const newest = messages?.[0];
  const known = useRef(newest);
  useEffect(() => {
    const { current: last } = known;
    known.current = newest;
    if (!newest || !last || newest._id === last._id || newest.createTime < last.createTime) return;
    if (newest.outgoing || !isAway) showNewest();
    else setUnseen((count) => count + messages!.filter(({ createTime }) => createTime > last.createTime).length);
  }, [newest]);
  useEffect(() => {
    if (!isAway) setUnseen(0);
  }, [isAway]);
  return unseen;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingVertical: 8 },
  marked: { backgroundColor: '#0001' },
  toEnd: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px #0002',
  },
});
