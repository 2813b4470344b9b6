import { ScrollView, StyleSheet } from 'react-native';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { OrgFunc } from '#/framework/core/session';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { InfoCard, InfoRow } from '#/framework/jim/frame/InfoCard';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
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

/** A friend's card, or the member's own. */
export default page({
  render() {
    return (
      <JIMBaseScreen>
        <Friend key={this.getParams()?.userId} />
      </JIMBaseScreen>
    );
  },
});

function Friend() {
  const own = usePage();
  const person = usePerson();
  const { fuserid: userId, fusernameid: userName } = person;
  const talk = () => own.navigate('JIMChat', { chatId: userId, chatName: userName, isMyFriend: true });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PersonHead userId={userId} name={userName} photo={person.fuserPhoto} />
      <MoreAbout person={person} />
      {userId !== JIMConfig.userId() && (
        <>
          <MainButton title="发消息" onPress={talk} />
          <InfoCard>
            <InfoRow
              title="删除好友"
              isAction
              color={DefaultTheme.getSysColor('danger')}
              onPress={() => askFirst('确认删除好友？', () => part(own, userId), { isFinal: true })}
            />
          </InfoCard>
        </>
      )}
    </ScrollView>
  );
}

/** Leads to what else is known of somebody: some installations have a page of their own for that. */
export function MoreAbout({ person }: { person: JIMContactRecord }) {
  const own = usePage();
  const elsewhere = uriconfig.jim?.JIMUserInfoDetail;
  const open = () =>
    elsewhere
      ? own.navigate(elsewhere, { userId: person.fuserid, userName: person.fusernameid })
      : own.navigate('JIMUserInfoDetail', { userInfo: person });
  return (
    <InfoCard>
      <InfoRow title="更多信息" onPress={open} />
    </InfoCard>
  );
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
