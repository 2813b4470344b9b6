/*
 * Lets a member type a new name for a group and sends it to the server, then passes it on to the
 * phone's list of recent chats and to the screens that listen for the change. The group's id and
 * present name arrive as page parameters, and the form's only state is the typed text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMNotificationType } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** The owner of a group gives it another name. */
export default page({
  render() {
    return (
      <JIMBaseScreen title="修改群聊名称">
        <NameForm page={this} />
      </JIMBaseScreen>
    );
  },
});

function NameForm({ page }: { page: MbComponent }) {
  const { groupId, groupName = '' } = page.getParams() ?? {};
  const [name, setName] = useState<string>(groupName);
  // The button and the request both use the trimmed name: for a group called "Tea", neither "  "
  // nor "Tea " can be sent.
  const chatName = name.trim();

  const rename = async () => {
    await page.whileBusy(() => JIMService.jimGroup.change({ groupId, name: chatName }), '修改中..');
    void JIMStore.updateRecentMessage({ _id: String(groupId), chatName });
    // `useGroup` loads the group again on this event, so it has to follow the request: sooner, the
    // server could still answer with the old name.
    page.emit(JIMNotificationType.GroupNameDidChanged, { groupId, groupName: chatName });
    tellDone(page, '修改成功', { form: 'box' });
  };

  return (
    <>
      <View style={styles.card}>
        <JIMAvatar isGroupChat title={groupName} />
        <MbTextInput
          autoFocus
          inputLimit={100}
          placeholder="请输入群聊名称"
          value={name}
          onChangeText={setName}
          style={styles.input}
        />
      </View>
      <MainButton title="确定" disabled={!chatName || chatName === groupName} onPress={rename} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 12, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  input: { flex: 1, borderRadius: 8, backgroundColor: '#f5f5f7' },
});
