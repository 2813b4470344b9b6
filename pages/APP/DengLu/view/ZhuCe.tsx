/*
 * Lays out the registration form: phone, code, password twice, consent and button. The handlers
 * fill in phone and code on mount if the push brought them, and on a press they read the fields,
 * stop at the first problem and register the member. After a success, ZhuCeChengGong takes this
 * page's place and receives the phone number.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { inkColor, paleAccent } from '#/app/colors';
import { Consent } from '#/app/login/Consent';
import { PhoneFields } from '#/app/login/PhoneFields';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbText } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import handlers, { type Registration } from '../func/ZhuCe';

/** 注册 */
export default page<Registration>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: { MbPushData_v1xJNJyH: { page: 'ZhuCeChengGong', navigationType: 'replace' } },

  // The handlers are bound by the ends of these ids, as in onPress_tERtInWi, and read the fields
  // by their full ids, so an id must change in both places. The replacing push matters too: from
  // DengLu, ZhuCe the routes become DengLu, ZhuCeChengGong, and that page finds the sign-in
  // directly beneath it.
  render() {
    // With "handled", a tap on the button while the keyboard is open reaches the button, instead
    // of merely closing the keyboard.
    return (
      <>
        <MbNavigationBar id="MbNavigationBar_Zje1261D" title="注册" backgroundColor={paleAccent} />
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.ground} contentContainerStyle={styles.page}>
          <MbText id="MbText_C0CnRubI" size="large" color={inkColor} strong style={styles.heading}>
            欢迎注册
          </MbText>
          <View role="form" style={styles.card}>
            <PhoneFields
              phone={{ id: 'MbTextInput_EVjZB387', label: '手机号：', autoComplete: 'username' }}
              code={{ id: 'MbTextInput_Z3mw14NY', label: '验证码：' }}
            />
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

/**
 * Page and card both grow, so the white card reaches the bottom when the form is short; a longer
 * form scrolls. The pale ground shows behind the heading and the card's rounded corners.
 */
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
