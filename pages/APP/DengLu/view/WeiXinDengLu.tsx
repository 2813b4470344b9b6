/*
 * Offers the mini program login and the sign-in by phone as a full page with a navigation bar.
 * Both buttons go through whenAgreed with the same consent box, and the shared handlers leave the
 * page once a sign-in is reported.
 */
import { StyleSheet, View } from 'react-native';
import { Consent } from '#/app/login/Consent';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { whenAgreed } from '../func/WeiXinDengLu';

/** 微信登录 */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: { MbPushData_rLlCSNsr: { page: 'DengLu' } },

  // The steps are passed as functions, so nothing starts before the box has been checked. Without
  // the tick, whenAgreed shows its refusal and neither the login nor the push happens. Both calls
  // must name the id of the Consent below them.
  render() {
    return (
      <>
        <MbNavigationBar title="账户登录" backgroundColor="white" />
        <MbScrollView contentContainerStyle={styles.page}>
          <Words size="large" strong>
            欢迎使用
          </Words>
          <Words quiet>授权微信头像、昵称</Words>
          <View style={styles.logo}>
            <Picture source={require('#/app/resource/logo.png')} />
          </View>
          <MainButton title="一键登录" onPress={() => whenAgreed(this, 'MbCheckBox_aRWIkd1B', () => LoginFunc.miniProgramLogin())} />
          <SideButton title="手机号安全登录" onPress={() => whenAgreed(this, 'MbCheckBox_aRWIkd1B', () => this.MbPushData_rLlCSNsr.push())} />
          <Consent id="MbCheckBox_aRWIkd1B" text="已阅读并已同意" />
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 12, padding: 24 },
  logo: { alignSelf: 'center', width: 96, height: 96, marginTop: 48, marginBottom: 72 },
});
