import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { SignInRequests } from '#/framework/function/signIn/LoginRequest';
import { useIsGuest } from '#/framework/jim/frame/chatTrouble';
import { InfoCard, InfoRow } from '#/framework/jim/frame/InfoCard';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { resetRoute } from '#/framework/runtime/navigation/navigation';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { device } from '#/platform/device';
import { permissions } from '#/platform/permissions';

/** Who leaves the chat leaves the app, too: both live on one sign-in. */
class ChatRequests extends SignInRequests {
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
  return (
    <>
      <InfoCard>
        <InfoRow title="主题" onPress={() => own.navigate('JIMTheme')} />
        {device.OS === 'android' && !device.isBrowser && (
          <InfoRow title="后台设置" onPress={() => void permissions.openBatterySettings().catch(() => {})} />
        )}
      </InfoCard>
      {!isGuest && (
        <InfoCard>
          <InfoRow title="退出登录" isAction color={DefaultTheme.getSysColor('danger')} onPress={() => requests.logout(own)} />
        </InfoCard>
      )}
    </>
  );
}
