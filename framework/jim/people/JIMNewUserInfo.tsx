import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { OrgFunc } from '#/framework/core/session';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { MoreAbout } from '#/framework/jim/people/JIMUserInfo';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { usePerson } from '#/framework/jim/people/usePerson';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';

/** The card of somebody who may become a friend, or of a group that was scanned. */
export default page({
  render() {
    const { userId, isGroup } = this.getParams() ?? {};
    return (
      <JIMBaseScreen>
        <ScrollView key={userId}>{isGroup ? <Group /> : <Stranger />}</ScrollView>
      </JIMBaseScreen>
    );
  },
});

function Stranger() {
  const own = usePage();
  const person = usePerson();
  const { fuserid: userId, fusernameid: userName } = person;
  const isFriend = useFriendship(own, userId);
  const talk = () => own.navigate('JIMChat', { chatId: userId, chatName: userName, isMyFriend: true });
  return (
    <>
      <PersonHead userId={userId} name={userName} photo={person.fuserPhoto} />
      <MoreAbout person={person} />
      {isFriend && <MainButton title="发消息" onPress={talk} />}
      {isFriend === false && userId !== JIMConfig.userId() && (
        <MainButton title="添加到通讯录" onPress={() => apply(own, userId)} />
      )}
    </>
  );
}

/** A card may be a friend's: others have asked before they lead here. */
function useFriendship(own: MbComponent, userId: string) {
  const isScanned = own.getParams()?.from === 'scan';
  const [isFriend, setFriend] = useState(isScanned ? undefined : false);
  useEffect(() => {
    if (isScanned) JIMService.jimUser.checkIsFriend(userId, ({ data }) => setFriend(data === true));
  }, []);
  return isFriend;
}

async function apply(own: MbComponent, toUserId: string) {
  const postscript = `我是${OrgFunc.userName()}`;
  await own.whileBusy(() => JIMService.jimUser.addFriendSimple({ postscript, toUserId }), '处理中..');
  own.showHUD('发送成功', 'success', 1.5, () => own.goBack());
}

/** Its members alone can talk there, and bring others in. */
function Group() {
  const own = usePage();
  const { userId: chatId, userName } = own.getParams()!;
  const [groups, setGroups] = useState<any[]>();
  useEffect(() => void JIMService.jimGroup.myAllGroup().then(({ data }) => setGroups(data ?? []), () => {}), []);
  const group = groups?.find(({ groupId }) => String(groupId) === chatId);
  const chatName = group?.groupName ?? userName;
  return (
    <>
      <PersonHead userId={chatId} name={chatName} isGroupChat />
      {group && <MainButton title="进入群聊" onPress={() => own.navigate('JIMGroupChat', { chatId, chatName })} />}
      {groups && !group && (
        <Words quiet style={styles.hint}>
          您不在该群聊中，请联系群成员邀请您加入
        </Words>
      )}
    </>
  );
}

const styles = StyleSheet.create({ hint: { margin: 24, textAlign: 'center' } });
