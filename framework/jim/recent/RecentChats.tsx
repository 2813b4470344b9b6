/*
 * Draws the member's chats as swipeable rows, with a search entry above them and a menu for
 * starting a group or scanning. Contact data is requested once when the component mounts and again
 * at each sign-in, apart from the list itself. A row leads to its talk or, after a question, to
 * its removal from JIMStore. Its lower line is put together from the message status, the last
 * words or draft, and the pin.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { SwipeRow } from '#/framework/components/list/SwipeRow';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { dateformat } from '#/framework/jim/frame/dateformat';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { SearchEntry } from '#/framework/jim/frame/search';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgStatus } from '#/framework/jim/packets';
import { lastWords } from '#/framework/jim/recent/lastWords';
import { isGroup, openTalk } from '#/framework/jim/recent/openTalk';
import { searchTalks } from '#/framework/jim/recent/searchTalks';
import { useChats } from '#/framework/jim/recent/useChats';
import { newGroup, scan, waysButton } from '#/framework/jim/recent/ways';
import type { JIMRecentChat } from '#/framework/jim/store/chats';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';

/** The member's chats. They follow what happens by themselves; a pull makes sure that the line still stands. */
export function RecentChats() {
  const own = usePage();
  // loadFaces discards its promise with void, so the effect returns undefined. React would take
  // any other return value for a cleanup function.
  useEffect(loadFaces, []);
  // A component that stays mounted through a sign-in would not run the effect above again, hence
  // the event.
  useEvents([signInEvent], loadFaces);
  return (
    <JIMBaseScreen title="消息" rightItems={[waysButton(own, 'add-circle-outline', [newGroup, scan])]}>
      <MbListView
        data={useChats()}
        childId="_id"
        refreshable
        onRefresh={() => JIMService.manualSendHeart()}
        header={<SearchEntry onPress={() => searchTalks()} />}
        showSeparatorLine
        separatorView={<RowLine />}
        item={(chat) => <RecentChat chat={chat} />}
      />
    </JIMBaseScreen>
  );
}

/** They come with the friends, whom a new phone does not know yet. */
const loadFaces = () => void JIMStore.fetchContactData(1, 1);

/**
 * isGroup comes from the same module as openTalk, so the look of the row and the screen it opens
 * rest on one test of chatType.
 */
function RecentChat({ chat }: { chat: JIMRecentChat }) {
  const { chatId, chatName, saveTime, unreadCount } = chat;
  const row = useRef<SwipeRow>(null);
  const remove = () => {
    // Closing needs the ref, because the swipe state lives in SwipeRow. The ref is null while no
    // row is mounted, which the optional call allows for.
    row.current?.close();
    // The chatId is captured when the row is drawn, so the callback removes this chat even if the
    // list has been reordered while the question was open.
    askFirst('确认删除该记录？', () => JIMStore.removeRecentMessage(chatId));
  };
  return (
    <SwipeRow ref={row} items={[{ title: '删除', onPress: remove }]}>
      <ChatRow
        userId={chatId}
        isGroupChat={isGroup(chat)}
        name={chatName}
        time={dateformat(saveTime)}
        unread={unreadCount}
        below={<LastMessage chat={chat} />}
        onPress={() => openTalk(chat)}
      />
    </SwipeRow>
  );
}

/**
 * At most one status icon stands in front of the words, as a message cannot be failed and sending
 * at once. Other states show none.
 */
function LastMessage({ chat }: { chat: JIMRecentChat }) {
  const { chatId, msgStatus, topTime } = chat;
  // Drafts are kept by chatId outside React state, so this value is as fresh as the last drawing
  // of the row.
  const draft = JIMService.chatTemp[chatId];
  const red = DefaultTheme.getSysColor('danger');
  return (
    <View style={styles.last}>
      {msgStatus === JIMMsgStatus.failed && <Icon5 type="ii" name="alert-circle" size={16} color={red} />}
      {msgStatus === JIMMsgStatus.sending && <Icon5 type="ii" name="arrow-up" size={16} color="#8A8A96" />}
      <Words quiet color={draft ? red : undefined} numberOfLines={1} style={styles.words}>
        {lastWords(chat, draft)}
      </Words>
      {topTime > 0 && <Icon5 type="ii" name="bookmark" size={12} color="#8A8A96" />}
    </View>
  );
}

/**
 * flex gives the words all the room beside the icons and makes the single line end within the row.
 */
const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flex: 1 },
});
