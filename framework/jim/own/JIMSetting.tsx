/*
 * Offers the theme, on Android phones the battery settings, and to members the sign-out. The
 * sign-out runs through the app's own `SignInRequests`, changed in one point: where it leads
 * afterwards.
 */
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { SignInRequests } from '#/framework/function/signIn/LoginRequest';
import { useIsGuest } from '#/framework/jim/frame/chatTrouble';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { resetRoute } from '#/framework/runtime/navigation/navigation';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { device } from '#/platform/device';
import { permissions } from '#/platform/permissions';

/** Signing out of the chat signs out of the app, too: both have one sign-in. */
class ChatRequests extends SignInRequests {
  /**
   * Takes the place of the base class's `leave`. As a field it is set once the base constructor
   * has finished, so it is not available in there.
   */
  protected leave = () => resetRoute('JIMLogin');
}
const requests = new ChatRequests();

export default page({
  render: () => (
    <JIMBaseScreen title="设置">
      <Settings />
    </JIMBaseScreen>
  ),
});

function Settings() {
  const own = usePage();
  const isGuest = useIsGuest();
  // The battery entry needs the Android app itself, not a browser on Android. If those settings
  // cannot be opened, the tap has no effect. A guest has no sign-in to end, so the second menu is
  // left out.
  return (
    <>
      <Menu listed>
        <MenuEntry title="主题" onPress={() => own.navigate('JIMTheme')} />
        {device.OS === 'android' && !device.isBrowser && (
          <MenuEntry title="后台设置" onPress={() => void permissions.openBatterySettings().catch(() => {})} />
        )}
      </Menu>
      {!isGuest && (
        <Menu listed>
          <MenuEntry
            title="退出登录"
            isAction
            color={DefaultTheme.getSysColor('danger')}
            onPress={() => requests.logout(own)}
          />
        </Menu>
      )}
    </>
  );
}
