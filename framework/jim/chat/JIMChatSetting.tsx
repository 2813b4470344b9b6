/*
 * Builds the settings screen of a chat from the route's params, in one form for a group and
 * another for a friend. Both show the faces of those in the chat and end in the same settings of
 * the member's own, while a group adds its name and a way out. Group data comes from useGroup and
 * decides which entries can be pressed. Pinning and clearing work on the local store and files,
 * whereas leaving or ending a group goes through JIMService and then closes the screens.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/framework/components/box/Card';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { MbSwitch } from '#/framework/components/choice/MbSwitch';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { showToast } from '#/framework/function/dialogs/toast';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { openPerson } from '#/framework/jim/frame/openPerson';
import { Faces } from '#/framework/jim/groups/Faces';
import { loadWithMembers, shownMembers, useGroup } from '#/framework/jim/groups/useGroup';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { isGroup } from '#/framework/jim/packets';
import { searchTalks } from '#/framework/jim/recent/searchTalks';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Failure } from '#/framework/runtime/layout/Failure';
import { getRoutes, popToTop } from '#/framework/runtime/navigation/navigation';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';

/** The settings of a chat: who is in it, and how the member keeps it. */
export default page({
  render() {
    const chat = this.getParams() ?? {};
    return (
      <JIMBaseScreen title="聊天信息">
        <MbScrollView contentContainerStyle={styles.content}>
          {isGroup(chat) ? <GroupSettings key={chat.chatId} page={this} /> : <FriendSettings page={this} />}
        </MbScrollView>
      </JIMBaseScreen>
    );
  },
});

interface SettingsProps {
  page: MbComponent;
}

/**
 * Inviting is on unless the configuration says `false`: a missing `jim` section or a missing flag
 * leaves it on.
 */
const invites = () => uriconfig.jim?.groupChatEnable !== false;

function FriendSettings({ page }: SettingsProps) {
  const { chatId: userId, chatName: userName } = page.getParams() ?? {};
  // The friend is passed on as `default` for the selection of a new group's members.
  const startGroup = () => page.navigate('JIMChatContactSelect', { default: { userId, userName } });
  return (
    <>
      <Faces
        people={[{ userId, userName }]}
        onPress={(person) => page.navigate('JIMUserInfo', person)}
        add={invites() ? startGroup : undefined}
      />
      <OwnSettings page={page} />
    </>
  );
}

function GroupSettings({ page }: SettingsProps) {
  const { chatId: groupId, chatName } = page.getParams() ?? {};
  const { group, retry } = useGroup(groupId, loadWithMembers);
  // `null` and `undefined` differ here: with `null` only the member's own settings remain, while
  // `undefined` goes on with the fallbacks below, and shows the failure card once there is a
  // `retry`.
  if (group === null) return <OwnSettings page={page} />;
  // Until the group is there, its name is the one from the route and the list of members is empty.
  const { name: groupName = chatName, members = [], owner } = group ?? {};
  // An unknown owner makes nobody the owner, so renaming, removing and the way out stay hidden
  // until the group has loaded.
  const isOwner = !!owner && owner.userId === JIMConfig.userId();
  // Returns the handler and does not navigate at once. Extra params come last and would win over
  // the group's id and name.
  const open = (screen: string, params?: object) => () => page.navigate(screen, { groupId, groupName, ...params });
  return (
    <>
      {!group && retry ? (
        <Card style={styles.failure}>
          <Failure retry={retry} />
        </Card>
      ) : (
        <Faces
          people={members.map(({ userId, username: userName }) => ({ userId, userName }))}
          onPress={(person) => openPerson(page, person)}
          add={group && invites() ? open('JIMChatContactSelect', { addMember: true }) : undefined}
          remove={isOwner ? open('JIMGroupMemberRemove') : undefined}
          seeAll={members.length >= shownMembers ? open('JIMGroupMemberList') : undefined}
        />
      )}
      <Menu listed>
        <MenuEntry title="群聊名称" onPress={isOwner ? open('JIMGroupNameModify') : undefined}>
          {groupName}
        </MenuEntry>
      </Menu>
      <OwnSettings page={page} />
      {owner && <Farewell page={page} isOwner={isOwner} />}
    </>
  );
}

