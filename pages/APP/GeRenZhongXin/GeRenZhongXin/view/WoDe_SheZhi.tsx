/*
 * Offers the settings as a menu, with a button for signing out below it. Some entries name a push,
 * the policies open through openPolicy, and the change of password navigates by page name.
 */
import { StyleSheet } from 'react-native';
import { SideButton } from '#/app/MainButton';
import { openPolicy } from '#/app/openPolicy';
import { MbNavigationBar, MbScrollView, Menu, MenuEntry } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { isSignedIn, whenSignedIn } from '#/pages/shared/member/member';
import { open } from '#/pages/shared/server/open';

/** 设置 */
export default page({
  pushes: {
    MbPushData_LIjKRWEr: { page: 'WoDeDiZhi' },
    MbPushData_Vyangw3Y: { page: 'YinSiSheZhi' },
    MbPushData_WHN4tJrK: open('ZhangHaoZhuXiao'),
  },

  // The foot is drawn only for a member who is signed in, as there is nothing to sign out of
  // otherwise. The menu stays for everyone, so the change of password goes through whenSignedIn at
  // the moment of the press.
  render() {
    return (
      <>
        <MbNavigationBar title="设置" />
        <MbScrollView contentContainerStyle={styles.content}>
          <Menu>
            <MenuEntry title="地址管理" push="MbPushData_LIjKRWEr" />
            <MenuEntry title="隐私设置" push="MbPushData_Vyangw3Y" />
            <MenuEntry title="Lumeta用户协议" onPress={() => openPolicy('UserPolicyContent')} />
            <MenuEntry title="Lumeta隐私权政策" onPress={() => openPolicy('PrivacyPolicyContent')} />
            <MenuEntry title="修改密码" onPress={() => whenSignedIn(this, () => this.navigate('UpdatePassword', { type: 1 }))} />
            <MenuEntry title="账号注销" push="MbPushData_WHN4tJrK" />
          </Menu>
        </MbScrollView>
        {isSignedIn() && (
          <Foot>
            <SideButton title="退出登录" onPress={() => this.logout()} />
          </Foot>
        )}
      </>
    );
  },
});

const styles = StyleSheet.create({ content: { padding: 12 } });
