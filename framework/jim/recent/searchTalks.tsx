/*
 * Searches past messages while the member types and leads from a hit to its talk. The text from
 * the search overlay goes to useMessages, which waits, asks JIMStore and sorts the answer. With a
 * chatId the hits are listed directly; without one byTalk gathers them by chat, and choosing a
 * chat lays its hits over that list. Opening a hit calls close first, so the overlay is gone
 * before the talk appears.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbSectionList } from '#/framework/components/list/MbSectionList';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { openSearch } from '#/framework/jim/frame/search';
import { isGroup, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { Hits } from '#/framework/jim/recent/Hits';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { chatNameOf } from '#/framework/jim/store/preview';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

/** Finds what was said, in one chat or in all, and opens the chat there. */
export const searchTalks = ({ chatId }: { chatId?: string } = {}) =>
  openSearch((text, close) => <Found text={text} chatId={chatId} close={close} />);

interface FoundProps {
  text: string;
  chatId?: string;
  close: () => void;
}

function Found({ text, chatId, close }: FoundProps) {
  const messages = useMessages(text, chatId);
  const [opened, setOpened] = useState<FoundTalk>();
  // An opened chat holds the hits of the text it was found with, so a new text leads back to the
  // list of chats.
  useEffect(() => setOpened(undefined), [text]);
  // Nothing is drawn before the first answer, so a search still under way does not look like one
  // without hits. The hooks stand above this return because their order must be the same at every
  // drawing.
  if (!text || !messages) return null;
  if (chatId) return <Hits messages={messages} text={text} onLeave={close} />;
  return (
    <>
      <MbSectionList
        data={byTalk(messages)}
        childId="chatId"
        groupField="kind"
        keyboardDismissMode="on-drag"
        hiddenFootText
        showSeparatorLine
        separatorView={<RowLine />}
        item={(talk: FoundTalk) => (
          <ChatRow
            userId={talk.chatId}
            isGroupChat={isGroup(talk)}
            name={talk.chatName}
            below={`${talk.messages.length}条相关聊天记录`}
            onPress={() => setOpened(talk)}
          />
        )}
      />
      {opened && (
        <View style={styles.opened}>
          <WayBack title={opened.chatName} onPress={() => setOpened(undefined)} />
          <Hits messages={opened.messages} text={text} onLeave={close} />
        </View>
      )}
    </>
  );
}

/**
 * The messages with this text, the latest first. A search begins when the typing has ended; what was found before stays
 * until the newest one has its answer.
 */
function useMessages(text: string, chatId?: string) {
  const [messages, setMessages] = useState<JIMMessage[]>();
  useEffect(() => {
    if (!text) return setMessages(undefined);
    // Belongs to this run of the effect alone. The cleanup sets it to false, so a slow answer for
    // an earlier text cannot replace that of a later one.
    let isNewest = true;
    const take = (found: JIMMessage[]) => {
      if (isNewest) setMessages(found.sort((one, other) => other.createTime - one.createTime));
    };
    // Typing "ab" within 300 ms starts one search: the second letter clears the timer of the
    // first. A failed search is swallowed and leaves the earlier messages in place.
    const typing = setTimeout(() => JIMStore.searchMessage(text, chatId).then(take, () => {}), 300);
    return () => {
      isNewest = false;
      clearTimeout(typing);
    };
  }, [text, chatId]);
  return messages;
}

interface FoundTalk extends ChatAddress {
  kind: string;
  messages: JIMMessage[];
}

/** The chats in which something was found, groups first. */
function byTalk(messages: JIMMessage[]) {
  // A Map keeps the order of insertion. As the messages come latest first, chats are ordered by
  // their newest hit, and each takes its name from that hit.
  const talks = new Map<string, FoundTalk>();
  for (const message of messages) {
    const { chatId = '', chatType } = message;
    const talk = talks.get(chatId);
    const kind = isGroup(message) ? '群聊' : '单聊';
    if (talk) talk.messages.push(message);
    else talks.set(chatId, { chatId, chatType, chatName: chatNameOf(message), kind, messages: [message] });
  }
  // The sort is stable, so the order by newest hit survives within groups and within private
  // chats. Hits in private A, group B and group C, in that order, give B, C, A.
  return [...talks.values()].sort((one, other) => Number(isGroup(other)) - Number(isGroup(one)));
}

function WayBack({ title, onPress }: { title: string; onPress: () => void }) {
  // The device's back button does the same as the arrow, and only while a chat is opened, because
  // WayBack is mounted just then.
  useBackButton(onPress);
  return (
    <PressArea accessibilityLabel="返回" onPress={onPress} style={styles.back}>
      <Icon5 type="ii" name="chevron-back" size={20} color="#666" />
      <Words strong numberOfLines={1}>
        {title}
      </Words>
    </PressArea>
  );
}

/**
 * The opened chat covers the list instead of replacing it, so the list stays mounted and keeps its
 * place. The white ground hides it.
 */
const styles = StyleSheet.create({
  opened: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
  back: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 12 },
});
