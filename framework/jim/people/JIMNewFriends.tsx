/*
 * Lists friend requests in both directions, page by page. `Applications` does the loading and
 * keeps the unread mark: opening the list marks the requests as read, and a change of contacts,
 * such as an agreement in JIMFriendApplication, fetches anew and marks again. `Row` tells from the
 * sender's id whose request it is, which decides the person shown, the wording of the state and
 * whether a tap leads anywhere.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { deviceEvents } from '#/framework/core/emitter';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { dateformat } from '#/framework/jim/frame/dateformat';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { Nobody } from '#/framework/jim/frame/Nobody';
import { talkTo } from '#/framework/jim/frame/openTalk';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';

interface Application {
  id: string | number;
  sendUserId: string;
  sendUserName: string;
  sendUserHeadPhoto?: string;
  receiveUserId: string;
  receiveUserHeadPhoto?: string;
  /** The receiver's name. */
  fromNickName?: string;
  postscript?: string;
  createTime: number;
  /** 0 waits for an answer, 1 is agreed to, 2 has expired. */
  status: number;
}

/** Who has asked for the member's friendship, and whom he has asked. */
export default page({
  render() {
    const add = { title: '添加好友', onPress: () => this.navigate('JIMAddFriend') };
    return (
      <JIMBaseScreen title="新的朋友" rightItems={[add]}>
        <Applications />
      </JIMBaseScreen>
    );
  },
});

/**
 * Goes to the server as the limit and to the list's `show` beside the rows, so that both reckon
 * with the same size.
 */
const pageSize = 15;

function Applications() {
  const list = useRef<MbListView>(null);
  // The event waits for the server's success because JIMContact answers it by reading the unread
  // count again; sent earlier, it could bring back the old number. The `void` makes the function
  // return nothing, so it can serve as an effect.
  const markRead = () =>
    void JIMService.jimUser.clearApplyFriendUnread(({ success }) => success && deviceEvents.emit('JIMUnreadApplyFriendChanged'));
  useEffect(markRead, []);
  // Marks again after the refresh is started, as that may bring in requests which arrived since
  // the screen was opened.
  useEvents(['JIMContactChanged'], () => {
    void list.current?.onRefresh();
    markRead();
  });
  return (
    <MbListView
      ref={list}
      refreshable
      pagination
      firstLoader
      childId="id"
      hiddenFootText
      renderEmptyView={() => (
        <Nobody way="添加好友" screen="JIMAddFriend">
          还没有好友申请
        </Nobody>
      )}
      onFetch={(curPage, show, fail) => {
        const query = { curPage, limit: pageSize, userId: JIMConfig.userId() };
        void JIMService.jimUser.getApplyFriendList(query).then(({ data }) => show(data?.list ?? [], pageSize), fail);
      }}
      showSeparatorLine
      separatorView={<RowLine />}
      item={(application) => <Row application={application} />}
    />
  );
}

/**
 * A status outside 0 to 2 finds no label in the array and reads 未知; such a row cannot be tapped.
 */
function Row({ application }: { application: Application }) {
  const own = usePage();
  const { id, sendUserId: chatId, sendUserName: chatName, sendUserHeadPhoto: photo, postscript, createTime, status } = application;
  // For a request the member has sent himself the row shows the receiver, and its text is led by
  // 我.
  const isOwn = chatId === JIMConfig.userId();
  // Status 0 from somebody else waits for the member: the state looks like a button and the row
  // opens the request. Status 0 on his own request reads 等待中 and has no tap.
  const waits = !isOwn && status === 0;
  // The row passes this on only for requests of others that wait or are agreed to, so the second
  // way always leads to a sender whose request was accepted.
  const open = () =>
    waits
      ? own.navigate('JIMFriendApplication', { chatName, chatId, photo, applyId: id, postscript })
      : talkTo(chatId, chatName);
  return (
    <ChatRow
      userId={isOwn ? application.receiveUserId : chatId}
      name={isOwn ? application.fromNickName : chatName}
      photo={isOwn ? application.receiveUserHeadPhoto : photo}
      time={dateformat(createTime)}
      below={isOwn ? `我：${postscript ?? ''}` : postscript}
      onPress={waits || (!isOwn && status === 1) ? open : undefined}
    >
      <View style={[styles.state, waits && JIMConfig.mainGround]}>
        <Words size="small" color={waits ? 'white' : undefined} quiet>
          {waits ? '去处理' : (['等待中', '已添加', '已过期'][status] ?? '未知')}
        </Words>
      </View>
    </ChatRow>
  );
}

const styles = StyleSheet.create({
  state: { minWidth: 56, alignItems: 'center', marginRight: 16, paddingHorizontal: 8, paddingVertical: 3, borderRadius: 14 },
});
