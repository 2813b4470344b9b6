/*
 * Shows the member's groups as rows that open their talk. The list asks `myAllGroup` for its data
 * and hands the answer to `show`, or a failure to `fail`; a missing answer counts as no groups.
 * Each event in `groupChanges` makes the list load again through its ref.
 */
import { useRef } from 'react';
import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { Nobody } from '#/framework/jim/frame/Nobody';
import { openTalk } from '#/framework/jim/frame/openTalk';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { groupChanges } from '#/framework/jim/groups/useGroup';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType } from '#/framework/jim/packets';
import { page } from '#/framework/runtime/page/MbComponent';

/** The groups that the member belongs to. */
export default page({
  render: () => (
    <JIMBaseScreen title="群聊">
      <Groups />
    </JIMBaseScreen>
  ),
});

function Groups() {
  const list = useRef<MbListView>(null);
  // The ref is read when the event comes, so one that arrives while no list is mounted does
  // nothing.
  useEvents(groupChanges, () => void list.current?.onRefresh());
  // The chat type has to go along, since `openTalk` chooses between the group screen and the
  // single chat by it. The id is made a string here and for the row alike.
  const open = ({ groupId, groupName }: any) =>
    openTalk({ chatId: String(groupId), chatName: groupName, chatType: JIMChatType.PublicChat });
  return (
    <MbListView
      ref={list}
      refreshable
      firstLoader
      childId="groupId"
      hiddenFootText
      onFetch={(_page, show, fail) =>
        void JIMService.jimGroup.myAllGroup().then(({ data }) => show(data ?? [], Infinity), fail)
      }
      renderEmptyView={() => (
        <Nobody way="发起群聊" screen="JIMChatContactSelect">
          还没有群聊
        </Nobody>
      )}
      showSeparatorLine
      separatorView={<RowLine />}
      item={(group) => (
        <ChatRow isGroupChat userId={String(group.groupId)} name={group.groupName} onPress={() => open(group)} />
      )}
    />
  );
}
