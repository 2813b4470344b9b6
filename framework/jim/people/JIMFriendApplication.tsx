/*
 * Shows who asks for friendship, with the words sent along, and lets the member agree. All of it
 * comes from the page's params, `applyId` included, which `agree` sends to the server before it
 * leaves the page.
 */
import { ScrollView } from 'react-native';
import { OrgFunc } from '#/framework/core/session';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { JIMService } from '#/framework/jim/JIMService';
import { PersonHead } from '#/framework/jim/people/PersonHead';
import { page, type MbComponent } from '#/framework/runtime/page/MbComponent';

/** Somebody asks for the member's friendship. */
export default page({
  render() {
    const { chatId, chatName, photo, postscript } = this.getParams() ?? {};
    return (
      <JIMBaseScreen title="好友申请">
        <ScrollView>
          <PersonHead userId={chatId} name={chatName} photo={photo} note={[chatId, postscript].filter(Boolean).join('\n')} />
          <MainButton title="同意" onPress={() => agree(this)} />
        </ScrollView>
      </JIMBaseScreen>
    );
  },
});

async function agree(own: MbComponent) {
  const { applyId, chatId } = own.getParams()!;
  const [userId, nickName] = [OrgFunc.userId(), OrgFunc.userName()];
  // If this rejects, the steps below do not run: the page stays open and no change is announced.
  await own.whileBusy(() => JIMService.jimUser.agreeFriend({ applyId, nickName }), '处理中..');
  // Not waited for, and a failure is ignored, since the friendship is already agreed to by now.
  void JIMService.jimUser.afterChangeUser(userId, chatId, 'add')?.catch(() => {});
  own.goBack();
  // `FriendList` and JIMNewFriends listen for this name and fetch again.
  own.emit('JIMContactChanged', { status: 'agree' });
}
