/*
 * Shows a group's chat through Talk, with name and member count taken from the loaded group and
 * the opener's parameters standing in until then.
 */
import { useEffect } from 'react';
import { chatPage, type ChatParams } from '#/framework/jim/chat/chatPage';
import { Talk } from '#/framework/jim/chat/Talk';
import { loadGroup, useGroup } from '#/framework/jim/groups/useGroup';
import { JIMChatType } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

export default chatPage(GroupChat);

/** The talk in a group. Whoever does not belong to it can only read. */
function GroupChat({ chatId, chatName, isMyFriend = false, message }: ChatParams) {
  const { group } = useGroup(chatId, loadGroup);
  const name = group?.name ?? chatName;
  // An undefined group leaves the answer to the opener's flag. A null one means no member, even if
  // the flag was true.
  const isMember = group === undefined ? isMyFriend : !!group;
  useEffect(() => {
    if (group) void JIMStore.updateRecentChatName(chatId, group.name);
  }, [group]);
  return (
    <Talk
      chatId={chatId}
      chatName={name}
      chatType={JIMChatType.PublicChat}
      title={group ? `${name}(${group.size})` : name}
      found={message}
      canWrite={isMember}
      hasSettings={isMember}
    />
  );
}
