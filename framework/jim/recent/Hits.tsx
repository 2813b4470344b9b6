import { StyleSheet } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { dateformat } from '#/framework/jim/frame/dateformat';
import { openTalk } from '#/framework/jim/frame/openTalk';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import type { JIMMessage } from '#/framework/jim/packets';
import { lastWords } from '#/framework/jim/recent/lastWords';
import { chatNameOf, getRecentContent } from '#/framework/jim/store/preview';
import { Words } from '#/framework/runtime/layout/Words';

/** The number of hits that are shown at most. A longer text finds older ones. */
const most = 200;

interface HitsProps {
  /** The latest first. */
  messages: JIMMessage[];
  /** The text that was looked for in them. */
  text?: string;
  /** Runs before one of them is opened. */
  onLeave?: () => void;
}

/** Messages of the past, with the way to where they were said. */
export function Hits({ messages, text, onLeave }: HitsProps) {
  const open = (message: JIMMessage) => {
    onLeave?.();
    const { chatId = '', chatType } = message;
    openTalk({ chatId, chatType, chatName: chatNameOf(message) }, message);
  };
  return (
    <MbListView
      data={messages.slice(0, most)}
      childId="_id"
      keyboardDismissMode="on-drag"
      hiddenFootText
      footer={messages.length > most && <Words size="small" quiet style={styles.foot}>仅显示最近{most}条</Words>}
      showSeparatorLine
      separatorView={<RowLine />}
      item={(message: JIMMessage) => (
        <ChatRow
          userId={message.from}
          name={message.outgoing ? JIMConfig.userName() : message.extras?.fromName}
          time={dateformat(message.createTime)}
          below={<Excerpt words={lastWords({ ...message, content: getRecentContent(message) })} text={text} />}
          onPress={() => open(message)}
        />
      )}
    />
  );
}

/** A hit that stands further than `long` letters into its text is shown with only `before` letters in front of it. */
const before = 10;
const long = 30;

function Excerpt({ words, text = '' }: { words: string; text?: string }) {
  const place = Math.max(words.indexOf(text), 0);
  const end = words.startsWith(text, place) ? place + text.length : place;
  const start = place > long ? place - before : 0;
  return (
    <Words quiet numberOfLines={2}>
      {start > 0 && '…'}
      {words.slice(start, place)}
      <Words color={JIMConfig.ccHighlightedColor}>{words.slice(place, end)}</Words>
      {words.slice(end)}
    </Words>
  );
}

const styles = StyleSheet.create({
  foot: { padding: 16, textAlign: 'center' },
});
