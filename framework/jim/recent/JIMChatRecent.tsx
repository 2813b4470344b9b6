/*
 * Draws the page with the member's chats, one swipeable row for each, under a search entry and a
 * menu button. The list comes from useChats, which reads it again when chats change or the member
 * signs in or out, so nothing here refreshes it by hand. Pressing a row opens the talk, and
 * swiping it offers removal, which goes to JIMStore. The second line of a row joins the stored
 * last message with the draft that JIMService keeps for that chat.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { SwipeRow } from '#/framework/components/list/SwipeRow';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { dateformat } from '#/framework/jim/frame/dateformat';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { Nobody } from '#/framework/jim/frame/Nobody';
import { openTalk } from '#/framework/jim/frame/openTalk';
import { SearchEntry } from '#/framework/jim/frame/search';
import { JIMService } from '#/framework/jim/JIMService';
import { isGroup, JIMMsgStatus } from '#/framework/jim/packets';
import { lastWords } from '#/framework/jim/recent/lastWords';
import { searchTalks } from '#/framework/jim/recent/searchTalks';
import { useChats } from '#/framework/jim/recent/useChats';
import { newGroup, scan, waysButton } from '#/framework/jim/recent/ways';
import type { JIMRecentChat } from '#/framework/jim/store/chats';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** The member's chats. The list is always up to date; pulling it down checks whether the line still stands. */
export default page({ render: () => <RecentChats /> });

function RecentChats() {
  const own = usePage();
  // Until the first read ends both are undefined. A read that yields no list gives an empty one
  // together with retry, so the empty view can tell a failure from a member without chats. The
  // next good read drops retry again.
  const { chats, retry } = useChats();
  return (
    <JIMBaseScreen title="消息" rightItems={[waysButton(own, 'add-circle-outline', [newGroup, scan])]}>
      <MbListView
        data={chats}
        childId="_id"
        refreshable
        onRefresh={() => JIMService.manualSendHeart()}
        header={<SearchEntry onPress={() => searchTalks()} />}
        renderEmptyView={() =>
          retry ? (
            <PagePlaceholder failure={t('Page_dataQueryError')} retry={retry} />
          ) : (
            <Nobody way="发起聊天" screen="JIMChatContactSelect">
              还没有聊天
            </Nobody>
          )
        }
        showSeparatorLine
        separatorView={<RowLine />}
        item={(chat) => <RecentChat chat={chat} />}
      />
    </JIMBaseScreen>
  );
}

function RecentChat({ chat }: { chat: JIMRecentChat }) {
  const { chatId, chatName, saveTime, unreadCount } = chat;
  const row = useRef<SwipeRow>(null);
  // The row closes before the question appears, so it does not stay swiped open whatever the
  // answer is. The removal is only the callback of askFirst, and no row is taken out here: the
  // list follows the store.
  const remove = () => {
    row.current?.close();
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

function LastMessage({ chat }: { chat: JIMRecentChat }) {
  const { chatId, msgStatus, topTime } = chat;
  // Read from a plain object at each drawing, not from state. A changed draft shows only because
  // the list is read again and the row drawn anew.
  const draft = JIMService.chatTemp[chatId];
  const red = DefaultTheme.getSysColor('danger');
  // The comparison with topTime matters: `topTime &&` would leave a bare 0 in the View for a chat
  // that is not pinned, and React Native accepts no text outside a text component.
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
 * The words take the width that the icons leave, so a long message is cut off before the bookmark
 * instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flex: 1 },
});
