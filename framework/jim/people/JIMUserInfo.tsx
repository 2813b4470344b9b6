import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { OrgFunc } from '#/framework/core/session';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { usePerson } from '#/framework/jim/people/usePerson';
import { talkTo } from '#/framework/jim/recent/openTalk';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { getRoutes } from '#/framework/runtime/navigation/navigation';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';

/** A friend's card, or the member's own. */
export default page({
  render() {
    return (
      <JIMBaseScreen>
        <Person key={this.getParams()?.userId} isFriend />
      </JIMBaseScreen>
    );
  },
});

/** Somebody's card. `isFriend` is what the opener takes for granted: it may have ended, or begun, since. */
export function Person({ isFriend: given }: { isFriend?: boolean }) {
  const own = usePage();
  const person = usePerson();
  const { fuserid: userId, fusernameid: userName } = person;
  const isFriend = useFriendship(userId, given);
  const askToPart = () => askFirst('确认删除好友？', () => part(own, userId), { isFinal: true });
  const elsewhere = uriconfig.jim?.JIMUserInfoDetail;
  const showMore = () =>
    elsewhere ? own.navigate(elsewhere, { userId, userName }) : own.navigate('JIMUserInfoDetail', { userInfo: person });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PersonHead userId={userId} name={userName} photo={person.fuserPhoto} />
      <Menu listed>
        <MenuEntry title="更多信息" onPress={showMore} />
      </Menu>
      {userId !== JIMConfig.userId() && isFriend && (
        <>
          <MainButton title="发消息" onPress={() => talkTo(userId, userName)} />
          <Menu listed>
            <MenuEntry title="删除好友" isAction color={DefaultTheme.getSysColor('danger')} onPress={askToPart} />
          </Menu>
        </>
      )}
      {userId !== JIMConfig.userId() && isFriend === false && (
        <MainButton title="添加到通讯录" onPress={() => apply(own, userId)} />
      )}
    </ScrollView>
  );
}

function useFriendship(userId: string, given?: boolean) {
  const [isFriend, setFriend] = useState(given);
  useEffect(() => {
    if (userId) JIMService.jimUser.checkIsFriend(userId, ({ success, data }) => setFriend(success ? data === true : !!given));
  }, []);
  return isFriend;
}

async function apply(own: MbComponent, toUserId: string) {
  const postscript = `我是${OrgFunc.userName()}`;
  await own.whileBusy(() => JIMService.jimUser.addFriendSimple({ postscript, toUserId }), '处理中..');
  own.showHUD('发送成功', 'success', 1.5, () => own.goBack());
}

/** Ends the friendship. What the phone has of it goes, too, as far as it can: there is no way back. */
async function part(own: MbComponent, userId: string) {
  await own.whileBusy(async () => {
    await JIMService.jimUser.deleteFriend(userId);
    void JIMService.jimUser.afterChangeUser(OrgFunc.userId(), userId, 'del')?.catch(() => {});
    const steps = [JIMStore.removeAll(userId), JIMFileHelper.removeAllFileWithChatId(userId)];
    await Promise.allSettled(steps);
    await JIMStore.removeRecentMessage(userId);
  }, '处理中..');
  own.emit('JIMContactChanged', { status: 'delete' });
  own.showHUD('删除成功', 'success', 1.5, () => own.goBack({ delta: screensAbout(userId) }));
}

/** How many screens there are from the lowest one that shows him. The bottom one always stays. */
function screensAbout(userId: string) {
  const routes = getRoutes();
  const lowest = routes.findIndex(({ params }) => params?.chatId === userId || params?.userId === userId);
  return routes.length - Math.max(1, lowest);
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
