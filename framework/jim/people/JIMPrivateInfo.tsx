/*
 * Shows a member's picture and name, and leads to the QR card with the same id and name. Only that
 * last entry can be tapped.
 */
import { ScrollView } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { page } from '#/framework/runtime/page/MbComponent';

/** What others see of the member. */
export default page({
  render() {
    // The defaults step in for `undefined` alone: opened without params, the page shows the member
    // himself, while an empty string or null that was passed is kept.
    const { userId = JIMConfig.userId(), userName = JIMConfig.userName() } = this.getParams() ?? {};
    return (
      <JIMBaseScreen title="个人信息">
        <ScrollView>
          <Menu listed>
            <MenuEntry title="头像">
              <JIMAvatar userId={userId} title={userName} size={56} />
            </MenuEntry>
            <MenuEntry title="名字">{userName}</MenuEntry>
            <MenuEntry title="我的二维码" onPress={() => this.navigate('JIMPrivateQRCode', { userId, userName })}>
              <Icon5 type="ii" name="qr-code-outline" size={20} color="#666" />
            </MenuEntry>
          </Menu>
        </ScrollView>
      </JIMBaseScreen>
    );
  },
});
