/*
 * Shows the card of a person or of a group, as `isGroup` in the params decides. The person's card
 * comes from JIMUserInfo; the group's is built here from the list of the member's groups, which
 * tells whether he belongs to it and supplies its name.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { openTalk } from '#/framework/jim/frame/openTalk';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMChatType } from '#/framework/jim/packets';
import { Person } from '#/framework/jim/people/JIMUserInfo';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';

/** The card of somebody who may become a friend, or of a group that was scanned. */
export default page({
  render() {
    // The id is also the card's key: another id mounts a new card, so nothing loaded for the
    // former one lingers.
    const { userId, isGroup } = this.getParams() ?? {};
    return (
      <JIMBaseScreen>
        {isGroup ? <Group key={userId} /> : <Person key={userId} />}
      </JIMBaseScreen>
    );
  },
});

/** The card of a group. Only its members can open the talk. */
function Group() {
  const own = usePage();
  const { userId: chatId, userName } = own.getParams()!;
  // Undefined until the list arrives, and also after a failure; then neither the button nor the
  // hint shows. An empty array is an answer, and brings the hint.
  const [groups, setGroups] = useState<any[]>();
  useEffect(() => void JIMService.jimGroup.myAllGroup().then(({ data }) => setGroups(data ?? []), () => {}), []);
  // Only the listed id is converted, so 42 matches '42', and `chatId` has to come as a string.
  const group = groups?.find(({ groupId }) => String(groupId) === chatId);
  const chatName = group?.groupName ?? userName;
  return (
    <ScrollView>
      <PersonHead userId={chatId} name={chatName} isGroupChat />
      {group && <MainButton title="进入群聊" onPress={() => openTalk({ chatId, chatName, chatType: JIMChatType.PublicChat })} />}
      {groups && !group && (
        <Words quiet style={styles.hint}>
          您不在该群聊中，请联系群成员邀请您加入
        </Words>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ hint: { margin: 24, textAlign: 'center' } });