/** The settings that concern the member alone: to pin, search, clear or report the chat. */
function OwnSettings({ page }: SettingsProps) {
  const { chatId } = page.getParams() ?? {};
  // The switch is on for any time above 0.
  const [topTime, pin] = useTopTime(chatId);
  const { complainPage } = uriconfig.jim ?? {};
  return (
    <>
      <Menu listed>
        <MenuEntry title="置顶聊天">
          <MbSwitch accessibilityLabel="置顶聊天" value={topTime > 0} onValueChange={pin} />
        </MenuEntry>
        <MenuEntry title="查找聊天内容" onPress={() => searchTalks({ chatId })} />
        <MenuEntry title="清空聊天记录" onPress={() => askToClear(page, chatId)} />
      </Menu>
      {complainPage && (
        <Menu listed>
          <MenuEntry title="投诉" onPress={() => page.navigate(complainPage.routeName, { ...complainPage.params, chatId })} />
        </Menu>
      )}
    </>
  );
}

/** The time at which the chat was pinned, or 0, and the step that pins or releases it. */
function useTopTime(chatId: string) {
  const [topTime, setTopTime] = useState(0);
  useEffect(() => {
    // The default covers a chat for which the store yields `undefined`, which then counts as not
    // pinned.
    void JIMStore.getTopTime(chatId).then((known = 0) => setTopTime(known));
  }, [chatId]);
  const pin = (isPinned: boolean) => {
    const time = isPinned ? Date.now() : 0;
    // The switch moves at once, and the store is written without waiting for the result.
    setTopTime(time);
    void JIMStore.updateRecentMessage({ _id: String(chatId), topTime: time });
  };
  return [topTime, pin] as const;
}

/**
 * A function, so that the colour is read when it is needed and not when the module loads.
 */
const danger = () => DefaultTheme.getSysColor('danger');

function askToClear(page: MbComponent, chatId: string) {
  const clear = async () => {
    // The messages go first: a picture that is still loading is thrown away when its message is gone.
    await JIMStore.removeAll(chatId);
    // Starts only after the messages are gone; if their removal fails, the files stay.
    await JIMFileHelper.removeAllFileWithChatId(chatId);
  };
  const onPress = async () => {
    // A rejection ends the handler here, so success is reported only after both removals.
    await page.whileBusy(clear, '删除中');
    page.showHUD('删除成功', 'success', 1.5);
  };
  ActionSheet.alert(null, null, [{ text: '清空聊天记录', titleStyle: { color: danger() }, onPress }]);
}

/** The way out of a group: its owner ends it, everybody else leaves it. */
function Farewell({ page, isOwner }: SettingsProps & { isOwner: boolean }) {
  const { chatId } = page.getParams() ?? {};
  const { jimGroup } = JIMService;
  // The texts and the step are chosen together, so that the question always fits the action. The
  // step is later called without `jimGroup` before it, so neither method may depend on `this`.
  const [title, question, done, step] = isOwner
    ? ['解散群聊', '确定解散群?', '解散成功', jimGroup.dissolve] as const
    : ['退出群聊', '确定退出群?', '退出成功', jimGroup.quit] as const;
  const leave = async () => {
    // If the step rejects, the screens stay open and no success is shown.
    await page.whileBusy(() => step(chatId), '处理中..');
    // The group's screens close. A member who is on none of them any more stays where he is.
    if (getRoutes().some(({ params }) => params?.chatId === chatId)) popToTop();
    // This toast is called without the page, which may have been closed by the line above.
    void showToast({ title: done, mask: false });
  };
  // Nothing is sent until the member confirms in the sheet.
  const ask = () => ActionSheet.alert(question, null, [{ text: '确定', titleStyle: { color: danger() }, onPress: leave }]);
  return (
    <Menu listed>
      <MenuEntry isAction title={title} color={danger()} onPress={ask} />
    </Menu>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 12 },
  failure: { marginTop: 12, marginBottom: 0, paddingTop: 16 },
});
