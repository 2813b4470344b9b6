import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMService } from '#/framework/jim/JIMService';
import { page } from '#/framework/runtime/page/MbComponent';

/** The groups that the member belongs to. */
export default page({
  render() {
    const open = ({ groupId, groupName }: any) =>
      this.navigate('JIMGroupChat', { chatId: String(groupId), chatName: groupName });
    return (
      <JIMBaseScreen title="群聊">
        <MbListView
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
      </JIMBaseScreen>
    );
  },
});
