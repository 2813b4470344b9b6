/*
 * Shows the app's logo, name and version above a menu of four entries. Two entries open a policy
 * by name, one calls checkVersion directly, and the last goes through the page's push to
 * PingTaiZiZhi.
 */
import { StyleSheet, View } from 'react-native';
import { openPolicy } from '#/app/openPolicy';
import { MbNavigationBar, MbScrollView, Menu, MenuEntry, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { device } from '#/platform/device';
import { checkVersion } from '../func/GuanYuPingTai';

/** 关于平台 */
export default page({
  pushes: { MbPushData_i3e8IoIX: { page: 'PingTaiZiZhi' } },

  // The openPolicy calls sit in arrows so that they run on a press and not while the page draws.
  // The push on the last entry must equal its key in pushes.
  render: () => (
    <>
      <MbNavigationBar title="关于平台" />
      <MbScrollView contentContainerStyle={styles.content}>
        <View style={styles.logo}>
          <Picture source={require('#/app/resource/logo.png')} />
        </View>
        <Words size="large" strong>
          Lumeta
        </Words>
        <Words quiet>Version {device.version}</Words>
        <Menu style={styles.menu}>
          <MenuEntry title="版本更新" onPress={checkVersion} />
          <MenuEntry title="用户协议" onPress={() => openPolicy('UserPolicyContent')} />
          <MenuEntry title="隐私协议" onPress={() => openPolicy('PrivacyPolicyContent')} />
          <MenuEntry title="平台资质" push="MbPushData_i3e8IoIX" />
        </Menu>
      </MbScrollView>
    </>
  ),
});

/**
 * The content is centred, so the menu needs alignSelf to span the width. Without overflow the
 * logo's corners would stay square.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', padding: 12 },
  logo: { width: 100, height: 100, marginTop: 20, marginBottom: 16, borderRadius: 20, overflow: 'hidden' },
  menu: { alignSelf: 'stretch', marginTop: 24 },
});
