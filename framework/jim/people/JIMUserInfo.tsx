/*
 * Shows a person's head, a way to more details, and the buttons that fit the friendship: talk and
 * delete for a friend, add for a stranger, neither for the member himself. The record comes from
 * usePerson, while the friendship is asked of the server separately, so the two can arrive in
 * either order. Adding and deleting run behind the page's busy state and report through tellDone.
 * Deleting also clears the talk from the phone, announces the change and leaves the screens that
 * were about that person. Hooks here load once on mounting, which is why the page gives Person a
 * key made of the user id.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { OrgFunc } from '#/framework/core/session';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { talkTo } from '#/framework/jim/frame/openTalk';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { usePerson } from '#/framework/jim/people/usePerson';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { getRoutes } from '#/framework/runtime/navigation/navigation';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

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

/** Somebody's card. `isFriend` is what the screen assumes until the server has answered. */
export function Person({ isFriend: given }: { isFriend?: boolean }) {
  const own = usePage();
  const person = usePerson();
  const { fuserid: userId, fusernameid: userName } = person;
  // Three states matter: true shows talk and delete, false shows add, and undefined shows neither,
  // so a caller that assumes nothing offers no button until the answer is in.
  const isFriend = useFriendship(userId, given);
  const elsewhere = uriconfig.jim?.JIMUserInfoDetail;
  // A screen named in the configuration takes precedence and gets only id and name. The built-in
  // one gets the whole record, so it can show it before anything is loaded.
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
          <Farewell userId={userId} />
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
    // Only a literal true counts as friendship. When the check does not succeed, the assumption
    // stands: a given true stays true, and a missing one becomes false, which brings up the add
    // button.
    if (userId) JIMService.jimUser.checkIsFriend(userId, ({ success, data }) => setFriend(success ? data === true : !!given));
  }, []);
  return isFriend;
}

/** The button that ends a friendship. It is missing for the service contact, who talks to the member without being a friend. */
function Farewell({ userId }: { userId: string }) {
  const own = usePage();
  const [isListed, setListed] = useState(false);
  useEffect(() => {
    const isHe = ({ fuserid }: JIMContactRecord) => fuserid === userId;
    // The phone's own contacts are asked first. Only when they lack the person is the list
    // refreshed and searched, which finds a friend the phone has not stored yet.
    const look = async () => !!(await JIMStore.searchContact({ _id: userId })) || (await JIMStore.refreshContacts()).some(isHe);
    // If the lookup fails, the button simply stays hidden.
    look().then(setListed, () => {});
  }, []);
  if (!isListed) return null;
  const ask = () => askFirst('确认删除好友？', () => part(own, userId), { isFinal: true });
  return (
    <Menu listed>
      <MenuEntry title="删除好友" isAction color={DefaultTheme.getSysColor('danger')} onPress={ask} />
    </Menu>
  );
}

async function apply(own: MbComponent, toUserId: string) {
  const postscript = `我是${OrgFunc.userName()}`;
  // A rejection here skips the success message below.
  await own.whileBusy(() => JIMService.jimUser.addFriendSimple({ postscript, toUserId }), '处理中..');
  tellDone(own, '发送成功', { form: 'box' });
}

/** Ends the friendship, and removes the talk from the phone. What cannot be removed stays: the friendship has ended all the same. */
async function part(own: MbComponent, userId: string) {
  await own.whileBusy(async () => {
    // This comes first and is not caught here: if the server refuses, nothing on the phone is
    // removed.
    await JIMService.jimUser.deleteFriend(userId);
    // Not awaited, and its failure is ignored, so it can neither delay nor stop the clearing that
    // follows.
    void JIMService.jimUser.afterChangeUser(OrgFunc.userId(), userId, 'del')?.catch(() => {});
    // The functions are taken off their objects and called bare, so none of them may rely on
    // "this".
    const steps = [JIMStore.removeAll, JIMFileHelper.removeAllFileWithChatId, JIMStore.removeRecentMessage];
    // One step at a time; a rejected step is logged and the next still runs.
    for (const step of steps) await step(userId).catch(console.warn);
  }, '处理中..');
  own.emit('JIMContactChanged', { status: 'delete' });
  // The count is taken when leave runs, from the routes as they stand then.
  tellDone(own, '删除成功', { form: 'box', leave: () => own.goBack({ delta: screensAbout(userId) }) });
}

/** The number of screens to leave until none shows that member any more. The lowest screen always stays. */
function screensAbout(userId: string) {
  const routes = getRoutes();
  const lowest = routes.findIndex(({ params }) => params?.chatId === userId || params?.userId === userId);
  // With home, the chat with u1 and the card of u1, lowest is 1 and 3 - 1 = 2 screens are left,
  // which ends at home. The maximum covers a match at 0 as well as the -1 for no match: both leave
  // all screens but the lowest.
  return routes.length - Math.max(1, lowest);
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
