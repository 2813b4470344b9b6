/*
 * Shows the member's friends grouped by the Finitial field, with a row above them that leads to
 * the group chats. The list reads the data set by its name, and pressing a friend opens the chat
 * with him through `IMFunc`.
 */
import type { RowOf } from '#/framework/data/entity';
import { IMFunc } from '#/framework/function/imService';
import { ChatRow } from '#/framework/jim/frame/ChatRow';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { LetterList } from '#/framework/jim/people/LetterList';
import { page } from '#/framework/runtime/page/MbComponent';
import { Friends } from '../dataset/TongXunLu';

type Friend = RowOf<typeof Friends, 'FfriendId' | 'FuserName2'>;

/** 好友列表 */
export default page({
  // All friends load at once: the letters at the side lead to each of them.
  datasets: { MbDataSet_IH4ZYCFT: { model: Friends, pageSize: -1, action: 'autoAction', follows: 'member' } },

  render() {
    return (
      <JIMBaseScreen title="通讯录">
        <LetterList
          dataset="MbDataSet_IH4ZYCFT"
          groupField="Finitial"
          header={<ChatRow isGroupChat name="我的群" onPress={() => this.navigate('JIMGroupList')} />}
          item={FriendRow}
        />
      </JIMBaseScreen>
    );
  },
});

/**
 * FfriendId serves both as the row's user and as the chat's id. The photo can be null in the data,
 * which `??` turns into undefined for the row.
 */
const FriendRow = ({ FfriendId, FuserName2, FuserPhoto2, FmbPhone2 }: Friend) => (
  <ChatRow
    userId={FfriendId}
    name={FuserName2}
    photo={FuserPhoto2 ?? undefined}
    below={FmbPhone2}
    onPress={() => IMFunc.gotoChat({ chatId: FfriendId, chatName: FuserName2 })}
  />
);
