import { useEffect, useState } from 'react';
import { chatPage, type ChatParams } from '#/framework/jim/chat/chatPage';
import { Talk } from '#/framework/jim/chat/Talk';
import { chatTrouble } from '#/framework/jim/frame/chatTrouble';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType, JIMNotificationType } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

export default chatPage(GroupChat);

/** A group that the server does not give can be read, and that is all. */
function GroupChat({ chatId, chatName, isMyFriend = false, message }: ChatParams) {
  const [title, setTitle] = useState(chatName);
  const [isMember, setMember] = useState(isMyFriend);
  const load = () =>
    void JIMService.jimGroup.load(chatId).then(
      ({ data: { groupName, memberNum } }) => {
        setTitle(`${groupName}(${memberNum})`);
        setMember(true);
        void JIMStore.updateRecentChatName(chatId, groupName);
      },
      () => setMember(false),
    );
  useEffect(() => {
    if (chatTrouble()) setMember(false);
    else load();
  }, []);
  useEvents([JIMNotificationType.GroupMemberDidChanged], load);
  useEvents([JIMNotificationType.GroupNameDidChanged], ({ groupId, groupName }) => {
    if (String(groupId) === chatId) setTitle(groupName);
  });
  return (
    <Talk
      chatId={chatId}
      chatName={chatName}
      chatType={JIMChatType.PublicChat}
      title={title}
      found={message}
      canWrite={isMember}
      hasSettings={isMember}
    />
  );
}
