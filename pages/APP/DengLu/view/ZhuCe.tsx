import { ScrollView, StyleSheet, View } from 'react-native';
import { inkColor, paleAccent } from '#/app/colors';
import { Consent } from '#/app/login/Consent';
import { MainButton } from '#/app/MainButton';
import { GetVerificationCode, MbNavigationBar, MbText } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import handlers, { type Registration } from '../func/ZhuCe';

/** 注册 */
export default page<Registration>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: { MbPushData_v1xJNJyH: { page: 'ZhuCeChengGong', navigationType: 'replace' } },

  render() {
    return (
      <>
        <MbNavigationBar id="MbNavigationBar_Zje1261D" title="注册" backgroundColor={paleAccent} />
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.ground} contentContainerStyle={styles.page}>
          <MbText id="MbText_C0CnRubI" size="large" color={inkColor} strong style={styles.heading}>
            欢迎注册
          </MbText>
          <View role="form" style={styles.card}>
            <Field
              id="MbTextInput_EVjZB387"
              label="手机号："
              placeholder="输入手机号"
              keyboardType="phone-pad"
              autoComplete="username"
            />
            <Field
              id="MbTextInput_Z3mw14NY"
              label="验证码："
              placeholder="输入短信验证码"
              keyboardType="number-pad"
              autoComplete="one-time-code"
            >
              <GetVerificationCode phone={this.state.phone} afterOnPress={() => this.MbTextInput_EVjZB387.focus()} />
            </Field>
            <Field
              id="MbTextInput_a4kpjYTR"
              label="密码："
              placeholder="输入密码"
              secureTextEntry
              autoComplete="new-password"
            />
            <Field
              id="MbTextInput_WYW7ZeY3"
              label="确认密码："
              placeholder="请再次输入密码"
              secureTextEntry
              autoComplete="new-password"
              onConfirm={() => this.MbButton_tERtInWi.press()}
            />
            <Consent
              id="MbCheckBox_lsUIq01U"
              text="我同意使用条例"
              policies={['PrivacyPolicyContent', 'UserPolicyContent']}
            />
            <MainButton id="MbButton_tERtInWi" title="注册" />
          </View>
        </ScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  ground: { backgroundColor: paleAccent },
  page: { flexGrow: 1 },
  heading: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
  card: {
    flexGrow: 1,
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
});
