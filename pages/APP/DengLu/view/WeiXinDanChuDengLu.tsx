/*
 * Draws a white sheet at the foot of a transparent page, with two ways to sign in. The first calls
 * the mini program login, but only once the consent box is ticked; the other opens DengLu without
 * looking at the box. The handlers are shared with WeiXinDengLu: they listen for the sign-in and
 * close the sheet afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { Consent } from '#/app/login/Consent';
import { MainButton } from '#/app/MainButton';
import { Icon5, PressArea, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { UsUtils } from '#/framework/core/session';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { GestureBar } from '#/framework/runtime/layout/SafeArea';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { whenAgreed } from '../func/WeiXinDengLu';

/** 微信弹出登录: lies over the page that asks for a sign-in, where the app has no login screen. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'transparent', useSafeArea: false },
  pushes: { MbPushData_u0UKtQoy: { page: 'DengLu' } },

  // The sheet can stand as a route or as a modal without navigation, and `this.props.navigation`
  // tells which. The close button needs the distinction: a route goes back, a modal is dismissed
  // through UsUtils. The handlers' leave() makes the same choice. The id given to whenAgreed must
  // be that of the Consent below, because it is looked up on the page by that name.
  render() {
    return (
      <View style={styles.page}>
        <View style={styles.sheet}>
          <View style={styles.head}>
            <View style={styles.logo}>
              <Picture source={require('#/app/resource/logo.png')} />
            </View>
            <Words strong style={styles.title}>
              登录Lumeta
            </Words>
            <PressArea accessibilityLabel="关闭" onPress={() => (this.props.navigation ? this.goBack() : UsUtils.dismissLoginModal())} style={styles.close}>
              <Icon5 type="iconfont_dreva" name="icon-cuowu" size={20} color={quietColor} />
            </PressArea>
          </View>
          <MainButton
            title="手机号快捷登录"
            onPress={() => whenAgreed(this, 'MbCheckBox_keTGbLuQ', () => LoginFunc.miniProgramLogin())}
          />
          <PressArea onPress={() => this.MbPushData_u0UKtQoy.push()} style={styles.other}>
            <Words color={accentColor} strong>
              其他号码登录
            </Words>
          </PressArea>
          <Consent id="MbCheckBox_keTGbLuQ" text="已阅读并已同意" />
          <GestureBar />
        </View>
      </View>
    );
  },
});

/**
 * The page has no colour of its own and pushes the sheet to its end, so what lies beneath stays
 * visible above it. The close button is 44 wide around an icon of 20, which leaves 12 on each
 * side; the margin of -12 brings the icon itself in line with the sheet's padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  sheet: { gap: 8, paddingHorizontal: 16, paddingBottom: 24, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginBottom: 24 },
  logo: { width: 20, height: 20, marginRight: 6 },
  title: { flex: 1 },
  close: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  other: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
