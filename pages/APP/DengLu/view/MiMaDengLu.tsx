/*
 * Lays out the sign-in by phone number and password, with the options to remember the account and
 * sign in automatically, and the consent box above the button. The ids tie fields, boxes and
 * button to the handlers. Confirming the password field presses the button, so the keyboard and a
 * tap take the same path. ShouYe is opened as a replacement, while ZhuCe is pushed on top, so the
 * member can come back from it.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, quietColor } from '#/app/colors';
import { Consent } from '#/app/login/Consent';
import { MainButton } from '#/app/MainButton';
import { MbCheckBox, MbText } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Form } from '#/framework/screens/login/Form';
import handlers from '../func/MiMaDengLu';
import { NoAccount } from './parts/NoAccount';

/** 密码登录 */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: {
    MbPushData_q6rS0Byy: { page: 'ShouYe', navigationType: 'replace' },
    MbPushData_YfyfFsqE: { page: 'ZhuCe' },
  },

  // The autoComplete values "username" and "current-password" mark the two fields as a pair that a
  // password manager can fill in. The registration uses "new-password" instead.
  render() {
    return (
      <Form>
        <Field
          id="MbTextInput_hsq17BaR"
          label="手机号:"
          placeholder="输入手机号"
          keyboardType="phone-pad"
          autoComplete="username"
        />
        <Field
          id="MbTextInput_K1moDkIM"
          label="密    码:"
          placeholder="输入密码"
          secureTextEntry
          autoComplete="current-password"
          onConfirm={() => this.MbButton_uCCUHfoP.press()}
        />
        <View style={styles.row}>
          <MbCheckBox id="MbCheckBox_jmNdhXuH" text="记住账号" color={quietColor} />
          <MbCheckBox id="MbCheckBox_WonkRbIl" text="自动登录" color={quietColor} />
          <MbText id="MbText_xa9oXALE" size="normal" color={accentColor} style={styles.forgotten}>
            忘记密码?
          </MbText>
        </View>
        <Consent id="MbCheckBox_od8de8mG" text="已阅读并已同意" />
        <MainButton id="MbButton_uCCUHfoP" title="密码登录" style={styles.button} />
        <NoAccount id="MbText_wfoFWAa6" push="MbPushData_YfyfFsqE" />
      </Form>
    );
  },
});

/**
 * The automatic left margin moves the link for a forgotten password to the right end of its line.
 * On a narrow screen the row wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16 },
  forgotten: { marginLeft: 'auto', paddingVertical: 12, paddingHorizontal: 4 },
  button: { marginTop: 4 },
});
