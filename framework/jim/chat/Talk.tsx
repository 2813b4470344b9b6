import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrgFunc } from '#/framework/core/session';
import { voicePlayer } from '#/framework/jim/cell/voicePlayer';
import { ChatBar } from '#/framework/jim/chat/ChatBar';
import { messageActions } from '#/framework/jim/chat/messageActions';
import { MessageList } from '#/framework/jim/chat/MessageList';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import type { ChatAddress, JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import { usePage } from '#/framework/runtime/page/holder';
import { appState } from '#/platform/appState';

interface TalkProps extends ChatAddress {
  title: string;
  /** The message at which the talk opens. */
  found?: JIMMessage;
  canWrite: boolean;
  hasSettings: boolean;
}

/** The messages of a chat, and the bar to write new ones. */
export function Talk({ chatId, chatName, chatType, title, found, canWrite, hasSettings }: TalkProps) {
  const page = usePage();
  const chat = useMemo(() => ({ chatId, chatName, chatType }), [chatName]);
  const actions = useMemo(() => messageActions(page, chat), [chat]);
  useReading(chatId, useFocus(page.props.navigation));
  useEffect(() => voicePlayer.stop, []);

  const settings = { title: '聊天信息', icon: { type: 'ii', name: 'ellipsis-horizontal' }, onPress: () => page.navigate('JIMChatSetting', chat) };
  return (
    <JIMBaseScreen title={title} rightItems={hasSettings ? [settings] : []}>
      <View style={styles.ground}>
        {/* A guest has no messages, and what he wrote would go nowhere. */}
        {!!OrgFunc.userId() && (
          <ChatBar chat={chat} canWrite={canWrite}>
            <MessageList chat={chat} found={found} actions={actions} />
          </ChatBar>
        )}
      </View>
    </JIMBaseScreen>
  );
}

/** Marks messages as read while the member looks at their chat. */
function useReading(chatId: string, isSeen: boolean) {
  useEffect(() => {
    if (!isSeen) return;
    const markRead = () => void JIMStore.updateRecentMessage({ _id: chatId, unreadCount: 0 });
    const isUnread = (message: JIMMessage) => message.chatId !== chatId || JIMService.appState === 'background';
    JIMService.isUnreadMessage = isUnread;
    markRead();
    const returning = appState.watch((state) => state === 'active' && markRead());
    return () => {
      returning.remove();
      // The next talk may have put its own answer here already.
      if (JIMService.isUnreadMessage === isUnread) JIMService.isUnreadMessage = undefined;
    };
  }, [isSeen]);
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: JIMConfig.backgroundColor } });
