import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { MessageActions } from '#/framework/jim/cell/actions';
import { showFullText } from '#/framework/jim/cell/FullText';
import { bubbleColour, isSight, MessageContent } from '#/framework/jim/cell/MessageContent';
import { showMessageMenu } from '#/framework/jim/cell/MessageMenu';
import { MessageSign } from '#/framework/jim/cell/MessageSign';
import { dateformat } from '#/framework/jim/frame/dateformat';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { isGroup, JIMMsgType, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { useLook } from '#/framework/runtime/layout/look';
import { Words } from '#/framework/runtime/layout/Words';

interface JIMMessageCellProps {
  message: JIMMessage;
  chat: ChatAddress;
  /** Whether the message's time stands above it. */
  showTime?: boolean;
  actions: MessageActions;
}

/** Message types from this number on are lines that the server writes about a group. */
const firstLine = 100;

/** A message in its chat. */
export function JIMMessageCell({ message, chat, showTime, actions }: JIMMessageCellProps) {
  useLook();
  return (
    <View style={styles.cell}>
      {showTime && (
        <Words size="small" quiet style={styles.line}>
          {dateformat(message.createTime, true)}
        </Words>
      )}
      {message.msgType >= firstLine ? (
        <Words quiet style={styles.line}>
          {message.content}
        </Words>
      ) : (
        <Written message={message} chat={chat} actions={actions} />
      )}
    </View>
  );
}

/** A member's message, with his face and, in groups, his name. */
function Written({ message, chat, actions }: Omit<JIMMessageCellProps, 'showTime'>) {
  const { outgoing, from, extras } = message;
  const isInGroup = isGroup(chat);
  const writer = outgoing
    ? { userId: JIMConfig.userId(), title: JIMConfig.userName() }
    : isInGroup
      ? { userId: from, title: extras?.fromName }
      : { userId: chat.chatId, title: chat.chatName };
  return (
    <View style={[styles.row, outgoing && styles.mirrored]}>
      <JIMAvatar {...writer} size={40} ground="white" onPress={() => actions.person(message)} />
      <View style={styles.said}>
        {isInGroup && !outgoing && !!writer.title && (
          <Words size="small" quiet numberOfLines={1}>
            {writer.title}
          </Words>
        )}
        <View style={[styles.beside, outgoing && styles.mirrored]}>
          <Bubble message={message} actions={actions} />
          <View style={styles.sign}>
            <MessageSign message={message} actions={actions} />
          </View>
        </View>
      </View>
    </View>
  );
}

/** Two taps within this time show a text in large letters, in milliseconds. */
const doubleTap = 500;

function Bubble({ message, actions }: Pick<JIMMessageCellProps, 'message' | 'actions'>) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const lastTap = useRef(0);
  const isHeld = useRef(false);
  const isText = message.msgType === JIMMsgType.TEXT;

  const press = () => {
    if (!isText) return actions.open(message);
    const isSecond = Date.now() - lastTap.current < doubleTap;
    lastTap.current = isSecond ? 0 : Date.now();
    if (isSecond) showFullText(message.content);
  };
  const hold = () => {
    isHeld.current = true;
    area.current?.measureInWindow((x, y, width, height) => showMessageMenu(message, { x, y, width, height }, actions));
  };

  return (
    <PressArea
      ref={area}
      accessibilityRole={isText ? 'none' : 'button'}
      activeOpacity={isText ? 1 : undefined}
      onPress={press}
      onLongPress={hold}
      onTouchStart={() => void (isHeld.current = false)}
      // Some browsers make a tap of the end of a long press, which would close the menu again.
      onTouchEnd={(event) => isHeld.current && event.preventDefault()}
      style={styles.bubble}
    >
      {!isSight(message) && (
        <View style={[styles.arrow, message.outgoing ? styles.toRight : styles.toLeft, { backgroundColor: bubbleColour(message) }]} />
      )}
      <MessageContent message={message} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  cell: { gap: 12, paddingVertical: 8, paddingHorizontal: 10 },
  line: { textAlign: 'center', paddingHorizontal: 24 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  said: { flex: 1, gap: 2 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  // A long press opens the menu, and selects no text.
  bubble: { flexShrink: 1, userSelect: 'none' },
  arrow: { position: 'absolute', top: 16, width: 10, height: 10, borderRadius: 2, transform: [{ rotate: '45deg' }] },
  toLeft: { left: -4 },
  toRight: { right: -4 },
  // The room for the sign is kept while there is none, so that the bubble does not move.
  sign: { width: 44 },
});
