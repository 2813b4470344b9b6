import { useEffect, useState } from 'react';
import { UsUtils } from '#/framework/core/session';
import { chatPage, type ChatParams } from '#/framework/jim/chat/chatPage';
import { Talk } from '#/framework/jim/chat/Talk';
import { useIsGuest } from '#/framework/jim/frame/chatTrouble';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType } from '#/framework/jim/packets';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';

/** The talk with a friend, or with the member's service contact. */
export default chatPage(FriendChat);

function FriendChat({ chatId, chatName, isMyFriend = false, message }: ChatParams) {
  const name = useKnownName(chatId, chatName);
  const isFriend = useIsFriend(chatId, isMyFriend);
  return (
    <Talk
      chatId={chatId}
      chatName={name}
      chatType={JIMChatType.PrivateChat}
      title={name}
      found={message}
      canWrite={isFriend}
      hasSettings
    />
  );
}

/** The name that a friend has in the member's list of friends. */
function useKnownName(chatId: string, given: string) {
  const [name, setName] = useState(given);
  useEffect(() => {
    const show = ([friend]: JIMContactRecord[]) => {
      if (!friend?.fusernameid) return;
      setName(friend.fusernameid);
      void JIMStore.updateRecentChatName(chatId, friend.fusernameid);
    };
    JIMStore.fetchContactData(1, 1, { _id: chatId }).then(show, () => {});
  }, []);
  return name;
}

/** Whether the two are friends. A chat with a stranger closes. For a guest the server is asked once he has signed in. */
function useIsFriend(userId: string, isKnown: boolean) {
  const page = usePage();
  const isGuest = useIsGuest();
  const [isFriend, setFriend] = useState(isKnown);
  useEffect(() => {
    if (isKnown || isGuest) return;
    const leave = (reason: string) => page.isRemoved || tellFirst(reason, () => page.goBack());
    void page.whileBusy(() => JIMService.jimUser.checkIsFriend(userId), '加载中..').then(
      ({ data }) => (data ? setFriend(true) : leave('用户不存在或不是好友！')),
      () => UsUtils.lgToken && leave('用户信息请求失败！'),
    );
  }, [isGuest]);
  return isFriend;
}
