import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { Scroll } from '#/framework/components/list/Scroll';
import type { MessageActions } from '#/framework/jim/cell/actions';
import { JIMMessageCell } from '#/framework/jim/cell/JIMMessageCell';
import { useMessages } from '#/framework/jim/chat/useMessages';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMMsgStatus, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface MessageListProps {
  chat: ChatAddress;
  /** The message at which the list opens, in place of the last one. */
  found?: JIMMessage;
  actions: MessageActions;
}

/** The list follows new messages while the reader is no further than this from the last one. */
const near = 100;

const minutesBetween = (a: JIMMessage, b: JIMMessage) => Math.floor(Math.abs(a.createTime - b.createTime) / 60_000);

/** The messages of a chat, the last one at the lower end. */
export function MessageList({ chat, found, actions }: MessageListProps) {
  const { messages, loadOlder } = useMessages(chat.chatId, found);
  const scroll = useRef<Scroll>(null);
  const lines = useRef<Lines>(null);
  const [isAway, setAway] = useState(false);
  /** Scrolls to the last message, or jumps there when it is more than a screen away. */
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

/** Marks the message that was looked for, for a moment. */
function useMark(messageId?: string) {
  const [marked, mark] = useState(messageId);
  useEffect(() => {
    const ending = setTimeout(() => mark(undefined), 2000);
    return () => clearTimeout(ending);
  }, []);
  return marked;
}

/** A message is drawn anew when it has changed, and not with every other one that comes. */
const Cell = memo(JIMMessageCell);

/** Takes the step when new messages have come, either own ones or those of others. Own ones on their way stand below the rest. */
function useNews(messages: JIMMessage[] | undefined, isOwn: boolean, step: (news: number) => void) {
  const before = useRef<{ written: JIMMessage[]; newest?: JIMMessage }>(undefined);
  useEffect(() => {
    const known = before.current;
    const written = messages?.filter(({ outgoing }) => !!outgoing === isOwn) ?? [];
    // Older pages may bring the first message of this side: it is no news.
    before.current = messages && { written, newest: written[0] ?? messages[0] };
    if (!known || written[0]?._id === known.newest?._id) return;
    // What fails or is answered takes another place among those that have been there for long. What is sent once more is news.
    const { sending } = JIMMsgStatus;
    const since = known.newest?.createTime ?? 0;
    const statuses = new Map(known.written.map(({ _id, msgStatus }) => [_id, msgStatus]));
    const isNew = ({ _id, msgStatus }: JIMMessage) =>
      !statuses.has(_id) || (msgStatus === sending && statuses.get(_id) !== sending);
    const news = written.filter((message) => message.createTime > since && isNew(message));
    if (news.length) step(news.length);
  }, [messages]);
}

/** Counts the messages that come while the reader is further up. Otherwise, and after his own messages, the list moves down. */
function useUnseen(messages: JIMMessage[] | undefined, isAway: boolean, showNewest: () => void) {
  const [unseen, setUnseen] = useState(0);
  useNews(messages, true, showNewest);
  useNews(messages, false, (news) => (isAway ? setUnseen((count) => count + news) : showNewest()));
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
