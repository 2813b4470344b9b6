/*
 * Shows a group's members page by page, five in a line, and opens the card of the one pressed. The
 * records call the name `username`, which is turned into the `userName` that `Face` and
 * `openPerson` expect.
 */
import { MbListView } from '#/framework/components/list/MbListView';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { openPerson } from '#/framework/jim/frame/openPerson';
import { Face } from '#/framework/jim/groups/Faces';
import { fetchMembers } from '#/framework/jim/groups/fetchMembers';
import { page } from '#/framework/runtime/page/MbComponent';

/** Everybody who is in a group. */
export default page({
  look: { pageBackgroundColor: 'white' },

  // Written as a method because it needs `this`, the page, for the parameters and for
  // `openPerson`.
  render() {
    const { groupId, groupName } = this.getParams() ?? {};
    return (
      <JIMBaseScreen title={groupName}>
        <MbListView
          refreshable
          pagination
          firstLoader
          numColumns={5}
          childId="userId"
          onFetch={fetchMembers(groupId)}
          item={({ userId, username: userName }) => (
            <Face userId={userId} userName={userName} onPress={() => openPerson(this, { userId, userName })} />
          )}
        />
      </JIMBaseScreen>
    );
  },
});
