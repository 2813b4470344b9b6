/*
 * Lets the member tick people of a group and removes them in one call. The ticked members live in
 * `Picker`: the rows, the strip above them and the count in the head are all drawn from that one
 * state, and a change from either the rows or the strip goes through it. The button in the head
 * then runs `remove`, which ends with an event for other screens and a notice.
 */
import { useState } from 'react';
import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { doneItem } from '#/framework/jim/frame/doneItem';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { fetchMembers, type Member } from '#/framework/jim/groups/fetchMembers';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';
import { ChosenStrip } from '#/framework/jim/people/ChosenStrip';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** The owner of a group takes members out of it. */
export default page({
  // The choice is kept with hooks, so it lives in a function component, which gets the page handed
  // in.
  render() {
    return <Picker page={this} />;
  },
});

/** Leaves out the owner, who cannot remove himself. */
const isOther = ({ userId }: Member) => userId !== JIMConfig.userId();

function Picker({ page }: { page: MbComponent }) {
  const { groupId, groupName } = page.getParams() ?? {};
  // Holds whole members in the order of choosing, because the strip needs their names as well as
  // their ids.
  const [chosen, setChosen] = useState<Member[]>([]);
  // Compares ids, not objects: a refresh may bring new objects for the same people, and their
  // ticks have to stay.
  const isChosen = ({ userId }: Member) => chosen.some((other) => other.userId === userId);
  const without = (userId: string) => chosen.filter((other) => other.userId !== userId);

  // `doneItem` is disabled at a count of 0, so at least one member is chosen here. The order
  // matters: the event comes after the awaited call, so that a listener does not load the group
  // again too early, and if that wait throws, neither event nor notice follows.
  const remove = async () => {
    const members = chosen.map(({ userId }) => userId);
    await page.whileBusy(() => JIMService.jimGroup.kickMember({ groupId, members }), '修改中..');
    page.emit(JIMNotificationType.GroupMemberDidChanged, { groupId, groupName });
    tellDone(page, '修改成功', { form: 'box' });
  };

  return (
    <JIMBaseScreen title="移出成员" rightItems={[doneItem(chosen.length, remove)]}>
      <ChosenStrip
        people={chosen.map(({ userId, username: userName }) => ({ userId, userName }))}
        onRemove={(userId) => setChosen(without(userId))}
        hint="请选择用户："
      />
      <MbListView
        refreshable
        pagination
        firstLoader
        childId="userId"
        hiddenFootText
        onFetch={fetchMembers(groupId, isOther)}
        showSeparatorLine
        separatorView={<RowLine isChoice />}
        item={(member: Member) => (
          <ChatRow
            userId={member.userId}
            name={member.username}
            isChosen={isChosen(member)}
            onPress={() => setChosen(isChosen(member) ? without(member.userId) : [...chosen, member])}
          />
        )}
      />
    </JIMBaseScreen>
  );
}
