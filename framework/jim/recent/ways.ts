/*
 * Offers a menu of screens for reaching people, built from whichever ways a page passes in. The
 * button opens the menu, and the chosen entry's screen is navigated to on that same page, but only
 * through whenInChat.
 */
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

/** A menu of ways to other people, under the button at the right of a head. */
export function JIMRecentToolTips(page: MbComponent, ways: Way[]) {
  // showMenu gets an icon record in place of the bare name. The spread keeps screen on the entry,
  // which is how the choice below knows where to go.
  const entries = ways.map((way) => ({ ...way, icon: { type: 'ii', name: way.icon, size: 20 } }));
  showMenu({ top: 44, right: 16 }, entries, ({ screen }) => whenInChat(page, () => page.navigate(screen)));
}

export const waysButton = (page: MbComponent, icon: string, ways: Way[]): BarItem => ({
  title: '更多',
  icon: { type: 'ii', name: icon, size: 26 },
  onPress: () => JIMRecentToolTips(page, ways),
});
