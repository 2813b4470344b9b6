import { useRef } from 'react';
import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { groupChanges } from '#/framework/jim/groups/useGroup';
import { JIMService } from '#/framework/jim/JIMService';
import { usePage } from '#/framework/runtime/page/holder';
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
  const own = usePage();
  const list = useRef<MbListView>(null);
  useEvents(groupChanges, () => void list.current?.onRefresh());
  const open = ({ groupId, groupName }: any) =>
    own.navigate('JIMGroupChat', { chatId: String(groupId), chatName: groupName });
  return (
    <MbListView
      ref={list}
      refreshable
      firstLoader
      childId="groupId"
      hiddenFootText
      onFetch={(_page, show, fail) =>
        void JIMService.jimGroup.myAllGroup().then(({ data = [] }) => show(data, data.length + 1), fail)
      }
      showSeparatorLine
      separatorView={<RowLine />}
      item={(group) => (
        <ChatRow isGroupChat userId={String(group.groupId)} name={group.groupName} onPress={() => open(group)} />
      )}
    />
  );
}
