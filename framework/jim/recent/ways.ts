import type { BarItem } from '#/framework/components/bar/MbNavBarButtonItem';
import { showMenu } from '#/framework/components/picker/showMenu';
import { whenInChat } from '#/framework/jim/frame/chatTrouble';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface Way {
  title: string;
  icon: string;
  screen: string;
}

export const newGroup: Way = { title: '发起群聊', icon: 'chatbubbles', screen: 'JIMChatContactSelect' };
export const newFriend: Way = { title: '添加好友', icon: 'person-add', screen: 'JIMAddFriend' };
export const scan: Way = { title: '扫一扫', icon: 'scan', screen: 'JIMScan' };
export const ownCard: Way = { title: '我的二维码', icon: 'qr-code', screen: 'JIMPrivateQRCode' };

/** A button at the right of a head, with a menu of ways to other people. */
export function waysButton(page: MbComponent, icon: string, ways: Way[]): BarItem {
  const entries = ways.map((way) => ({ ...way, icon: { type: 'ii', name: way.icon, size: 20 } }));
  const open = () =>
    showMenu({ top: 44, right: 16 }, entries, ({ screen }) => whenInChat(page, () => page.navigate(screen)));
  return { title: '更多', icon: { type: 'ii', name: icon, size: 26 }, onPress: open };
}
