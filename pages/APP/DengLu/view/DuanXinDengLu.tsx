import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { GetVerificationCode } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Form } from '#/framework/screens/login/Form';
import handlers, { type CodeSignIn } from '../func/DuanXinDengLu';
import { NoAccount } from './parts/NoAccount';

/** 短信登录 */
export default page<CodeSignIn>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: {
    MbPushData_XxCaDawh: { page: 'ShouYe', navigationType: 'replace' },
    MbPushData_vIwNehly: { page: 'ZhuCe' },
  },

  render() {
    return (
      <Form>
        <Field
          id="MbTextInput_cKiLD4KK"
          label="手机号:"
          placeholder="输入手机号"
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <Field
          id="MbTextInput_ngXFkgJ1"
          label="验证码:"
          placeholder="输入短信验证码"
          keyboardType="number-pad"
          autoComplete="one-time-code"
          onConfirm={() => this.MbButton_Y71fBi4j.press()}
        >
          <GetVerificationCode phone={this.state.phone} afterOnPress={() => this.MbTextInput_cKiLD4KK.focus()} />
        </Field>
        <MainButton id="MbButton_Y71fBi4j" title="短信登录" style={styles.button} />
        <NoAccount id="MbText_xYGKZu6U" />
      </Form>
    );
  },
});

const styles = StyleSheet.create({
  button: { marginTop: 12 },
});
